using Game.Entities;
using Game.Goods;
using Game.World;

namespace Game.Rewards;

/// <summary>A chest that turns up on the map and opens for a reward.</summary>
public class OcRwChest : ObjectComponent, IClickable
{
    /// <summary>What has to be open for the chest to turn up.</summary>
    public EFeatureUnlockType FeatureType { get; init; }

    public RwChestPlacementView? PlacementView { get; init; }

    public TriggerZone? ActivateTriggerZone { get; init; }

    public static Vector3 LootSpawnOffset => Vector3.UnitY;

    /// <summary>Where it may turn up.</summary>
    public IReadOnlyList<Transform> SpawnPoints { get; init; } = [];

    /// <summary>The name under which the saved game knows it.</summary>
    public string Guid { get; private set; } = "";

    public CurrencyAmount? Reward { get; set; }

    /// <summary>Until it turns up again.</summary>
    public Tween? CooldownTween { get; set; }

    /// <summary>It is there and can be opened.</summary>
    public bool IsActive { get; set; }

    SceneComponent? IClickable.Look => IsActive ? PlacementView?.Object.GetInChildren<MeshRenderer>() : null;

    (float Height, float Radius) IClickable.Reach => (1.6f, 1.2f);

    TriggerZone? IClickable.Mark => ActivateTriggerZone;

    public override void Init()
    {
        Guid = Get<MapGuid>()?.Guid ?? "";
        Entity.AddRwChest(this);
    }

    /// <summary>A little beside the chest, so that pieces don't lie in each other.</summary>
    public Vector3 GetLootPosition(Vector3 position) => position + LootSpawnOffset + new Vector3(Spread(), 0, Spread());

    private float Spread() => Loop.Random.NextSingle() * 0.3f;
}
