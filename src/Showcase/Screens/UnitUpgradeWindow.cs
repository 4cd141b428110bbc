/*
 * Shows the soldier upgrade window over three sample buildings: two barracks and a weaponsmith
 * whose upgrade component refers to the soldiers of both. The steps press the button of the first
 * row, close the window, and show it again through its presenter.
 */
using Game.Battle;
using Game.Buildings;
using Game.UiViews;
using Game.Upgrades;

namespace Showcase.Screens;

/// <summary>Soldiers that can be upgraded, and some that have reached their maximum level.</summary>
public sealed class UnitUpgradeWindow : PresenterExhibit<UiUnitUpgradeView, UiUnitUpgradeViewPresenter>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Train", () => View.CollectionUnitUpgrade.GetItems()[0].ButtonUpgrade.Click()),
        new("Close", () => View.ButtonClose.Click()),
        new("Open", () => Presenter.ShowWithAnimation()),
    ];

    protected override void Bind(Container services) => services.Bind<UpgradeSequenceController>();

    protected override IEnumerable<BuildingView> CreateBuildings()
    {
        var militia = SampleSoldiers.CreateBarracks(GameData, "SoldierMilitia", "SoldierMilitia2", "SoldierMilitia3");
        var masters = SampleSoldiers.CreateBarracks(GameData, "SoldierMilitia4", "SoldierMilitia5");
        // Set before the buildings are handed out, so the weaponsmith below receives the masters
        // with their level already raised.
        masters.SetUpgradeUnitsLevel(1);
        yield return CreateBuilding("BuildingBarracks1", 1, militia);
        yield return CreateBuilding("BuildingBarracks2", 1, masters);
        yield return CreateBuilding("BuildingWeaponsmith", 1, new OcUnitUpgrade { ProductionCharacters = [militia, masters] });
    }
}
