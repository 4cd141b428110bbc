namespace Game.UiViews;

/// <summary>Installs the windows that present received items, unlocked features and the final celebration.</summary>
public sealed class NewsInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiNewFeatureView, UiNewFeatureViewPresenter>();
        Bind<UiCharItemReceivedInfoView, UiCharItemReceivedInfoViewPresenter>();
        Bind<UiCelebrationView, UiCelebrationViewPresenter>();
    }
}
