namespace Game.Buildings;

/// <summary>The screen on which a new building or level explains itself.</summary>
public interface IBuildingHints
{
    void ShowUpgradeBuilding(BuildingView building);

    /// <summary>Says what the building will be, or what its next level brings, before the player pays for it.</summary>
    /// <param name="needsPress">He learns that he has to press the price.</param>
    void ShowNextLevel(BuildingView building, bool needsPress);
}
