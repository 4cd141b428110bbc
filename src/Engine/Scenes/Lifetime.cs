using Engine.Logging;

namespace Engine.Scenes;

/// <summary>Disposes its items when their owner is destroyed. It can also be cleared earlier, and used again.</summary>
public sealed class Lifetime
{
    private readonly List<IDisposable> _items = [];

    public bool HasEnded { get; private set; }

    public void Add(IDisposable item)
    {
        if (HasEnded)
            item.Dispose();
        else
            _items.Add(item);
    }

    public void Clear()
    {
        while (_items.Count > 0)
        {
            var item = _items[^1];
            _items.RemoveAt(_items.Count - 1);
            try
            {
                item.Dispose();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, item);
            }
        }
    }

    internal void End()
    {
        HasEnded = true;
        Clear();
    }
}
