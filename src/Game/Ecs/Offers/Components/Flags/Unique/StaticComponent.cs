using Engine.Entities;

namespace Game.Ecs.Offers.Components.Flags.Unique;

/// <summary>Marks the entity that carries the listeners to all offers.</summary>
public sealed class StaticComponent : IComponent
{
    public override string ToString() => "IsStatic";
}
