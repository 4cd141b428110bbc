/*
 * Gives an entity the currencies that DropItemOnDestroySystem drops.
 */
using Game.Entities;

namespace Game.Harvest;

public sealed class DropItemOnDestroyComponent : EpComponent<DropItemOnDestroyValues>
{
    public override string ToString() => "DropCurrencyOnDestroyComponent";
}
