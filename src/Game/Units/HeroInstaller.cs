/*
 * Registers the hero's inventory, skin and equipment animation services in the container.
 */
using Engine.Composition;
using Game.Equipment;

namespace Game.Units;

/// <summary>What the hero wears and carries.</summary>
public sealed class HeroInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<InventoryItemsProvider>().Eager();
        Container.Bind<InventoryItemsController>().Eager();
        Container.Bind<SkinsController>().Eager();
        // Unlike the bindings above, this one isn't marked eager.
        Container.Bind<EquipmentAnimationService>();
    }
}
