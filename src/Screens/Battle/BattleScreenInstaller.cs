/*
 * Registers the views of the battle screen together with their presenters, and two helper classes
 * that are bound without a view.
 */
namespace Game.UiViews;

public sealed class BattleScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiBattleActivateView, UiBattleActivateViewPresenter>();
        Bind<UiLevelNumberView, UiLevelNumberViewPresenter>();
        // UiMap2DViewPresenter takes this in its constructor and builds the castles with it when
        // the map is first opened.
        Container.Bind<MapBuilder>();
        Bind<UiMap2DView, UiMap2DViewPresenter>();
        Bind<UiBattleActivateMapView, UiBattleActivateMapViewPresenter>();
        Bind<UiBallistaView, UiBallistaViewPresenter>();
        Bind<UiRecruitsReward, UiRecruitsRewardPresenter>();
        Bind<UiRecruitsRewardFinishIn, UiRecruitsRewardFinishInPresenter>();
        Bind<UiWeaponReward, UiWeaponRewardPresenter>();
        Bind<UiWeaponRewardFinishIn, UiWeaponRewardPresenterFinishIn>();
        Bind<UiVictoryView, UiVictoryViewPresenter>();
        Bind<UiDefeatView, UiDefeatViewPresenter>();
        Container.Bind<BattleResultServices>();
    }
}
