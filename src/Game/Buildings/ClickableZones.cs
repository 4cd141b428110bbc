using Game.World;

namespace Game.Buildings;

/// <summary>Finds the trigger zone that the player means when he clicks a building.</summary>
public static class ClickableZones
{
    /// <summary>
    /// The zone where the price of the current task is paid, or else one that can be used now. Other prices don't count:
    /// players click a finished building to use it, and a plot to go there, not to pay.
    /// </summary>
    public static TriggerZone? FindUsefulZone(this BuildingView building)
    {
        var own = building.Object.GetAllInChildren<TriggerZone>().FindAll(zone =>
            zone.ReactsToStoppingHero && zone.Object.GetInParents<BuildingView>() == building);
        return own.Find(static zone => IsPrice(zone) && zone.IsNeededForMission?.Invoke() == true)
            ?? (building.Level == 0 ? null : own.Find(static zone => !IsPrice(zone) && zone.HasUseFor?.Invoke() != false));
    }

    private static bool IsPrice(TriggerZone zone) => zone.CanvasTriggerZone is CanvasBuild;
}
