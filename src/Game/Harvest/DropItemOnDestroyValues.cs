using Game.Tables;

namespace Game.Harvest;

/// <summary>The currencies that fall to the ground when the object is destroyed.</summary>
public sealed class DropItemOnDestroyValues
{
    public CurrencyAmount[] Currencies { get; init; } = [];

    /// <summary>Maximum number of items into which an amount is divided. With 0 it isn't divided.</summary>
    public int MaxInDrop { get; init; }

    public Vector3 SpawnOffset { get; init; }

    public float RandomRadius { get; init; } = 0.3f;
}
