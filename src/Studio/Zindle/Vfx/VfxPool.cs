/*
 * Keeps a queue of idle effects for each template and builds a new effect only when no usable one
 * is waiting. An effect leaves its queue in Spawn and comes back when VfxObject.OnStopped calls
 * the delegate that AllocNew gave it. Play spawns, places and starts an effect in one step.
 * Instance creates the pool on first use, and again once the earlier one no longer exists.
 */
namespace Zindle.Vfx;

public interface IVfxPool
{
    /// <summary>Returns an active effect, which the caller must position and play. It returns to the pool by itself.</summary>
    VfxObject Spawn(Template<VfxObject> vfxTemplate);
}

/// <summary>Reuses effects. The pool and its idle effects belong to the active scene and are destroyed with it.</summary>
public sealed class VfxPool : SceneComponent, IVfxPool
{
    private static VfxPool? _instance;

    private readonly Dictionary<Template<VfxObject>, Pool> _pools = [];

    public static VfxPool Instance
    {
        get
        {
            if (!_instance.Exists())
            {
                var poolObject = GameLoop.Current.Stage.Add(new SceneObject("[Vfx] Pool"));
                _instance = new VfxPool();
                poolObject.Add(_instance);
            }

            return _instance;
        }
    }

    public VfxObject Spawn(Template<VfxObject> vfxTemplate) => GetPool(vfxTemplate).Spawn();

    /// <summary>Creates effects until this many are idle.</summary>
    public void Prepare(Template<VfxObject> vfxTemplate, int count) => GetPool(vfxTemplate).Prepare(count);

    protected override void OnDestroyed()
    {
        // If a newer pool has already taken the place of this one, its reference must stay.
        if (_instance == this)
            _instance = null;
    }

    /// <summary>Spawns an effect at the parent and plays it.</summary>
    internal void Play(Template<VfxObject> template, Transform parent, bool alignWithParent, bool attachToParent)
    {
        var effect = Spawn(template);
        effect.Transform.Position = parent.Position;
        if (alignWithParent)
            effect.Transform.Rotation = parent.Rotation;
        // The effect already stands at its place, so it keeps its world place while it becomes a
        // child.
        if (attachToParent)
            effect.Object.SetParent(parent.Object, keepWorldPlace: true);
        // Comes last, so that handlers of Playing find the effect at its final place.
        effect.Play();
    }

    private Pool GetPool(Template<VfxObject> template)
    {
        if (!_pools.TryGetValue(template, out var pool))
        {
            pool = new Pool(template);
            _pools.Add(template, pool);
        }

        return pool;
    }

    private sealed class Pool
    {
        private readonly Template<VfxObject> _template;
        private readonly Queue<VfxObject> _idleObjects = new();
        /// <summary>
        /// One delegate shared by all effects of this pool, instead of a new one for each.
        /// </summary>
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
            // Until this call, Dispose and OnStopped return at once, so an idle effect can't be
            // queued a second time.
            effect.OnSpawned();
            return effect;
        }

        public void Prepare(int count)
        {
            // Counts queue entries, not effects in use: with 2 queued and a count of 5, three are
            // built; with 5 or more queued, none.
            while (_idleObjects.Count < count)
            {
                var effect = AllocNew();
                effect.Object.Active = false;
                _idleObjects.Enqueue(effect);
            }
        }

        private VfxObject? FindIdle()
        {
            // Effects can be destroyed while they wait. Their entries are dropped here until one
            // exists or the queue is empty.
            while (_idleObjects.TryDequeue(out var idle))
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
            // An attached effect must leave its parent, or it would be destroyed with it while
            // idle.
            effect.Object.SetParent(null, keepWorldPlace: true);
            effect.Object.Active = false;
            _idleObjects.Enqueue(effect);
        }
    }
}
