namespace Game.Buffs;

/// <summary>A value that buffs can modify. Each buff adds its bonus at the start and subtracts it at the end.</summary>
public abstract class AAttributeComponent : IComponent
{
    public float Base;
    public float Add;
    public float Mul = 1;

    public float Final => Base * Mul + Add;

    public override string ToString() =>
        FormattableString.Invariant($"{GetType().Name.Replace("Component", "")}: {Final}");
}
