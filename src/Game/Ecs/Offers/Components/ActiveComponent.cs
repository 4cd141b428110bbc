using Engine.Entities;

namespace Game.Ecs.Offers.Components;

/// <summary>The offer can be had now.</summary>
public sealed class ActiveComponent : IComponent
{
    public override string ToString() => "IsActive";
}
