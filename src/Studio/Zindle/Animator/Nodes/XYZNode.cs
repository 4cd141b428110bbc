namespace Zindle.Animator.Nodes;

/// <summary>
/// A value for each axis, from a range or a curve. What is set for all axes goes before what is set for one; an axis
/// for which nothing is set stays as it is.
/// </summary>
public abstract class XYZNode : Node
{
    public Range? RangeOverall { get; init; }

    public Range? RangeX { get; init; }

    public Range? RangeY { get; init; }

    public Range? RangeZ { get; init; }

    public Curve? CurveOverall { get; init; }

    public Curve? CurveX { get; init; }

    public Curve? CurveY { get; init; }

    public Curve? CurveZ { get; init; }

    protected Vector3Map At(float time) => (RangeOverall?.At(time) ?? CurveOverall?.At(time)) is { } overall
        ? new Vector3Map(overall, overall, overall)
        : new Vector3Map(RangeX?.At(time) ?? CurveX?.At(time), RangeY?.At(time) ?? CurveY?.At(time),
            RangeZ?.At(time) ?? CurveZ?.At(time));
}
