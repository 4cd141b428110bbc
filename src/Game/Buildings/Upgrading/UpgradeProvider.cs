using Game.Tables;

namespace Game.Buildings;

public sealed class UpgradeProvider(IBuildingsProvider buildingsProvider, IUpgradeLevelupXByY technologies)
    : IUpgradeProvider
{
    public bool CanUpgrade(GameEntity entity, out bool hasNextLevel)
    {
        hasNextLevel = entity.BuildingView.BuildingView.Level > 0 && !HasActiveUpgradeSequencesForNextLevel(entity)
            && HasNextLevel(entity);
        return hasNextLevel && CheckRequiredBuildings(entity, out _);
    }

    public bool HasNextLevel(GameEntity entity) =>
        entity.BuildingView.BuildingView is var view && view.Level < view.BuildingData.MaxLevel
        && GetNext(view) is not null;

    public bool CheckRequiredBuildings(GameEntity entity, out RequiredBuildingData? requiredBuilding)
    {
        requiredBuilding = GetNext(entity.BuildingView.BuildingView) is { } next
            ? buildingsProvider.FindMissing(next.RequiredBuildings)
            : null;
        return requiredBuilding is null;
    }

    /// <summary>Whether the next level depends on a technology that the player can still research.</summary>
    public bool HasActiveUpgradeSequencesForNextLevel(GameEntity entity)
    {
        var view = entity.BuildingView.BuildingView;
        return technologies.HasActiveSequences(view.BuildingData.Id, view.Level + 1);
    }

    private static UpgradeBuilding? GetNext(BuildingView view)
    {
        UpgradeBuilding? next = null;
        view.UpgradeData?.HasDataForLevel(view.Level, out next);
        return next;
    }
}
