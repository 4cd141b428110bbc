/*
 * Checks that the mission's building is unlocked, unbuilt and affordable with obtainable
 * currencies, then gives the player what he lacks and moves the hero there.
 */
using Game.Buildings;
using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class BuildBuildingCompleteStrategy(IBuildingsController buildingsController,
    IBuildTriggerZoneAddedReactiveSystem buildZones) : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.BuildBuildingX;

    protected override void OnComplete(MissionData mission)
    {
        var building = AssertBuilding(mission.ParamX);
        AssertTrue(buildingsController.IsUnlocked(building), $"Building '{mission.ParamX}' is locked");
        AssertTrue(building.Level == 0, $"Building '{mission.ParamX}' level must be zero");
        AssertCurrencyAvailable(building.BuildingData.PricesBuild);
        // Counts only what is left to pay. With 30 of 100 paid and 20 owned, the player gets 50.
        AddMissingToPlayer(buildZones.GetCurrencyAmountsLeftToComplete(building.Entity));
        PlayerMoveTo(building.Entity is { HasBuildTrigger: true, BuildTrigger.Data.BuildTriggerZone: { } zone }
            ? zone.Transform
            : building.Transform);
    }
}
