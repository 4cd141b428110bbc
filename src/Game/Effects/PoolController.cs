using Game.App;
using Game.Goods;
using Game.Tables;

namespace Game.Effects;

/// <summary>
/// Creates the short-lived objects of a level. Effects and loot are reused from pools, other copies are destroyed after some
/// time.
/// </summary>
public sealed class PoolController(
    GameData gameData,
    ISceneController sceneController,
    ILootAnimationFactory lootAnimationFactory,
    Scene scene,
    GameLoop loop) : IInitialize, IDisposable
{
    /// <summary>Size of pools for effects without an entry in <see cref="GameSettings.PoolItems"/>.</summary>
    private const int DefaultCount = 5;

    private readonly Dictionary<string, ScenePool> _poolSceneObjects = [];
    private readonly Dictionary<string, ScenePool> _poolLootAnimations = [];
    private bool _isClosed;

    public float VfxDefaultLifeTime => gameData.vfxDefaultLifeTime;

    public void Initialize()
    {
        foreach (var (template, count) in gameData.PoolItems)
            _poolSceneObjects.TryAdd(template.Name, CreatePool(template, count));

        // Islands have little loot, so pools would only extend the loading time there.
        if (sceneController.IsTravelLevel)
            return;

        foreach (var currency in gameData.CurrencyData.Values.Where(static currency => currency.PoolCount > 0))
        {
            var pool = new ScenePool(currency.Id, maxCount: 2 * currency.PoolCount, () => CreateLoot(currency));
            _poolLootAnimations.Add(currency.Id, pool);
            pool.Fill(currency.PoolCreateAtStartCount);
        }
    }

    public void Dispose()
    {
        _isClosed = true;
        _poolLootAnimations.Clear();
    }

    public LootAnimation SpawnLootAnimation(CurrencyData currency)
    {
        if (!_poolLootAnimations.TryGetValue(currency.Id, out var pool))
            return lootAnimationFactory.Create(currency);

        var item = pool.Take();
        var loot = item.Get<LootAnimation>()!;
        loot.Init();
        item.Active = true;
        return loot;
    }

    public void ReleaseLootAnimation(LootAnimation? loot)
    {
        if (!loot.Exists())
            return;

        if (!_poolLootAnimations.TryGetValue(loot.PoolCurrencyDataId, out var pool))
        {
            loot.Object.Destroy();
            return;
        }

        loot.Transform.LocalScale = Vector3.One;
        loot.ClearLayer();
        pool.Return(loot.Object);
    }

    /// <summary>Returns an effect from a pool, to which it goes back after its lifetime in seconds.</summary>
    public SceneObject? SpawnSceneObject(Template? template, Transform? root, float lifeTime)
    {
        if (template is null)
            return null;

        if (!_poolSceneObjects.TryGetValue(template.Name, out var pool))
        {
            pool = CreatePool(template, DefaultCount);
            _poolSceneObjects.Add(template.Name, pool);
        }

        var item = pool.Take();
        item.SetParent(root?.Object, keepWorldPlace: false);
        if (root is not null)
            item.Transform.Position = root.Position;
        item.Active = true;

        loop.Timers.After(lifeTime, () =>
        {
            if (!_isClosed)
                pool.Return(item);
        });
        return item;
    }

    public bool HasItemInPool(Template template) => _poolSceneObjects.ContainsKey(template.Name);

    /// <param name="root">Parent of the copy, or null for the root of the level.</param>
    public SceneObject? Spawn(Template? template, Transform? root = null)
    {
        if (template is null)
            return null;

        return root is null ? scene.Add(template.Build()) : template.Build(root.Object);
    }

    /// <summary>Creates a copy that is destroyed after its lifetime in seconds.</summary>
    public SceneObject? Spawn(Template? template, Transform? root, float lifeTime)
    {
        var copy = Spawn(template, root);
        copy?.DestroyAfter(lifeTime);
        return copy;
    }

    /// <summary>
    /// Creates a copy at the root of the level, which is destroyed after its lifetime in seconds. Despite its name, this
    /// method doesn't use a pool.
    /// </summary>
    public SceneObject? SpawnPool(Template? template, float lifeTime) => Spawn(template, root: null, lifeTime);

    /// <summary>Creates a copy of the template with this name, or else of the default.</summary>
    public SceneObject? GetOrCreateByNameFromArray(string name, Transform? parent, IEnumerable<Template> sources,
        Template? defaultItem = null) =>
        Spawn(sources.FirstOrDefault(source => source.Name == name) ?? defaultItem, parent);

    public static void DestroyCharacter(SceneComponent character)
    {
        ClearPoolObjects(character.Transform);
        character.Object.Destroy();
    }

    /// <summary>Detaches pooled effects from an object that is about to be destroyed.</summary>
    public static void ClearPoolObjects(Transform root)
    {
        foreach (var effect in root.Object.GetAllInChildren<FxItem>())
        {
            if (effect.Object != root.Object)
                effect.Object.SetParent(null, keepWorldPlace: true);
        }
    }

    private ScenePool CreatePool(Template template, int count)
    {
        var pool = new ScenePool(template.Name, count, () =>
        {
            var effect = template.Build();
            if (effect.Get<FxItem>() is null)
                effect.Add(new FxItem());

            // The effect is inactive from the start, so that it is neither visible nor audible while it is created.
            effect.Active = false;
            return scene.Add(effect);
        });
        pool.Fill(count);
        return pool;
    }

    private SceneObject CreateLoot(CurrencyData currency)
    {
        var loot = lootAnimationFactory.Create(currency);
        loot.SetPoolCurrencyDataId(currency.Id);
        return loot.Object;
    }
}
