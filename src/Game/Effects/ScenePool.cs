namespace Game.Effects;

/// <summary>A pool of scene objects. Unused objects are inactive, at the root of the level.</summary>
internal sealed class ScenePool(string name, int maxCount, Func<SceneObject> factory)
{
    private readonly Stack<SceneObject> _idle = new();
    private (Vector3 Scale, Quaternion Rotation)? _initialShape;

    public void Fill(int count)
    {
        while (_idle.Count < count)
        {
            _idle.Push(Create());
        }
    }

    /// <summary>Returns an inactive object, so that the caller can place it first.</summary>
    public SceneObject Take()
    {
        while (_idle.TryPop(out var item))
        {
            if (item.Exists())
            {
                // Its last parent may have been scaled or rotated.
                (item.Transform.LocalScale, item.Transform.LocalRotation) = _initialShape!.Value;
                return item;
            }

            Log.Error($"an unused '{name}' in the pool was destroyed");
        }

        return Create();
    }

    public void Return(SceneObject item)
    {
        if (!item.Exists())
        {
            Log.Error($"a '{name}' was destroyed before it was returned to the pool");
            return;
        }

        if (_idle.Contains(item))
        {
            Log.Error($"a '{name}' was returned to the pool twice");
            return;
        }

        item.Active = false;
        if (_idle.Count >= maxCount)
        {
            item.Destroy();
            return;
        }

        item.SetParent(null, keepWorldPlace: false);
        _idle.Push(item);
    }

    private SceneObject Create()
    {
        var created = factory();
        created.Active = false;
        _initialShape ??= (created.Transform.LocalScale, created.Transform.LocalRotation);
        return created;
    }
}
