/*
 * Binds the views of the building screens to their presenters, and registers the helper classes
 * with the container so that it can supply them. Only the accent view names a canvas, the overlay.
 */
using Game.Ui;

namespace Game.UiViews;

public sealed class BuildingScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiButtonsUpgradeView, UiButtonsUpgradeViewPresenter>();
        Bind<UiBarracksUpgradeView, UiBarracksUpgradeViewPresenter>();
        Container.Bind<SourceVisits>();
        Container.Bind<LevelImprovements>();
        Bind<UiBuildingAccentView, UiBuildingAccentViewPresenter>(CanvasName.UI_OVERLAY);
        Bind<UiCraftView, UiCraftViewPresenter>();
        Bind<UiLevelUpView, UiLevelUpViewPresenter>();
        Container.Bind<SquadPreview>();
    }
}
