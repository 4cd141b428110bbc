using Engine.Tweens;
using Zindle.Animator.Nodes;

namespace Zindle.Animator;

/// <summary>A written clip, shared by all animators that play it.</summary>
public sealed class ZindleAnimationClip
{
    public bool Loop { get; init; }

    /// <summary>
    /// When another clip interrupts this one, it jumps to its end and calls back. Leave it off for "hide": a "show"
    /// that comes between would first switch the object off.
    /// </summary>
    public bool CompleteOnKill { get; init; }

    /// <summary>Seconds before the clip begins.</summary>
    public float Delay { get; init; }

    /// <summary>Seconds from beginning to end.</summary>
    public float Duration { get; init; }

    public Ease Ease { get; init; } = Ease.Linear;

    /// <summary>Keys of what the animator does, and when: from 0 to 1, before easing. Nothing happens at exactly 1.</summary>
    public Dictionary<string, float> Events { get; } = [];

    public List<Node> Nodes { get; init; } = [];

    /// <summary>The key of the clip that follows this one; empty for none.</summary>
    public string PlayOnComplete { get; init; } = "";
}
