using Game.Buildings;

namespace Game.Saves;

/// <summary>A correction of the levels of buildings. Those that the level doesn't have are passed over.</summary>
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
