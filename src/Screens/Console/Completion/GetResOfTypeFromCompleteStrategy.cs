/*
 * Puts the mission's amount into the collection zone of its building and moves the hero there to
 * collect it.
 */
using Game.Missions;
using Game.Workshops;

namespace Game.UiViews.Console.Completion;

public sealed class GetResOfTypeFromCompleteStrategy(ICollectionZoneAddedReactiveSystem collectionZones)
    : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.GetXResOfTypeYFromZ;

    protected override void OnComplete(MissionData mission)
    {
        var building = AssertBuilding(mission.ParamZ);
        AssertTrue(building.Entity.HasBuildingCollectionZone, $"Building '{mission.ParamZ}' no collection zone");

        // The mission only counts what the hero takes from this building.
        var amount = AssertAmount(mission.ParamX, mission.ParamY);
        collectionZones.SetCollectionStockZoneData(building.Entity, [amount]);
        // Without a trigger zone, the stock is still set, but the hero stays where he is.
        if (building.Entity.BuildingCollectionZone.Data.CollectTriggerZone is { } pile)
            PlayerMoveTo(pile.Transform);
    }
}
