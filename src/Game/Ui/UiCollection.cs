using R3;

namespace Game.Ui;

/// <summary>
/// A list of items with the same template. Removed items are reused, as lists are refilled whenever something changes.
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

    /// <summary>Parent of the items. By default, the object of the list itself.</summary>
    public SceneObject CollectionRoot
    {
        get => field ?? Object;
        init;
    }

    /// <summary>Subscriptions to the items, which end when the list is cleared.</summary>
    public CompositeDisposable ItemsCompositeDisposable { get; } = [];

    /// <summary>Raised when all items have been added asynchronously. Clearing the list ends the subscriptions.</summary>
    public Observable<Unit> OnItemsAsyncComplete => _onItemsAsyncComplete;

    public bool HasSpawnProcess => _spawnProcess is { HasEnded: false };

    /// <summary>Returns the visible items in their order.</summary>
    public IReadOnlyList<TView> GetItems() => _items;

    public int Count() => _items.Count;

    public int GetPoolCount() => _itemsPool.Count;

    public void SetLocalizationSetter(ILocalizationSetter setter) => _localizationSetter = setter;

    public TView AddItem()
    {
        var item = _itemsPool.Find(static pooledItem => !pooledItem.IsShow());
        if (item is null)
        {
            item = Create();
        }
        else
        {
            _itemsPool.Remove(item);
            item.Object.Active = true;
        }

        // The subscriptions of a reused item have ended.
        if (_signalBus is not null)
            item.AddSignalClick(_signalBus);

        _items.Add(item);
        item.Object.SetLastSibling();
        item.ResetItemState();
        return item;
    }

    /// <summary>
    /// Adds or removes items at the end until the list has this number of items. The other items stay, so that the player can
    /// continue to read them.
    /// </summary>
    public void Resize(int count)
    {
        while (_items.Count < count)
            AddItem();
        while (_items.Count > count)
            ReturnItem(_items[^1]);
    }

    /// <summary>
    /// Clears the list and refills it with a few items per frame. Does nothing if items are being added already.
    /// </summary>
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

    /// <summary>Adds an item in one of the next frames.</summary>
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

    /// <summary>Removes an item from the list, and keeps it for reuse.</summary>
    public void ReturnItem(TView item)
    {
        if (_items.Remove(item))
            ReturnToPool(item);
    }

    /// <summary>Removes an item from the list and destroys it.</summary>
    public void RemoveItem(TView item)
    {
        _items.Remove(item);
        _itemsPool.Remove(item);
        foreach (var part in GetViews(item))
            _localizationSetter?.Remove(part);
        item.Object.Destroy();
    }

    public void Clear()
    {
        StopSpawnProcess();
        foreach (var item in _items)
            ReturnToPool(item);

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

    private void ReturnToPool(TView item)
    {
        _itemsPool.Add(item);
        item.Object.Lifetime.Clear();
        item.Object.Active = false;
    }

    /// <summary>Returns the item and all views in it, as each has its own texts.</summary>
    private static List<UiView> GetViews(TView item) => item.Object.GetAllInChildren<UiView>(withInactive: true);

    private TView Create()
    {
        var item = CollectionTemplate.Build(CollectionRoot);
        _container?.Inject(item.Object);
        foreach (var part in GetViews(item))
            _localizationSetter?.InitLocalizable(part);
        if (!item.Object.IsActiveInHierarchy)
            item.Object.Active = true;
        return item;
    }
}
