namespace Game.Daily;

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
