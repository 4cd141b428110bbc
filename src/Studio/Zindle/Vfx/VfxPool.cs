using Core.Pools;

namespace Zindle.Vfx;

public interface IVfxPool
{
    /// <summary>An effect that is switched on, for the caller to place and to play. It comes back by itself.</summary>
    VfxObject Spawn(Template<VfxObject> vfxTemplate);
}

/// <summary>
/// Effects that are used again. The pool and what is idle in it belong to the active scene and go with it.
/// </summary>
public sealed class VfxPool : SceneComponent, IVfxPool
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

    public VfxObject Spawn(Template<VfxObject> vfxTemplate)
    {
        Prepare(vfxTemplate, 0);
        var effect = _poolIndices[vfxTemplate].Spawn();
        effect.OnSpawned();
        return effect;
    }

    /// <summary>Makes so many ahead, if there are none yet.</summary>
    public void Prepare(Template<VfxObject> vfxTemplate, int count)
    {
        if (!_poolIndices.ContainsKey(vfxTemplate))
            _poolIndices.Add(vfxTemplate, new ObjectPool<VfxObject>(vfxTemplate, count));
    }

    /// <summary>Spawns, places at the parent and plays.</summary>
    internal void Play(Template<VfxObject> template, Transform parent, bool alignWithParent, bool attachToParent)
    {
        var effect = Spawn(template);
        effect.Transform.Position = parent.Position;
        if (alignWithParent)
            effect.Transform.Rotation = parent.Rotation;
        if (attachToParent)
            effect.Object.SetParent(parent.Object, keepWorldPlace: true);
        effect.Play();
    }
}
