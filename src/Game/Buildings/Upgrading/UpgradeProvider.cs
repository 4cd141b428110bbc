/*
 * Decides from a building's current level and its step data whether it can rise. CanUpgrade
 * combines the other checks, and each call evaluates them anew. Prices are not looked at here.
 */
using Game.Tables;

namespace Game.Buildings;

/// <inheritdoc cref="IUpgradeProvider"/>
public sealed class UpgradeProvider(IBuildingsProvider buildingsProvider, IUpgradeLevelupXByY levelUpgrades)
    : IUpgradeProvider
{
    public bool CanUpgrade(GameEntity entity, out bool hasNextLevel)
    {
        // Stricter than HasNextLevel: also false at level 0 and while a technology for the next
        // level is still open.
        hasNextLevel = entity.Building.Level > 0 && !HasActiveUpgradeSequencesForNextLevel(entity)
            && HasNextLevel(entity);
        return hasNextLevel && CheckRequiredBuildings(entity, out _);
    }

    public bool HasNextLevel(GameEntity entity)
    {
        var view = entity.Building;
        return view.Level < view.BuildingData.MaxLevel && GetNextUpgrade(view) is not null;
    }

    public bool CheckRequiredBuildings(GameEntity entity, out RequiredBuildingData? requiredBuilding)
    {
        // Without a next step nothing is missing, so the result is true; it doesn't prove that a
        // next level exists.
        requiredBuilding = GetNextUpgrade(entity.Building) is { } upgrade
            ? buildingsProvider.FindMissing(upgrade.RequiredBuildings)
            : null;
        return requiredBuilding is null;
    }

    /// <summary>Whether the next level depends on a technology that the player can still research.</summary>
    public bool HasActiveUpgradeSequencesForNextLevel(GameEntity entity)
    {
        var view = entity.Building;
        return levelUpgrades.HasActiveSequences(view.BuildingData.Id, view.Level + 1);
    }

    private static UpgradeBuilding? GetNextUpgrade(BuildingView view) =>
        view.UpgradeData?.HasDataForLevel(view.Level, out var upgrade) == true ? upgrade : null;
}
