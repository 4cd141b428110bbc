/*
 * Prepares a building upgrade: after checking that the building is unlocked, built and upgradable,
 * it tops up the currencies still owed and moves the player to the upgrade zone.
 */
using Game.Buildings;
using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class UpgradeBuildingToLevelCompleteStrategy(IBuildingsController buildingsController,
    IUpgradeTriggerZoneAddedReactiveSystem upgradeZones) : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.UpgradeBuildingXToLevelY;

    protected override void OnComplete(MissionData mission)
    {
        var building = AssertBuilding(mission.ParamX);
        AssertTrue(buildingsController.IsUnlocked(building), $"Building '{mission.ParamX}' is locked");
        // Level 0 means that the building is unlocked but not built yet.
        AssertTrue(building.Level > 0, $"Building '{mission.ParamX}' not build");
        AssertTrue(building.Entity.HasUpgradeTrigger, $"Building '{mission.ParamX}' can't be upgraded");

        var prices = upgradeZones.GetCurrencyAmountsLeftToComplete(building.Entity).ToArray();
        AssertCurrencyAvailable(prices);
        AddMissingToPlayer(prices);
        // Without a trigger zone the player goes to the building itself.
        PlayerMoveTo(building.Entity.UpgradeTrigger.Data.UpgradeTriggerZone?.Transform ?? building.Transform);
    }
}
