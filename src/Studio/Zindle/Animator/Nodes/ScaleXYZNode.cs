using System.Numerics;
using Engine.Animation;
using Engine.Scenes;

namespace Zindle.Animator.Nodes;

/// <summary>Sets the local scale; an axis for which nothing is set stays as it is.</summary>
public sealed class ScaleXYZNode : Node
{
    /// <summary>For all axes.</summary>
    public Curve? CurveOverall { get; init; }

    public Curve? CurveY { get; init; }

    public override void Update(float time, Transform root)
    {
        if (CurveOverall is not null)
            root.LocalScale = new Vector3(CurveOverall.At(time));
        if (CurveY is not null)
            root.LocalScale = root.LocalScale with { Y = CurveY.At(time) };
    }
}
