namespace Zindle.Animator;

/// <summary>Two numbers, written <c>(from, to)</c>.</summary>
public readonly record struct Range(float From, float To)
{
    public static implicit operator Range((float From, float To) pair) => new(pair.From, pair.To);

    public float GetDelta() => To - From;

    /// <summary>Not held between the two.</summary>
    public float At(float share) => From + GetDelta() * share;

    public override string ToString() => FormattableString.Invariant($"from: {From}, to: {To}");
}
