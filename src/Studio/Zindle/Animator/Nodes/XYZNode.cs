/*
 * Adds a Z axis to the base class; its At hides the two-axis one and returns three axes.
 */
namespace Zindle.Animator.Nodes;

/// <inheritdoc cref="XYNode"/>
public abstract class XYZNode : XYNode
{
    public Range? RangeZ { get; init; }

    public Curve? CurveZ { get; init; }

    protected new Vector3Map At(float time) =>
        new(At(time, RangeX, CurveX), At(time, RangeY, CurveY), At(time, RangeZ, CurveZ));
}
