namespace Game.UiViews;

public sealed class BattleScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiBattleActivateView, UiBattleActivateViewPresenter>();
        Bind<UiLevelNumberView, UiLevelNumberViewPresenter>();
        Bind<UiBattleActivateMapView, UiBattleActivateMapViewPresenter>();
        Bind<UiVictoryView, UiVictoryViewPresenter>();
        Bind<UiDefeatView, UiDefeatViewPresenter>();
        Container.Bind<BattleResultServices>();
    }
}
