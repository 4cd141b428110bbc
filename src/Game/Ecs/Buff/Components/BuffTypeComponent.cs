/*
 * Stores on an entity which EBuffType its buff has.
 */
using Engine.Entities;
using Game.Models.Buffs;

namespace Game.Ecs.Buff.Components;

public sealed class BuffTypeComponent : IComponent
{
    public EBuffType Value;

    public override string ToString() => $"BuffType: {Value}";
}
