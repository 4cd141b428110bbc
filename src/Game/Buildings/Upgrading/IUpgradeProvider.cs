using Game.Tables;

namespace Game.Buildings;

/// <summary>Determines whether a building can be upgraded, and which required building is missing.</summary>
public interface IUpgradeProvider
{
    bool CanUpgrade(GameEntity entity, out bool hasNextLevel);

    bool HasNextLevel(GameEntity entity);

    bool CheckRequiredBuildings(GameEntity entity, out RequiredBuildingData? requiredBuilding);
}
