using Engine.Composition;
using Game.Buildings;
using Game.Rewards;

namespace Game.World;

/// <summary>The player: his level, what it opens to him, and what he is given.</summary>
public sealed class PlayerInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<Player>().Eager();
        Container.Bind<PlayerService>().Eager();
        Container.Bind<PlayTime>().Eager();
        Container.Bind<CastleLevelUpController>().Eager();
        Container.Bind<FeatureUnlockController>().Eager();
        Container.Bind<FeatureNews>();
        Container.Bind<RewardController>().Eager();
        Container.Bind<RewardProvider>();
        Container.Bind<PassingOfferChoice>();
        Container.Bind<PassingOffers>().Eager();
    }
}
