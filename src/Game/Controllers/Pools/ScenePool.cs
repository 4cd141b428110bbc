/*
 * Keeps idle scene objects on a stack, so that Take reuses the last one returned and calls make
 * only when no live one is left. Objects in use aren't tracked, so callers hand them back through
 * Return.
 */
using Engine.Logging;
using Engine.Scenes;

namespace Game.Controllers.Pools;

/// <summary>Objects that wait, switched off at the root of the level, for their next use.</summary>
internal sealed class ScenePool(string name, int most, Func<SceneObject> make)
{
    private readonly Stack<SceneObject> _idle = new();

    public void Fill(int count)
    {
        // Only idle objects count: with 3 of them, Fill(5) makes 2.
        while (_idle.Count < count)
        {
            var made = make();
            made.Active = false;
            _idle.Push(made);
        }
    }

    /// <summary>Still switched off: whoever takes it places it first.</summary>
    public SceneObject Take()
    {
        while (_idle.TryPop(out var item))
        {
            if (item.Exists())
                return item;
            Log.Error($"[PoolController] an idle '{name}' was destroyed");
        }

        var made = make();
        made.Active = false;
        return made;
    }

    public void Return(SceneObject item)
    {
        if (!item.Exists())
        {
            Log.Error($"[PoolController] a '{name}' was destroyed before it came back");
            return;
        }

        // On the stack twice, one object would go to two users at once.
        if (_idle.Contains(item))
        {
            Log.Error($"[PoolController] a '{name}' came back twice");
            return;
        }

        item.Active = false;
        // With most at 5 and 5 idle, this one is destroyed instead of kept.
        if (_idle.Count >= most)
        {
            item.Destroy();
            return;
        }

        item.SetParent(null, keepWorldPlace: false);
        _idle.Push(item);
    }
}
