/*
 * Computes Value on each read; Add isn't multiplied: Base 10, Mul 2 and Add 3 give 23.
 */
using Engine.Entities;

namespace Game.Ecs.Attribute.Components;

/// <summary>A number that buffs change.</summary>
public abstract class AAttributeComponent : IComponent
{
    public float Base;
    public float Add;
    public float Mul = 1;

    public float Value => Base * Mul + Add;
}
