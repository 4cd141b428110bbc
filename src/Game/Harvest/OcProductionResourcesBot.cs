using Game.Buildings;
using Game.Units;
using Game.Workshops;
using R3;

namespace Game.Harvest;

/// <summary>A worker lives here who harvests what grows around, and piles it up in front.</summary>
public class OcProductionResourcesBot : BotCreatorBase
{
    private readonly List<IReadOnlyList<CollectedResource>> _collectedResourceCache = [];
    private Container _container = null!;

    public Template<CharacterView>? Character { get; init; }

    public OcCollectionZone? CollectionZone { get; init; }

    public Transform? SpawnPoint { get; init; }

    /// <summary>Where he works: each with a look of its own, whose levels bring more to harvest.</summary>
    public IReadOnlyList<SceneObject> InteractiveObjectRoots { get; init; } = [];

    public void Construct(Container container) => _container = container;

    public override void Init()
    {
        Entity.AddProductionResourcesBot(this);
        foreach (var root in InteractiveObjectRoots)
        {
            if (root.Get<LevelView>() is { } look)
                GrowWithBuilding(look);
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

    /// <summary>What there is to harvest, by place.</summary>
    public IReadOnlyList<IReadOnlyList<CollectedResource>> GetCollectedResources() => _collectedResourceCache;

    private void GrowWithBuilding(LevelView look)
    {
        look.SetDependencies(_container);
        look.OnLevelUpdate.Subscribe(_ => UpdateCollectedResources()).EndWith(look);
        var building = Entity.BuildingView.BuildingView;
        building.LevelView.OnLevelUpdate.Subscribe(look.SetLevel).EndWith(look);
        look.SetLevel(building.Level);
    }

    public void UpdateCollectedResources()
    {
        _collectedResourceCache.Clear();
        foreach (var root in InteractiveObjectRoots)
            _collectedResourceCache.Add(root.GetAllInChildren<CollectedResource>());
    }
}
