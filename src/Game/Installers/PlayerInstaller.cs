/*
 * Binds the player together with the services for castle level-ups, feature unlocking, rewards and
 * passing offers. GameSceneInstallers binds Player, PlayerService, CastleLevelUpController and the
 * two reward types as well, so installing both in one container would register those twice.
 */
using Engine.Composition;
using Game.Controllers.Buildings;
using Game.Controllers.Features;
using Game.Controllers.Rewards;
using Game.Models.Players;
using Game.Providers;
using Game.Services.Players;

namespace Game.Installers;

/// <summary>The player: his level, what it opens to him, and what he is given.</summary>
public sealed class PlayerInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<Player>().Eager();
        Container.Bind<PlayerService>().Eager();
        Container.Bind<CastleLevelUpController>().Eager();
        Container.Bind<FeatureUnlockController>().Eager();
        Container.Bind<RewardController>().Eager();
        Container.Bind<RewardProvider>();
        Container.Bind<PassingOfferChoice>();
        Container.Bind<PassingOffers>().Eager();
    }
}
