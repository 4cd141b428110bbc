namespace Game.Buildings;

/// <summary>The screen on which a new building or level explains itself.</summary>
public interface IBuildingHints
{
    void ShowUpgradeBuilding(BuildingView building);

    /// <summary>Says what the building will be, or what its next level brings, before the player pays for it.</summary>
    void ShowNextLevel(BuildingView building);
}
