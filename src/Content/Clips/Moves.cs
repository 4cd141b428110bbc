using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Clips;

/// <summary>Animations of signs, goods and other simple objects: they swell, fade, swing and rotate.</summary>
internal static class Moves
{
    /// <summary>An animation that loops all the time.</summary>
    /// <param name="seconds">Duration of one loop.</param>
    public static ZindleAnimatorClips Always(float seconds, params List<IZindleAnimationNode?> nodes) =>
        new("always") { { "always", new() { Duration = seconds, Loop = true, Nodes = nodes } } };

    /// <summary>Rotates like the sails of a windmill.</summary>
    /// <param name="seconds">Duration of one revolution.</param>
    public static ZindleAnimator Turn(float seconds) =>
        new() { Clips = Always(seconds, new RotationXYZNode { RelativeCoords = true, RangeZ = (0, 360) }) };

    /// <param name="alpha">Opacity of the fade group on the same object.</param>
    public static ZindleAnimationClip Size(float seconds, Curve size, Curve? alpha = null)
    {
        var clip = new ZindleAnimationClip { Duration = seconds, Nodes = { new ScaleXYZNode { CurveOverall = size } } };
        if (alpha is not null)
            clip.Nodes.Add(new UiAlphaCurveNode { Curve = alpha });
        return clip;
    }

    /// <summary>Swings from one value to the other and back, like a pendulum.</summary>
    /// <param name="phase">Starting point as a fraction of the loop, so that neighbours don't move in sync.</param>
    public static Curve Swing(float from, float to, float phase = 0)
    {
        const int steps = 24;
        var curve = new Curve();
        for (var i = 0; i <= steps; i++)
        {
            var time = (float)i / steps;
            var progress = (1 - MathF.Cos(MathF.Tau * (time + phase))) / 2;
            curve.Add(time, from + (to - from) * progress, Ease.Linear);
        }

        return curve;
    }
}
