/*
 * Attaches DestroyWhenPlayerStayTimeValues to an entity through the generic base, adding only a
 * text form.
 */
using Game.EcsCore.Components.Impls;

namespace Game.Ecs.Game.Features.DestroyWhenPlayerStayTime;

public sealed class DestroyWhenPlayerStayTimeComponent : EpComponent<DestroyWhenPlayerStayTimeValues>
{
    public override string ToString() => "DestroyWhenPlayerStayTime";
}
