/*
 * Marks a buff as applied by its presence; it holds no data.
 */
using Engine.Entities;

namespace Game.Ecs.Buff.Components.Flags;

public sealed class AppliedComponent : IComponent
{
    public override string ToString() => "IsApplied";
}
