namespace Game.UiViews;

/// <summary>What the player has got, and what has opened to him.</summary>
public sealed class NewsInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiNewFeatureView, UiNewFeatureViewPresenter>();
        Bind<UiCharItemReceivedInfoView, UiCharItemReceivedInfoViewPresenter>();
        Bind<UiFeastView, UiFeastViewPresenter>();
    }
}
