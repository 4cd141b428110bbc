using Game.World;

namespace Game.Buildings;

/// <summary>Finds the trigger zone that the player means when he clicks a building.</summary>
public static class ClickableZones
{
    /// <summary>
    /// Returns the zone where the price of the current task is paid, or else one that can be used now. Other prices
    /// don't count: players click a finished building to use it, and a plot to go there, not to pay.
    /// </summary>
    public static TriggerZone? FindUsefulZone(this BuildingView building)
    {
        var zones = building.Object.GetAllInChildren<TriggerZone>().FindAll(zone =>
            zone.ReactsToStoppingHero && zone.Object.GetInParents<BuildingView>() == building);
        var missionZone = zones.Find(static zone => IsPrice(zone) && zone.IsNeededForMission?.Invoke() == true);
        if (missionZone is not null)
            return missionZone;

        return building.Level == 0
            ? null
            : zones.Find(static zone => !IsPrice(zone) && zone.IsUseful?.Invoke() != false);
    }

    private static bool IsPrice(TriggerZone zone) => zone.CanvasTriggerZone is CanvasBuild;
}
