/*
 * Registers the daily reward and mission controllers as eager bindings, and RewardBundles as a
 * plain one.
 */
using Engine.Composition;
using Game.Controllers.Daily;

namespace Game.Installers;

/// <summary>What is new every day.</summary>
public sealed class DailyInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<RewardBundles>();
        Container.Bind<DailyRewardController>().Eager();
        Container.Bind<DailyMissionsController>().Eager();
    }
}
