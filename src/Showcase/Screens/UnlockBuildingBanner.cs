/*
 * Presents the banner for an unlocked building, first for the kitchen and, after an empty waiting
 * step, for the market hall. CreateBuildings has to run before Open and the last step, because
 * both index the list it fills.
 */
using Game.Buildings;
using Game.UiViews;

namespace Showcase.Screens;

public sealed class UnlockBuildingBanner : PresenterExhibit<UiUnlockBuildingView, UiUnlockBuildingViewPresenter>
{
    private readonly List<BuildingView> _buildings = [];

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Wait for its end", static () => { }, 4.5f),
        new("Another building", () => Presenter.Open(_buildings[1])),
    ];

    protected override void Open() => Presenter.Open(_buildings[0]);

    protected override IEnumerable<BuildingView> CreateBuildings()
    {
        _buildings.AddRange([CreateBuilding("BuildingKitchen", 1), CreateBuilding("BuildingMarketHall", 1)]);
        return _buildings;
    }
}
