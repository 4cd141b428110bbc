/*
 * Keeps the lists of resources and buildings in the loaded scene data in step with the stage. The
 * signals only set a flag, and `LateTick` then runs `CheckResources` once, however many signals
 * came in before. On travel levels nothing is subscribed, so only a direct call of
 * `CheckResources` has an effect.
 */
using Game.App;
using Game.Buildings;
using Game.Saves;
using Game.Units;
using Game.World;

namespace Game.Levels;

public interface ISceneResourceController
{
    void CheckResources();
}

/// <summary>
/// Updates the data of the home level when a building has reached a new level, since that can add and hide other buildings
/// and resources.
/// </summary>
public sealed class SceneResourceController(
    SignalBus signalBus,
    Container container,
    IDataLoadController dataLoadController,
    IGameDataController gameDataController,
    IBuildingsController buildingsController,
    INavMeshController navMeshController,
    ISceneController sceneController,
    GameLoop loop) : ISceneResourceController, IInitialize, ILateTick
{
    private bool _needCheckResources;

    public void Initialize()
    {
        if (sceneController.IsTravelLevel)
            return;

        signalBus.Subscribe<SignalLevelStart>(() => _needCheckResources = true);
        signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
        {
            if (!signal.IsRestore)
                _needCheckResources = true;
        });
    }

    public void LateTick()
    {
        if (!_needCheckResources)
            return;

        // Cleared before the check, so that a request made during the check is kept for the next
        // late tick.
        _needCheckResources = false;
        CheckResources();
    }

    public void CheckResources()
    {
        if (dataLoadController.SceneLoadedData is not { } sceneData)
            return;

        UpdateCollectedResources(sceneData.CollectedResources);
        AddNewBuildings(sceneData.Buildings);
    }

    private void UpdateCollectedResources(List<CollectedResource> resources)
    {
        resources.AddRange(loop.Stage.FindAll<CollectedResource>().Except(resources).ToArray());
        // Comes after the adding, so that inactive resources among the new ones drop out too. One
        // that was dropped can be added again by a later check.
        resources.RemoveAll(static resource => !resource.Exists() || !resource.Object.IsActiveInHierarchy);
    }

    /// <summary>
    /// Handles only buildings that aren't in the list yet, so a repeated check doesn't restore the
    /// others again. All new ones are injected before they are prepared as a group, and the saved
    /// state is applied last.
    /// </summary>
    private void AddNewBuildings(List<BuildingView> buildings)
    {
        var newBuildings = loop.Stage.FindAll<BuildingView>().Except(buildings).ToArray();
        if (newBuildings.Length == 0)
            return;

        foreach (var building in newBuildings)
        {
            buildings.Add(building);
            container.Inject(building);
        }

        buildingsController.PrepareBuildings(newBuildings);
        foreach (var building in newBuildings)
            Restore(building, gameDataController.CurrentGameData.LevelVo);

        // Requested once for the whole group, and a frame later, when all the new buildings have
        // been restored.
        loop.Timers.NextFrame(() => navMeshController.UpdateNavMeshNow(fireSignal: false));
    }

    /// <summary>
    /// A building without a saved record skips the first step, but its progress data is restored in
    /// either case.
    /// </summary>
    private void Restore(BuildingView building, LevelVo savedLevel)
    {
        if (savedLevel.BuildingVo.TryGetValue(building.Guid, out var record))
            buildingsController.RestoreState(building.Entity, record);
        buildingsController.RestoreBuildingProgressData(building.Entity);
    }
}
