/*
 * Links an entity to its VfxContainerView, which is null until it is assigned.
 */
using Engine.Entities;
using Game.Services.Vfx.Impls;

namespace Game.Ecs.Game.Components;

public sealed class VfxContainerComponent : IComponent
{
    public VfxContainerView Value = null!;

    public override string ToString() => $"VfxContainer: {Value}";
}
