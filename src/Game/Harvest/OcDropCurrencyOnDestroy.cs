using Game.Entities;

namespace Game.Harvest;

/// <summary>Drops currency when the entity is destroyed.</summary>
public sealed class OcDropCurrencyOnDestroy : ObjectComponent<DropItemOnDestroyComponent>;
