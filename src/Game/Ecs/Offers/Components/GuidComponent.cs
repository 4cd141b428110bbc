/*
 * Stores an offer's guid as text, null until it is assigned.
 */
using Engine.Entities;

namespace Game.Ecs.Offers.Components;

public sealed class GuidComponent : IComponent
{
    public string Value = null!;

    public override string ToString() => $"Guid: {Value}";
}
