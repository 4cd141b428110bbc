namespace Zindle.Animator;

/// <summary>
/// The clips of an animator by key:
/// <code>
/// new ZindleAnimatorClips
/// {
///     { "show", new() { Duration = 0.3f, Nodes = { new ScaleXYZNode { CurveOverall = Curve.Line(0, 1) } } } },
///     { "hide", new() { Duration = 0.2f, Nodes = { new UiAlphaCurveNode { Curve = Curve.Line(1, 0) } } } },
/// }
/// </code>
/// </summary>
/// <param name="animationKey">The clip that plays whenever the animator is switched on; empty for none.</param>
public sealed class ZindleAnimatorClips(string animationKey = "") : Dictionary<string, ZindleAnimationClip>
{
    public string AnimationKey { get; } = animationKey;
}
