namespace Game.UiViews;

/// <summary>Installs the display of the player's currencies separately, so that it is drawn in front of all windows.</summary>
public sealed class CurrencyHudInstaller : ScreenInstaller
{
    public override void InstallBindings() => Bind<UiPlayerResourcesView, UiPlayerResourcesViewPresenter>();
}
