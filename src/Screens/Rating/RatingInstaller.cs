/*
 * Ties the rating window to the presenter that runs it.
 */
namespace Game.UiViews;

public sealed class RatingInstaller : ScreenInstaller
{
    public override void InstallBindings() => Bind<UiRateUsView, UiRateUsPresenter>();
}
