namespace Game.Effects;

/// <summary>Objects that wait, switched off at the root of the level, for their next use.</summary>
internal sealed class ScenePool(string name, int most, Func<SceneObject> make)
{
    private readonly Stack<SceneObject> _idle = new();
    private (Vector3 Scale, Quaternion Rotation)? _ownShape;

    public void Fill(int count)
    {
        while (_idle.Count < count)
        {
            _idle.Push(Make());
        }
    }

    /// <summary>Still switched off: whoever takes it places it first.</summary>
    public SceneObject Take()
    {
        while (_idle.TryPop(out var item))
        {
            if (item.Exists())
            {
                // It may have been let go below something large or turned.
                (item.Transform.LocalScale, item.Transform.LocalRotation) = _ownShape!.Value;
                return item;
            }

            Log.Error($"an unused '{name}' in the pool was destroyed");
        }

        return Make();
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
        if (_idle.Count >= most)
        {
            item.Destroy();
            return;
        }

        item.SetParent(null, keepWorldPlace: false);
        _idle.Push(item);
    }

    private SceneObject Make()
    {
        var made = make();
        made.Active = false;
        _ownShape ??= (made.Transform.LocalScale, made.Transform.LocalRotation);
        return made;
    }
}
