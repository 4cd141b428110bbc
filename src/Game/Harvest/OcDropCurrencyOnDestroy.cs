using Game.Entities;

namespace Game.Harvest;

/// <summary>Drops currency when the entity goes.</summary>
public sealed class OcDropCurrencyOnDestroy : ObjectComponent<DropItemOnDestroyComponent>;
