/*
 * Stores an offer's category as text, null until it is assigned.
 */
using Engine.Entities;

namespace Game.Ecs.Offers.Components;

public sealed class CategoryComponent : IComponent
{
    public string Value = null!;

    public override string ToString() => $"Category: {Value}";
}
