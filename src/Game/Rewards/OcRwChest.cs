using Game.Entities;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.Rewards;

/// <summary>A chest with a reward that appears on the map for a while.</summary>
public class OcRwChest : ObjectComponent, IClickable
{
    /// <summary>Maximum random offset of the loot along each horizontal axis, in world units.</summary>
    private const float MaxLootOffset = 0.3f;

    /// <summary>The feature that must be unlocked for the chest to appear.</summary>
    public EFeatureUnlockType FeatureType { get; init; }

    public RwChestPlacementView? PlacementView { get; init; }

    public TriggerZone? ActivateTriggerZone { get; init; }

    public static Vector3 LootSpawnOffset => Vector3.UnitY;

    /// <summary>Positions at which the chest can appear.</summary>
    public IReadOnlyList<Transform> SpawnPoints { get; init; } = [];

    /// <summary>Id of the chest in the saved game.</summary>
    public string Guid { get; private set; } = "";

    public CurrencyAmount? Reward { get; set; }

    /// <summary>Timer until the chest disappears or appears again.</summary>
    public Tween? CooldownTween { get; set; }

    /// <summary>Whether the chest is on the map and can be opened.</summary>
    public bool IsActive { get; set; }

    SceneComponent? IClickable.VisiblePart => IsActive ? PlacementView?.Object.GetInChildren<MeshRenderer>() : null;

    (float Height, float Radius) IClickable.ClickArea => (1.6f, 1.2f);

    TriggerZone? IClickable.Zone => ActivateTriggerZone;

    public override void Init()
    {
        Guid = Get<MapGuid>()?.Guid ?? "";
        Entity.AddRwChest(this);
    }

    /// <summary>Returns a random position near the chest, so that items don't overlap.</summary>
    public Vector3 GetLootPosition(Vector3 position) =>
        position + LootSpawnOffset + new Vector3(GetRandomOffset(), 0, GetRandomOffset());

    private float GetRandomOffset() => Loop.Random.NextSingle() * MaxLootOffset;
}
