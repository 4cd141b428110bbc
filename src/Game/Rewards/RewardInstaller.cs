namespace Game.Rewards;

/// <summary>What the player is given, and what he may have for a moment of rest.</summary>
public sealed class RewardInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<RewardController>().Eager();
        Container.Bind<RewardProvider>();
        Container.Bind<LootCollectionsProvider>();
        Container.Bind<PassingOfferChoice>();
        Container.Bind<PassingOffers>().Eager();
        Container.Bind<RatingRequests>().Eager();
        Container.Bind<StandardRwChestHandler>();
        Container.Bind<HarvestBoostRwChestHandler>();
    }
}
