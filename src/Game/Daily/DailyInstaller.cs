/*
 * Binds RewardBundles, which both daily controllers take to grant rewards, and the two controllers
 * as eager.
 */
namespace Game.Daily;

/// <summary>Installs the daily missions and rewards.</summary>
public sealed class DailyInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<RewardBundles>();
        Container.Bind<DailyRewardController>().Eager();
        Container.Bind<DailyMissionsController>().Eager();
    }
}
