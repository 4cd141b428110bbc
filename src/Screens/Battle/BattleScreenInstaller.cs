namespace Game.UiViews;

public sealed class BattleScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiBattleActivateView, UiBattleActivateViewPresenter>();
        Bind<UiLevelNumberView, UiLevelNumberViewPresenter>();
        Container.Bind<MapBuilder>();
        Bind<UiMap2DView, UiMap2DViewPresenter>();
        Bind<UiBattleActivateMapView, UiBattleActivateMapViewPresenter>();
        Bind<UiVictoryView, UiVictoryViewPresenter>();
        Bind<UiDefeatView, UiDefeatViewPresenter>();
        Container.Bind<BattleResultServices>();
    }
}
