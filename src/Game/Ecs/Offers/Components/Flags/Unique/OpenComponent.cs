using Engine.Entities;

namespace Game.Ecs.Offers.Components.Flags.Unique;

/// <summary>The popup of the offer is open.</summary>
public sealed class OpenComponent : IComponent
{
    public override string ToString() => "IsOpen";
}
