namespace Zindle.Animator.Nodes;

/// <summary>
/// A value for each axis, from a range or a curve. What is set for all axes goes before what is set for one; an axis
/// for which nothing is set stays as it is.
/// </summary>
public abstract class XYNode : Node
{
    public Range? RangeOverall { get; init; }

    public Range? RangeX { get; init; }

    public Range? RangeY { get; init; }

    public Curve? CurveOverall { get; init; }

    public Curve? CurveX { get; init; }

    public Curve? CurveY { get; init; }

    protected Vector2Map At(float time) => new(At(time, RangeX, CurveX), At(time, RangeY, CurveY));

    protected float? At(float time, Range? range, Curve? curve) =>
        RangeOverall?.At(time) ?? CurveOverall?.At(time) ?? range?.At(time) ?? curve?.At(time);
}
