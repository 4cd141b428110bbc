using Game.World;

namespace Game.Buildings;

/// <summary>Which of a building's marks is meant by a click on it.</summary>
public static class BuildingMarks
{
    /// <summary>
    /// Where the player's task is paid, or else where something would happen now. Prices are what plots are clicked for, not
    /// houses.
    /// </summary>
    public static TriggerZone? FindUsefulMark(this BuildingView building)
    {
        var own = building.Object.GetAllInChildren<TriggerZone>().FindAll(mark =>
            mark.IsForHeroWhoStops && mark.Object.GetInParents<BuildingView>() == building);
        return own.Find(static mark => IsPrice(mark) && mark.IsForTask?.Invoke() == true)
            ?? own.Find(mark => building.Level == 0 || (!IsPrice(mark) && mark.HasUseFor?.Invoke() != false));
    }

    private static bool IsPrice(TriggerZone mark) => mark.CanvasTriggerZone is CanvasBuild;
}
