namespace Game.Equipment;

/// <summary>What the hero wears and carries.</summary>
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
