namespace Game.Buildings;

/// <summary>The screen that explains a new building or level.</summary>
public interface IBuildingHints
{
    void ShowUpgradeBuilding(BuildingView building);

    /// <summary>Explains a building, or its next level, before the player pays for it.</summary>
    void ShowNextLevel(BuildingView building);
}
