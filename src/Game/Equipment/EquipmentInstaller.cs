/*
 * Binds the services for equipment and skins, all of them eagerly except the animation service,
 * which isn't marked as eager.
 */
namespace Game.Equipment;

/// <summary>Installs the hero's equipment and skins.</summary>
public sealed class EquipmentInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<InventoryItemsProvider>().Eager();
        Container.Bind<InventoryItemsController>().Eager();
        Container.Bind<SkinsController>().Eager();
        Container.Bind<EquipmentAnimationService>();
    }
}
