namespace Game.Harvest;

/// <summary>What can be struck, cut, fished and picked up.</summary>
public sealed class HarvestInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<CollectedResourceController>().Eager();
    }
}
