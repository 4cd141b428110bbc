using R3;

namespace Game.Ui;

/// <summary>
/// A list of like items. They are kept when the list is cleared and used again, since lists are filled anew whenever
/// something changes.
/// </summary>
public sealed class UiCollection<TView> : SceneComponent where TView : UiView
{
    private readonly List<TView> _items = [];
    private readonly List<TView> _itemsPool = [];
    private readonly Queue<Action<TView>> _spawnQueue = [];
    private Subject<Unit> _onItemsAsyncComplete = new();
    private TimedCall? _spawnProcess;

    [Inject]
    private ILocalizationSetter? _localizationSetter;

    [Inject]
    private readonly SignalBus? _signalBus = null;

    [Inject]
    private readonly Container? _container = null;

    public required Template<TView> CollectionTemplate { get; init; }

    /// <summary>What the items are children of; the list's own object unless something else is said.</summary>
    public SceneObject CollectionRoot
    {
        get => field ?? Object;
        init;
    }

    /// <summary>What listens to the items until the list is filled anew.</summary>
    public CompositeDisposable ItemsCompositeDisposable { get; } = [];

    /// <summary>A gradual filling has ended. Clearing the list ends the stream.</summary>
    public Observable<Unit> OnItemsAsyncComplete => _onItemsAsyncComplete;

    public bool HasSpawnProcess => _spawnProcess is { IsOver: false };

    /// <summary>The items in use, in the order in which they are seen.</summary>
    public IReadOnlyList<TView> GetItems() => _items;

    public int Count() => _items.Count;

    public int GetPoolCount() => _itemsPool.Count;

    public void SetLocalizationSetter(ILocalizationSetter setter) => _localizationSetter = setter;

    public TView AddItem()
    {
        var item = _itemsPool.Find(static pooled => !pooled.IsShow());
        if (item is null)
        {
            item = Create();
        }
        else
        {
            _itemsPool.Remove(item);
            item.Object.Active = true;
        }

        // What listened to it has gone with the last filling.
        if (_signalBus is not null)
            item.AddSignalClick(_signalBus);
        _items.Add(item);
        item.Object.SetLastSibling();
        item.ResetItemState();
        return item;
    }

    /// <summary>As many items as that, for a list that somebody reads while it changes.</summary>
    public void Resize(int count)
    {
        while (_items.Count < count)
            AddItem();
        while (_items.Count > count)
            ReturnItem(_items[^1]);
    }

    /// <summary>Fills the list anew, a few items a frame. While it is being filled this does nothing.</summary>
    public void AddItemsAsync<TElement>(IEnumerable<TElement> elements, Action<TElement, TView>? action,
        Action? complete = null, int countInIteration = 5)
    {
        if (HasSpawnProcess)
            return;
        Clear();
        var enumerator = elements.GetEnumerator();
        Spawn(() =>
        {
            for (var i = 0; i < countInIteration; i++)
            {
                if (!enumerator.MoveNext())
                {
                    CompleteSpawning();
                    complete?.Invoke();
                    return;
                }

                var item = AddItem();
                action?.Invoke(enumerator.Current, item);
            }
        });
    }

    /// <summary>Adds one item in one of the next frames to what the list shows already.</summary>
    public void AddItemAsync(Action<TView> action)
    {
        _spawnQueue.Enqueue(action);
        if (HasSpawnProcess)
            return;
        Spawn(() =>
        {
            var item = AddItem();
            _spawnQueue.Dequeue()(item);
            if (_spawnQueue.Count == 0)
                CompleteSpawning();
        });
    }

    /// <summary>Takes an item out until it is needed again: for what comes and goes all the time.</summary>
    public void ReturnItem(TView item)
    {
        if (_items.Remove(item))
            Keep(item);
    }

    /// <summary>Takes an item out for good.</summary>
    public void RemoveItem(TView item)
    {
        _items.Remove(item);
        _itemsPool.Remove(item);
        foreach (var part in PartsOf(item))
            _localizationSetter?.Remove(part);
        item.Object.Destroy();
    }

    public void Clear()
    {
        StopSpawnProcess();
        foreach (var item in _items)
            Keep(item);

        _items.Clear();
        ItemsCompositeDisposable.Clear();
        _onItemsAsyncComplete.Dispose();
        _onItemsAsyncComplete = new Subject<Unit>();
    }

    public void StopSpawnProcess()
    {
        _spawnProcess?.Kill();
        _spawnProcess = null;
    }

    protected override void OnDestroyed()
    {
        ItemsCompositeDisposable.Dispose();
        _onItemsAsyncComplete.Dispose();
    }

    private void Spawn(Action step) => _spawnProcess = Loop.Timers.EveryFrame(step).EndWith(this);

    private void CompleteSpawning()
    {
        StopSpawnProcess();
        _onItemsAsyncComplete.OnNext(Unit.Default);
    }

    private void Keep(TView item)
    {
        _itemsPool.Add(item);
        item.Object.Lifetime.Clear();
        item.Object.Active = false;
    }

    /// <summary>Its own views have words of their own.</summary>
    private static List<UiView> PartsOf(TView item) => item.Object.GetAllInChildren<UiView>(withInactive: true);

    private TView Create()
    {
        var item = CollectionTemplate.Build(CollectionRoot);
        _container?.Inject(item.Object);
        foreach (var part in PartsOf(item))
            _localizationSetter?.InitLocalizable(part);
        if (!item.Object.IsActiveInHierarchy)
            item.Object.Active = true;
        return item;
    }
}
