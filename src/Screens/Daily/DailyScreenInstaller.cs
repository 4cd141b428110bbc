/*
 * Registers the helpers, pages and view-presenter pairs of the daily window and its button, so
 * that the container can pass them to constructors.
 */
namespace Game.UiViews;

public sealed class DailyScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<RewardElements>();
        Container.Bind<ClaimedRewards>();
        Container.Bind<ChestPreviews>();
        Container.Bind<DailyRewardsTab>();
        Container.Bind<DailyMissionsTab>();
        Bind<UiDailyRewardsButtonView, UiDailyRewardsButtonPresenter>();
        Bind<UiDailyActivityView, UiDailyActivityViewPresenter>();
    }
}
