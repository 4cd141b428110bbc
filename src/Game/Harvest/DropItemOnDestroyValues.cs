using Game.Goods;

namespace Game.Harvest;

/// <summary>What falls to the ground when the object goes.</summary>
public sealed class DropItemOnDestroyValues
{
    public CurrencyAmount[] Currencies { get; init; } = [];

    /// <summary>The most pieces that an amount is split into; 0 leaves it whole.</summary>
    public int MaxInDrop { get; init; }

    public Vector3 SpawnOffset { get; init; }

    public float RandomRadius { get; init; } = 0.3f;
}
