namespace Game.Buildings;

/// <summary>The screen on which a new building or level explains itself.</summary>
public interface IBuildingHints
{
    void ShowUpgradeBuilding(BuildingView building);
}
