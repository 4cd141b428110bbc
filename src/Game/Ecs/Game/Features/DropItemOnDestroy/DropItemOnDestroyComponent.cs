/*
 * Attaches DropItemOnDestroyValues to an entity; in text it appears as
 * DropCurrencyOnDestroyComponent.
 */
using Game.EcsCore.Components.Impls;

namespace Game.Ecs.Game.Features.DropItemOnDestroy;

public sealed class DropItemOnDestroyComponent : EpComponent<DropItemOnDestroyValues>
{
    public override string ToString() => "DropCurrencyOnDestroyComponent";
}
