using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Clips;

/// <summary>What signs, goods and other things do that have no body: they swell, fade, rock and turn.</summary>
internal static class Moves
{
    /// <summary>Over and over, for as long as the thing is seen.</summary>
    /// <param name="seconds">Of one round.</param>
    public static ZindleAnimatorClips Always(float seconds, params List<IZindleAnimationNode?> nodes) =>
        new("always") { { "always", new() { Duration = seconds, Loop = true, Nodes = nodes } } };

    /// <summary>As the sails of a mill do.</summary>
    /// <param name="seconds">Of one turn.</param>
    public static ZindleAnimator Turn(float seconds) =>
        new() { Clips = Always(seconds, new RotationXYZNode { RelativeCoords = true, RangeZ = (0, 360) }) };

    /// <param name="alpha">Of the fade group beside the animator.</param>
    public static ZindleAnimationClip Size(float seconds, Curve size, Curve? alpha = null)
    {
        var clip = new ZindleAnimationClip { Duration = seconds, Nodes = { new ScaleXYZNode { CurveOverall = size } } };
        if (alpha is not null)
            clip.Nodes.Add(new UiAlphaCurveNode { Curve = alpha });
        return clip;
    }

    /// <summary>From one value to the other and back, as a pendulum goes.</summary>
    /// <param name="beginning">In rounds: neighbours don't move alike.</param>
    public static Curve Swing(float from, float to, float beginning = 0)
    {
        const int steps = 24;
        var curve = new Curve();
        for (var i = 0; i <= steps; i++)
        {
            var share = (1 - MathF.Cos(MathF.Tau * ((float)i / steps + beginning))) / 2;
            curve.Add((float)i / steps, from + (to - from) * share, Ease.Linear);
        }

        return curve;
    }
}
