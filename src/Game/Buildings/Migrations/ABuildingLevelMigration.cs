using Game.Saves;

namespace Game.Buildings;

/// <summary>Base class for migrations that change the levels of buildings. Buildings that don't exist are skipped.</summary>
public abstract class ABuildingLevelMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IBuildingsProvider _buildingsProvider = null!;

    [Inject]
    private readonly IBuildingsController _buildingsController = null!;

    protected BuildingView? Find(string buildingId) => _buildingsProvider.GetBuildingViewById(buildingId);

    protected void SetLevel(BuildingView building, int level)
    {
        building.SetLevel(level);
        _buildingsController.SaveBuildingData(building);
    }
}
