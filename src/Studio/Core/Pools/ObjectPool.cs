namespace Core.Pools;

/// <summary>
/// Instances of a template, which are inactive while they are in the pool. The caller must set the position of a spawned
/// one.
/// </summary>
public sealed class ObjectPool<T> : APool<T> where T : SceneComponent
{
    private readonly Template<T> _template;
    private readonly Action<T> _releaseCache;

    public ObjectPool(Template<T> template, int capacity) : base(capacity)
    {
        _template = template;
        _releaseCache = Release;
        Initialize();
    }

    protected override T AllocNew()
    {
        var item = _template.Build();
        GameLoop.Current.Stage.Add(item.Object);
        return item;
    }

    protected override void OnCreated(T item)
    {
        if (item is IPoolable<T> poolable)
            poolable.SetRelease(_releaseCache);
        item.Object.Active = false;
    }

    protected override void OnSpawned(T item) => item.Object.Active = true;

    protected override void OnRelease(T item)
    {
        if (item is IPoolable<T> poolable)
            poolable.Reset();
        item.Object.Active = false;
        item.Object.SetParent(null, keepWorldPlace: true);
    }
}
