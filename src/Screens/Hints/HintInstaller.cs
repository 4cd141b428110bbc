/*
 * Registers the views for hints, each together with the presenter that controls it.
 */
namespace Game.UiViews;

public sealed class HintInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiHintsView, UiHintsViewPresenter>();
        Bind<UiJoystickTutorialView, UiJoystickTutorialViewPresenter>();
        Bind<UiAccentHandView, UiAccentHandViewPresenter>();
    }
}
