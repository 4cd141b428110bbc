/*
 * Holds no data: having this component is what marks the entity.
 */
using Engine.Entities;

namespace Game.Ecs.Game.Common.Components.Flags;

/// <summary>Marks the hero.</summary>
public sealed class PlayerComponent : IComponent
{
    public override string ToString() => "IsPlayer";
}
