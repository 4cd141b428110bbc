using Engine.Logging;

namespace Engine.Scenes;

internal enum CallKind
{
    Update,
    LateUpdate,
    FixedUpdate,
    Animation,
}

/// <summary>The components that need one kind of call, in the order in which they were enabled.</summary>
/// <param name="waitsForStart">Skips components that haven't started yet.</param>
internal sealed class CallList(CallKind kind, Action<SceneComponent> call, bool waitsForStart = true)
{
    private readonly List<SceneComponent?> _items = [];
    private int _holeCount;
    private bool _isRunning;

    public void Add(SceneComponent component)
    {
        component.CallSlots[(int)kind] = _items.Count;
        _items.Add(component);
    }

    public void Remove(SceneComponent component)
    {
        var slot = component.CallSlots[(int)kind];
        if (slot < 0)
            return;

        _items[slot] = null;
        component.CallSlots[(int)kind] = -1;
        _holeCount++;
    }

    public void Run()
    {
        // Removing holes moves all components behind them, so it waits until there are many.
        if (_holeCount > 16 && _holeCount > _items.Count / 4 && !_isRunning)
            RemoveHoles();

        // Components that are enabled meanwhile are called from the next frame on.
        _isRunning = true;
        var count = _items.Count;
        for (var i = 0; i < count; i++)
        {
            if (_items[i] is not { } component || component.IsGone || (waitsForStart && !component.HasStarted))
                continue;

            try
            {
                call(component);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, component);
            }
        }

        _isRunning = false;
    }

    private void RemoveHoles()
    {
        var keptCount = 0;
        for (var i = 0; i < _items.Count; i++)
        {
            if (_items[i] is not { } component)
                continue;

            component.CallSlots[(int)kind] = keptCount;
            _items[keptCount] = component;
            keptCount++;
        }

        _items.RemoveRange(keptCount, _items.Count - keptCount);
        _holeCount = 0;
    }
}
