namespace Game.Rewards;

/// <summary>Binds the services for rewards and for offers on the map.</summary>
public sealed class RewardInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<RewardController>().Eager();
        Container.Bind<RewardProvider>();
        Container.Bind<LootCollectionsProvider>();
        Container.Bind<StandardRwChestHandler>();
        Container.Bind<HarvestBoostRwChestHandler>();
    }
}
