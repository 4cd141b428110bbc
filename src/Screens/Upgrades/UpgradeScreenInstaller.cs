/*
 * Registers the handlers and card classes of the upgrade screens in the container and pairs three
 * window views with their presenters.
 */
namespace Game.UiViews;

public sealed class UpgradeScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<TechnologyCards>();
        Container.Bind<UiCastleUpgradeViewHandler>();
        Bind<UiUpgradesCastleView, UiUpgradesCastleViewPresenter>();
        Container.Bind<UiCharUpgradeViewHandler>();
        Bind<UiUpgradesSkillsView, UiUpgradesSkillsViewPresenter>();
        Bind<UiUnitUpgradeView, UiUnitUpgradeViewPresenter>();
    }
}
