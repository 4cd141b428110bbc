namespace Game.Buildings;

/// <summary>Knows whether a building can be raised now, and what is missing.</summary>
public interface IUpgradeProvider
{
    bool CanUpgrade(GameEntity entity, out bool hasNextLevel);

    bool HasNextLevel(GameEntity entity);

    bool CheckRequiredBuildings(GameEntity entity, out RequiredBuildingData? requiredBuilding);
}
