using Game.Ecs.Game.Features.DropItemOnDestroy;

namespace Game.ObjectComponents.Buildings;

/// <summary>Drops currency when the entity goes.</summary>
public sealed class OcDropCurrencyOnDestroy : ObjectComponent<DropItemOnDestroyComponent>;
