/*
 * Registers the services around the player's level, playing time and unlocked features in the
 * container, all of them eager except FeatureNews.
 */
using Game.Buildings;

namespace Game.World;

/// <summary>The player: his level, and what it opens to him.</summary>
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
        Container.Bind<FeatureNews>();
    }
}
