namespace Game.Effects;

/// <summary>A pool of scene objects. Unused objects are inactive, at the root of the level.</summary>
internal sealed class ScenePool(string name, int maxCount, Func<SceneObject> factory)
{
    private readonly Stack<SceneObject> _idleObjects = new();
    private (Vector3 Scale, Quaternion Rotation)? _initialShape;

    public void Fill(int count)
    {
        while (_idleObjects.Count < count)
            _idleObjects.Push(Create());
    }

    /// <summary>Returns an inactive object, so that the caller can place it first.</summary>
    public SceneObject Take()
    {
        while (_idleObjects.TryPop(out var item))
        {
            if (item.Exists())
            {
                // The last parent of the object may have been scaled or rotated.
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

        if (_idleObjects.Contains(item))
        {
            Log.Error($"a '{name}' was returned to the pool twice");
            return;
        }

        item.Active = false;
        if (_idleObjects.Count >= maxCount)
        {
            item.Destroy();
            return;
        }

        item.SetParent(null, keepWorldPlace: false);
        _idleObjects.Push(item);
    }

    private SceneObject Create()
    {
        var sceneObject = factory();
        sceneObject.Active = false;
        _initialShape ??= (sceneObject.Transform.LocalScale, sceneObject.Transform.LocalRotation);
        return sceneObject;
    }
}
