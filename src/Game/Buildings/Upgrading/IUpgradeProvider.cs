using Game.Tables;

namespace Game.Buildings;

/// <summary>Determines whether a building can be upgraded, and which required building is missing.</summary>
public interface IUpgradeProvider
{
    /// <param name="hasNextLevel">Also true if only required buildings are missing.</param>
    bool CanUpgrade(GameEntity entity, out bool hasNextLevel);

    bool HasNextLevel(GameEntity entity);

    /// <summary>Returns whether the player has all buildings that the next level requires.</summary>
    /// <param name="requiredBuilding">One that is missing or whose level is too low, or null.</param>
    bool CheckRequiredBuildings(GameEntity entity, out RequiredBuildingData? requiredBuilding);
}
