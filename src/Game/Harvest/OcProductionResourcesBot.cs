/*
 * Keeps the harvestable objects around a building grouped by place, in step with the building's
 * level. Construct has to run before Init, which hands the container to each place's model and
 * makes that model follow the building. A level update of such a model then refills the list that
 * GetCollectedResources returns.
 */
using Game.Buildings;
using Game.Units;
using Game.Workshops;
using R3;

namespace Game.Harvest;

/// <summary>A building with a worker who harvests around it and fills its stock.</summary>
public class OcProductionResourcesBot : BotCreatorBase
{
    /// <summary>
    /// Once filled, it has one group per entry of InteractiveObjectRoots, in the same order.
    /// GetCollectedResources hands out this very list, so a refresh changes what callers hold and
    /// breaks a loop still running over it.
    /// </summary>
    private readonly List<IReadOnlyList<CollectedResource>> _collectedResourceCache = [];
    private Container _container = null!;

    public Template<CharacterView>? Character { get; init; }

    public OcCollectionZone? CollectionZone { get; init; }

    public Transform? SpawnPoint { get; init; }

    /// <summary>
    /// The places where the worker harvests. Each has a model that contains more harvestable objects at higher levels.
    /// </summary>
    public IReadOnlyList<SceneObject> InteractiveObjectRoots { get; init; } = [];

    public void Construct(Container container) => _container = container;

    public override void Init()
    {
        Entity.AddProductionResourcesBot(this);
        foreach (var root in InteractiveObjectRoots)
        {
            if (root.Get<LevelView>() is { } levelView)
            {
                FollowBuildingLevel(levelView);
            }
            else
            {
                Log.Error($"{nameof(OcProductionResourcesBot)} {Object.Name} error for set InteractiveObjectRoots: "
                    + $"not found LevelView for {root.Name}", this);
            }
        }

        if (SpawnPoint is null)
            Log.Error("Init error not set SpawnPoint " + Object.Name, this);
        if (CollectionZone is null)
            Log.Error("Init error not set CollectionZone " + Object.Name, this);
    }

    /// <summary>The harvestable objects, grouped by place.</summary>
    public IReadOnlyList<IReadOnlyList<CollectedResource>> GetCollectedResources() => _collectedResourceCache;

    private void FollowBuildingLevel(LevelView levelView)
    {
        levelView.SetDependencies(_container);
        // Subscribed before SetLevel is called below, so that an update raised by that first call
        // isn't missed.
        levelView.OnLevelUpdate.Subscribe(_ => UpdateCollectedResources()).EndWith(levelView);
        var building = Entity.Building;
        building.LevelView.OnLevelUpdate.Subscribe(levelView.SetLevel).EndWith(levelView);
        levelView.SetLevel(building.Level);
    }

    /// <summary>
    /// Searches all places again, even if just one has changed. A place without a LevelView gets a
    /// group too.
    /// </summary>
    public void UpdateCollectedResources()
    {
        _collectedResourceCache.Clear();
        foreach (var root in InteractiveObjectRoots)
            _collectedResourceCache.Add(root.GetAllInChildren<CollectedResource>());
    }
}
