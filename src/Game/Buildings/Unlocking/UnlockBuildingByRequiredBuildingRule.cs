using Game.Tables;
using Game.World;

namespace Game.Buildings;

/// <summary>Requires other buildings at certain levels.</summary>
public sealed class UnlockBuildingByRequiredBuildingRule : IUnlockBuildingRule, ISceneDataLoad
{
    // Not a copy: buildings that appear later are added to this list.
    private IReadOnlyList<BuildingView> _buildings = [];

    public void SetSceneData(SceneLoadedDto sceneData) => _buildings = sceneData.Buildings;

    public bool Match(BuildingView view) => view.BuildingData.RequiredBuildings.All(required =>
        Find(required) is { } building && building.Level >= required.Level);

    /// <summary>Returns the first requirement that isn't met.</summary>
    /// <param name="requiredLevel">0 if the building isn't built at all.</param>
    public bool HasRequiredBuildingId(BuildingData data, out string requiredId, out int requiredLevel)
    {
        foreach (var required in data.RequiredBuildings)
        {
            if (Find(required) is not { } building || building.Level >= required.Level)
                continue;

            requiredId = required.BuildingId;
            requiredLevel = building.Level == 0 ? 0 : required.Level;
            return true;
        }

        requiredId = "";
        requiredLevel = 0;
        return false;
    }

    private BuildingView? Find(RequiredBuildingData required) =>
        _buildings.FirstOrDefault(building => building.BuildingData.Id == required.BuildingId);
}
