using Core.Pools;
using Engine.Loop;
using Engine.Scenes;

namespace Zindle.Vfx;

/// <summary>
/// Effects that are used again. The pool and what is idle in it belong to the active scene and go with it.
/// </summary>
public sealed class VfxPool : SceneComponent
{
    private static VfxPool? _instance;

    private readonly Dictionary<Template<VfxObject>, ObjectPool<VfxObject>> _poolIndices = [];

    public static VfxPool Instance
    {
        get
        {
            if (!_instance.Exists())
                GameLoop.Current.Stage.Add(new SceneObject("[Vfx] Pool")).Add(_instance = new VfxPool());
            return _instance;
        }
    }

    /// <summary>An effect that is switched on, for the caller to place and to play. It comes back by itself.</summary>
    public VfxObject Spawn(Template<VfxObject> vfxTemplate) => PoolOf(vfxTemplate).Spawn();

    /// <summary>Makes so many ahead, if none was made yet.</summary>
    public void Prepare(Template<VfxObject> vfxTemplate, int count) => PoolOf(vfxTemplate, count);

    private ObjectPool<VfxObject> PoolOf(Template<VfxObject> template, int capacity = 0)
    {
        if (!_poolIndices.TryGetValue(template, out var pool))
            _poolIndices.Add(template, pool = new ObjectPool<VfxObject>(template, capacity));
        return pool;
    }
}
