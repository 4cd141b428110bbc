using Game.Saves;
using Game.Units;
using Game.World;
using R3;

namespace Game.Harvest;

/// <inheritdoc cref="ICollectedResourceController"/>
public sealed class CollectedResourceController(SignalBus signalBus, Container container,
    IGameDataController gameDataController, GameLoop loop)
    : ICollectedResourceController, ISceneDataLoad, ISetLoadedData, IDisposable
{
    private const int ViewsAtOnce = 170;
    private const int ViewsPerFrame = 30;

    private readonly Subject<CollectedResource> _onRepair = new();
    private readonly Subject<CollectedResource> _onInitLevelView = new();
    private readonly Subject<IReadOnlyList<CollectedResource>> _onCheckCollectedResourceDestroyed = new();
    private readonly List<CollectedResource> _found = [];
    private List<CollectedResource> _resources = [];
    private List<InteractiveObject> _nonRepair = [];
    private TimedCall? _views;

    public Observable<CollectedResource> OnRepair => _onRepair;

    public Observable<IReadOnlyList<CollectedResource>> OnCheckCollectedResourceDestroyed =>
        _onCheckCollectedResourceDestroyed;

    public Observable<CollectedResource> OnInitLevelView => _onInitLevelView;

    public void SetSceneData(SceneLoadedDto sceneData) => _resources = sceneData.CollectedResources;

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        RemoveDestroyed(record.LevelVo.CollectedResourceDestroyed.ToHashSet());
        foreach (var resource in _resources.ToArray())
            InitCollectedResource(resource);
        _nonRepair = [.. _resources.OfType<InteractiveObject>().Where(static one => one is { ShouldRepair: false, HasGuid: true })];
        InitLevelViews();
        _onCheckCollectedResourceDestroyed.OnNext(_resources);
        Listen();
    }

    public void Dispose() => _views?.Kill();

    public void InitCollectedResource(CollectedResource resource)
    {
        container.Inject(resource);
        if (resource is InteractiveObject { ShouldRepair: true, HasInitLevelView: false } growing)
            InitLevelView(growing);
    }

    public CollectedResource? GetNearestMiningResource(Vector3 position, Func<CollectedResource, bool>? suits = null) =>
        Nearest(position, _resources, mustBeRipe: true, suits);

    public CollectedResource? GetNearestMiningResourceByType(Vector3 position, string currencyId,
        CharacterView characterView)
    {
        _found.Clear();
        _found.AddRange(_resources.Where(resource => resource.Exists() && resource.Object.IsActiveInHierarchy
            && resource.CollectedCurrency?.Id == currencyId && resource is not InteractiveObject { IsAlive: false }
            && (resource is not InteractiveObject struck
                || struck.CheckApplyDamageCondition(characterView, isBaseTarget: false))));
        return Nearest(position, _found, mustBeRipe: true) ?? Nearest(position, _found, mustBeRipe: false);
    }

    public IReadOnlyList<CollectedResource> GetNearestMiningResourcesByAngleRange(Vector3 position,
        Vector3 forwardVector, float range, float angleRange)
    {
        _found.Clear();
        _found.AddRange(_resources.Where(resource => resource.Exists() && resource.CanCollect
            && Vector3.Distance(position, resource.Transform.Position) <= range
            && CharactersHelper.IsInCone(forwardVector, resource.Transform.Position - position, angleRange)));
        return _found;
    }

    public void DestroyAllNonRepairCollectedResources()
    {
        foreach (var resource in _nonRepair.Where(static resource => resource.Exists()))
        {
            InteractiveObjectDestroyGuid(resource.Guid);
            resource.Object.Destroy();
        }
    }

    public void InteractiveObjectDestroyGuid(string guid) =>
        gameDataController.CurrentGameData.LevelVo.CollectedResourceDestroyed.Add(guid);

    /// <remarks>PERF: the hero asks in every frame.</remarks>
    private static CollectedResource? Nearest(Vector3 position, List<CollectedResource> candidates, bool mustBeRipe,
        Func<CollectedResource, bool>? suits = null)
    {
        var (nearest, best) = (default(CollectedResource), float.MaxValue);
        foreach (var candidate in candidates)
        {
            if (!candidate.Exists() || mustBeRipe && !candidate.CanCollect)
                continue;
            var distance = Vector3.Distance(position, candidate.Transform.Position) - candidate.FurtherReach;
            if (distance <= best && suits?.Invoke(candidate) != false)
                (nearest, best) = (candidate, distance);
        }

        return nearest;
    }

    private void RemoveDestroyed(HashSet<string> destroyed)
    {
        _resources.RemoveAll(resource =>
        {
            if (resource.Exists() && !(resource.HasGuid && destroyed.Contains(resource.Guid)))
                return false;
            resource.Object.Destroy();
            return true;
        });
    }

    /// <summary>A forest doesn't fit into one frame.</summary>
    private void InitLevelViews()
    {
        var (next, end) = (0, 0);
        InitUntil(ViewsAtOnce);
        if (next == _nonRepair.Count)
            return;
        _views = loop.Timers.EveryFrame(() =>
        {
            InitUntil(end + ViewsPerFrame);
            if (next == _nonRepair.Count)
                _views!.Kill();
        });

        void InitUntil(int limit)
        {
            end = Math.Min(limit, _nonRepair.Count);
            for (; next < end; next++)
            {
                if (_nonRepair[next].Exists())
                    InitLevelView(_nonRepair[next]);
            }
        }
    }

    private void InitLevelView(InteractiveObject resource)
    {
        resource.InitLevelView();
        _onInitLevelView.OnNext(resource);
    }

    private void Listen()
    {
        signalBus.Subscribe<SignalCollectedResourceRepair>(signal => _onRepair.OnNext(signal.CollectedResource));
        signalBus.Subscribe<SignalCollectedResourceDestroyGuid>(signal => InteractiveObjectDestroyGuid(signal.Guid));
        signalBus.Subscribe<SignalCollectedResourceDestroy>(signal => _resources.Remove(signal.CollectedResource));
        signalBus.Subscribe<SignalCollectedResourceCreate>(signal =>
        {
            if (!_resources.Contains(signal.CollectedResource))
                _resources.Add(signal.CollectedResource);
        });
    }
}
