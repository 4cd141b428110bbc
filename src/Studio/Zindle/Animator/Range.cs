namespace Zindle.Animator;

/// <summary>A range of numbers, written <c>(from, to)</c>.</summary>
public readonly record struct Range(float From, float To)
{
    public static implicit operator Range((float From, float To) pair) => new(pair.From, pair.To);

    public float GetDelta() => To - From;

    /// <summary>Interpolates without clamping.</summary>
    public float At(float fraction) => From + GetDelta() * fraction;

    public override string ToString() => FormattableString.Invariant($"from: {From}, to: {To}");
}
