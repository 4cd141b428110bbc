namespace Game.Buffs;

/// <summary>A number that running effects change: each adds its share and takes it back at its end.</summary>
public abstract class AAttributeComponent : IComponent
{
    public float Base;
    public float Add;
    public float Mul = 1;

    public float Final => Base * Mul + Add;

    public override string ToString() =>
        FormattableString.Invariant($"{GetType().Name.Replace("Component", "")}: {Final}");
}
