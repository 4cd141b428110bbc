using Engine.Loop;
using Engine.Scenes;

namespace Core.Pools;

/// <summary>
/// Copies of a template, switched off while they are idle: the one that came back last is handed out, or a new one. Whoever
/// spawns one places it.
/// </summary>
public sealed class ObjectPool<T> where T : SceneComponent, IPoolable<T>
{
    private readonly Template<T> _template;
    private readonly Action<T> _releaseCache;
    private readonly Stack<T> _pool = new();

    /// <param name="capacity">How many are made ahead; no upper bound.</param>
    public ObjectPool(Template<T> template, int capacity)
    {
        _template = template;
        _releaseCache = Release;
        while (_pool.Count < capacity)
            _pool.Push(AllocNew());
    }

    public T Spawn()
    {
        while (_pool.TryPop(out var idle))
        {
            if (idle.Exists())
                return SwitchOn(idle);
        }

        return SwitchOn(AllocNew());
    }

    private static T SwitchOn(T item)
    {
        item.Object.Active = true;
        return item;
    }

    private T AllocNew()
    {
        var item = _template.Build();
        GameLoop.Current.Stage.Add(item.Object);
        item.SetRelease(_releaseCache);
        item.Object.Active = false;
        return item;
    }

    private void Release(T item)
    {
        item.Reset();
        item.Object.Active = false;
        item.Object.SetParent(null, keepWorldPlace: true);
        _pool.Push(item);
    }
}
