/*
 * Binds the controller of harvestable objects eagerly, without waiting for a first request.
 */
namespace Game.Harvest;

/// <summary>Bindings for harvestable objects.</summary>
public sealed class HarvestInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<CollectedResourceController>().Eager();
    }
}
