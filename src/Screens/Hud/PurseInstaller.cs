namespace Game.UiViews;

/// <summary>What the player owns stays in sight above every window.</summary>
public sealed class PurseInstaller : ScreenInstaller
{
    public override void InstallBindings() => Bind<UiPlayerResourcesView, UiPlayerResourcesViewPresenter>();
}
