/*
 * Registers the services for scene resources, the player, play time, castle upgrades and feature
 * unlocks with the container. They are all marked eager except `FeatureUnlockEvents`.
 */
using Game.Buildings;
using Game.World;

namespace Game.Levels;

/// <summary>Services for the player's level and the features that are unlocked.</summary>
public sealed class PlayerInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<SceneResourceController>().Eager();
        Container.Bind<Player>().Eager();
        Container.Bind<PlayerService>().Eager();
        Container.Bind<PlayTime>().Eager();
        Container.Bind<CastleLevelUpController>().Eager();
        Container.Bind<FeatureUnlockController>().Eager();
        Container.Bind<FeatureUnlockEvents>();
    }
}
