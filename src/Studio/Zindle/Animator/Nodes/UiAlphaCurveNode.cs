using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;

namespace Zindle.Animator.Nodes;

/// <summary>Fades a group or a single picture.</summary>
public sealed class UiAlphaCurveNode : Node
{
    public required Curve Curve { get; init; }

    public override void Update(float time, Transform root) => root.Object.Get<IHasAlpha>()?.Alpha = Curve.At(time);
}
