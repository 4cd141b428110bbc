/*
 * Binds the hero's inventory, skins and equipment animations as one group. GameSceneInstallers
 * binds the same four types itself, so a container that installs both would register them twice.
 */
using Engine.Composition;
using Game.Controllers.Inventory;
using Game.Controllers.Skins;
using Game.Providers;
using Game.Services.Equipment;

namespace Game.Installers;

/// <summary>What the hero wears and carries.</summary>
public sealed class HeroInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<InventoryItemsProvider>().Eager();
        Container.Bind<InventoryItemsController>().Eager();
        Container.Bind<SkinsController>().Eager();
        Container.Bind<EquipmentAnimationService>();
    }
}
