/*
 * Attaches GiveItemOnDestroyValues to an entity through the generic base, adding only a text form.
 */
using Game.EcsCore.Components.Impls;

namespace Game.Ecs.Game.Features.GiveItemOnDestroy;

public sealed class GiveItemOnDestroyComponent : EpComponent<GiveItemOnDestroyValues>
{
    public override string ToString() => "GiveItemOnDestroy";
}
