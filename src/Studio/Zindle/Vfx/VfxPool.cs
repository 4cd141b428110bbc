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

    private readonly Dictionary<Template<VfxObject>, Pool> _poolIndices = [];

    public static VfxPool Instance
    {
        get
        {
            if (!_instance.Exists())
                GameLoop.Current.Stage.Add(new SceneObject("[Vfx] Pool")).Add(_instance = new VfxPool());
            return _instance;
        }
    }

    public VfxObject Spawn(Template<VfxObject> vfxTemplate) => PoolOf(vfxTemplate).Spawn();

    /// <summary>Makes so many ahead.</summary>
    public void Prepare(Template<VfxObject> vfxTemplate, int count) => PoolOf(vfxTemplate).Prepare(count);

    protected override void OnDestroyed()
    {
        if (_instance == this)
            _instance = null;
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

    private Pool PoolOf(Template<VfxObject> template)
    {
        if (!_poolIndices.TryGetValue(template, out var pool))
            _poolIndices.Add(template, pool = new Pool(template));
        return pool;
    }

    private sealed class Pool
    {
        private readonly Template<VfxObject> _template;
        private readonly Queue<VfxObject> _objects = new();
        private readonly Action<VfxObject> _despawnCache;

        public Pool(Template<VfxObject> template)
        {
            _template = template;
            _despawnCache = Despawn;
        }

        public VfxObject Spawn()
        {
            var effect = FindIdle() ?? AllocNew();
            effect.Object.Active = true;
            effect.OnSpawned();
            return effect;
        }

        public void Prepare(int count)
        {
            while (_objects.Count < count)
            {
                var effect = AllocNew();
                effect.Object.Active = false;
                _objects.Enqueue(effect);
            }
        }

        private VfxObject? FindIdle()
        {
            while (_objects.TryDequeue(out var idle))
            {
                if (idle.Exists())
                    return idle;
            }

            return null;
        }

        private VfxObject AllocNew()
        {
            var effect = _template.Build();
            effect.SetDespawn(_despawnCache);
            GameLoop.Current.Stage.Add(effect.Object);
            return effect;
        }

        private void Despawn(VfxObject effect)
        {
            effect.Object.SetParent(null, keepWorldPlace: true);
            effect.Object.Active = false;
            _objects.Enqueue(effect);
        }
    }
}
