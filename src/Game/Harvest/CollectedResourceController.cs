/*
 * Keeps the list of harvestable objects of a level, searches it for targets near a position and
 * records in the saved game which objects are gone. SetSceneData has to supply the list before
 * SetLoadedData runs. That method removes what the save lists as destroyed, injects services into
 * the rest and sets up their models, partly over later frames. Signals are subscribed to last and
 * from then on add and remove entries. Two of the searches share one result buffer.
 */
using Game.Saves;
using Game.Units;
using Game.World;
using R3;
using Utils;

namespace Game.Harvest;

/// <inheritdoc cref="ICollectedResourceController"/>
public sealed class CollectedResourceController(SignalBus signalBus, Container container,
    IGameDataController gameDataController, GameLoop loop)
    : ICollectedResourceController, ISceneDataLoad, ISetLoadedData, IDisposable
{
    /// <summary>
    /// Counts objects from _nonRepairResources. Repairable ones are set up in
    /// InitCollectedResource, in addition to this number.
    /// </summary>
    private const int ViewsInFirstFrame = 170;
    private const int ViewsPerFrame = 30;

    private readonly Subject<CollectedResource> _onRepair = new();
    private readonly Subject<CollectedResource> _onInitLevelView = new();
    private readonly Subject<IReadOnlyList<CollectedResource>> _onCheckCollectedResourceDestroyed = new();
    /// <summary>
    /// Buffer reused by the searches by type and by angle, so each of these calls overwrites the
    /// result of the one before.
    /// </summary>
    private readonly List<CollectedResource> _foundResources = [];
    private List<CollectedResource> _resources = [];
    private List<InteractiveObject> _nonRepairResources = [];
    private TimedCall? _viewInitialization;

    public Observable<CollectedResource> OnRepair => _onRepair;

    public Observable<IReadOnlyList<CollectedResource>> OnCheckCollectedResourceDestroyed =>
        _onCheckCollectedResourceDestroyed;

    public Observable<CollectedResource> OnInitLevelView => _onInitLevelView;

    /// <summary>
    /// Keeps the given list itself, not a copy, so later additions and removals also show up in the
    /// scene data.
    /// </summary>
    public void SetSceneData(SceneLoadedDto sceneData) => _resources = sceneData.CollectedResources;

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        CheckCollectedResourceDestroyed(record.LevelVo.CollectedResourceDestroyed.ToHashSet());
        // Loops over a copy, so that a change to _resources during the setup can't break the loop.
        foreach (var resource in _resources.ToArray())
            InitCollectedResource(resource);
        _nonRepairResources = _resources.OfType<InteractiveObject>()
            .Where(static resource => resource is { ShouldRepair: false, HasGuid: true }).ToList();

        CollectedResourcesInitLevelView();
        _onCheckCollectedResourceDestroyed.OnNext(_resources);
        // Comes last because destroying an object can fire a signal whose handler removes it from
        // _resources, which would disturb the loops above.
        SubscribeToSignals();
    }

    /// <summary>
    /// The timer is null if the models were all set up in the first call.
    /// </summary>
    public void Dispose() => _viewInitialization?.Kill();

    /// <summary>
    /// Injection comes first, so the object has its services when its model is set up.
    /// HasInitLevelView keeps a second call from setting up the model again.
    /// </summary>
    public void InitCollectedResource(CollectedResource resource)
    {
        container.Inject(resource);
        if (resource is InteractiveObject { ShouldRepair: true, HasInitLevelView: false } interactiveObject)
            InitLevelView(interactiveObject);
    }

    public CollectedResource? GetNearestMiningResource(Vector3 position, Func<CollectedResource, bool>? filter = null) =>
        FindNearest(position, _resources, mustBeCollectable: true, filter);

    /// <summary>
    /// Prefers an object that can be collected now. If there is none, the nearest of the other
    /// matches is returned, so the result may have CanCollect false. Null means that nothing
    /// matches the currency and the damage condition.
    /// </summary>
    public CollectedResource? GetNearestMiningResourceByType(Vector3 position, string currencyId,
        CharacterView characterView)
    {
        _foundResources.Clear();
        _foundResources.AddRange(_resources.Where(resource => resource.Exists() && resource.Object.IsActiveInHierarchy
            && resource.CollectedCurrency?.Id == currencyId && resource is not InteractiveObject { IsAlive: false }
            && resource.CheckApplyDamageCondition(characterView, isBaseTarget: false)));
        return FindNearest(position, _foundResources, mustBeCollectable: true)
            ?? FindNearest(position, _foundResources, mustBeCollectable: false);
    }

    /// <summary>
    /// Returns the shared buffer in list order, not sorted by distance. Read or copy it before the
    /// next search. An object exactly at the range is included.
    /// </summary>
    public IReadOnlyList<CollectedResource> GetNearestMiningResourcesByAngleRange(Vector3 position,
        Vector3 forwardVector, float range, float angleRange)
    {
        _foundResources.Clear();
        _foundResources.AddRange(_resources.Where(resource => resource.Exists() && resource.CanCollect
            && Vector3.Distance(position, resource.Transform.Position) <= range
            && CharactersHelper.IsInCone(forwardVector, resource.Transform.Position - position, angleRange)));
        return _foundResources;
    }

    public void DestroyAllNonRepairCollectedResources()
    {
        // The signals of destroyed objects change _resources, not the list in this loop. Its
        // entries all had a GUID when it was built, and the GUID is recorded while the object
        // still exists.
        foreach (var resource in _nonRepairResources.Where(static resource => resource.Exists()))
        {
            InteractiveObjectDestroyGuid(resource.Guid);
            resource.Object.Destroy();
        }
    }

    /// <summary>
    /// Only records the GUID; the object itself stays. The record takes effect in SetLoadedData,
    /// which destroys objects with a recorded GUID.
    /// </summary>
    public void InteractiveObjectDestroyGuid(string guid) =>
        gameDataController.CurrentGameData.LevelVo.CollectedResourceDestroyed.Add(guid);

    /// <remarks>PERF: called for the hero in every frame.</remarks>
    private static CollectedResource? FindNearest(Vector3 position, List<CollectedResource> candidates, bool mustBeCollectable,
        Func<CollectedResource, bool>? filter = null)
    {
        var nearest = default(CollectedResource);
        var nearestDistance = float.MaxValue;
        foreach (var candidate in candidates)
        {
            if (!candidate.Exists() || (mustBeCollectable && !candidate.CanCollect))
                continue;

            var distance = candidate.GetHarvestDistance(position);
            // The filter runs last, and just for candidates at least as near as the best so far,
            // which saves calls. Without a filter the comparison is null != false, so the
            // candidate passes. At equal distances the later one in the list wins.
            if (distance <= nearestDistance && filter?.Invoke(candidate) != false)
            {
                nearest = candidate;
                nearestDistance = distance;
            }
        }

        return nearest;
    }

    /// <summary>Removes the objects that are gone for good, according to the saved game.</summary>
    private void CheckCollectedResourceDestroyed(HashSet<string> destroyedGuids)
    {
        foreach (var resource in _resources)
        {
            if (resource.HasGuid && destroyedGuids.Contains(resource.Guid))
                resource.Object.Destroy();
        }

        // Objects below a destroyed one are gone as well.
        _resources.RemoveAll(static resource => !resource.Exists());
    }

    /// <summary>Sets up the models over several frames, because a forest would take too long for one.</summary>
    private void CollectedResourcesInitLevelView()
    {
        // With 240 objects, the first call handles 170, and the timer then raises endIndex to 200,
        // 230 and 240 in three frames before it stops. With 170 or fewer no timer is started.
        var nextIndex = 0;
        var endIndex = 0;
        InitUntil(ViewsInFirstFrame);
        if (nextIndex == _nonRepairResources.Count)
            return;

        _viewInitialization = loop.Timers.EveryFrame(() =>
        {
            InitUntil(endIndex + ViewsPerFrame);
            if (nextIndex == _nonRepairResources.Count)
                _viewInitialization!.Kill();
        });

        void InitUntil(int limit)
        {
            endIndex = Math.Min(limit, _nonRepairResources.Count);
            for (; nextIndex < endIndex; nextIndex++)
            {
                // An object can be destroyed while it waits for its turn. It is skipped but still
                // counted, so that nextIndex reaches the end and the timer stops.
                if (_nonRepairResources[nextIndex].Exists())
                    InitLevelView(_nonRepairResources[nextIndex]);
            }
        }
    }

    private void InitLevelView(InteractiveObject resource)
    {
        // Observers are told afterwards, so they find the model set up.
        resource.InitLevelView();
        _onInitLevelView.OnNext(resource);
    }

    private void SubscribeToSignals()
    {
        signalBus.Subscribe<SignalCollectedResourceRepair>(signal => _onRepair.OnNext(signal.CollectedResource));
        signalBus.Subscribe<SignalCollectedResourceDestroyGuid>(signal => InteractiveObjectDestroyGuid(signal.Guid));
        // Removes the object from the searches without recording it as gone. That takes the signal
        // with the GUID.
        signalBus.Subscribe<SignalCollectedResourceDestroy>(signal => _resources.Remove(signal.CollectedResource));
        signalBus.Subscribe<SignalCollectedResourceCreate>(signal => _resources.AddIfNotPresent(signal.CollectedResource));
    }
}
