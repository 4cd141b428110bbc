namespace Zindle.Animator.Nodes;

/// <inheritdoc cref="XYZNode"/>
public abstract class XYNode : Node
{
    public Range? RangeOverall { get; init; }

    public Range? RangeX { get; init; }

    public Range? RangeY { get; init; }

    public Curve? CurveOverall { get; init; }

    public Curve? CurveX { get; init; }

    public Curve? CurveY { get; init; }

    protected Vector2Map At(float time) => (RangeOverall?.At(time) ?? CurveOverall?.At(time)) is { } overall
        ? new Vector2Map(overall, overall)
        : new Vector2Map(RangeX?.At(time) ?? CurveX?.At(time), RangeY?.At(time) ?? CurveY?.At(time));
}
