using Zindle.Animator;

namespace Game.Buildings;

/// <summary>The scaffolding that stands in a building's place while it is built or upgraded.</summary>
public sealed class ConstructionView : SceneComponent
{
    /// <summary>Shown when the player takes over the finished building.</summary>
    public Template? FxClaim { get; init; }

    /// <summary>Dust and sparks while the work goes on.</summary>
    public SceneObject? FxInProcessRoot { get; init; }

    public ZindleAnimator? ZindleAnimator { get; init; }

    /// <summary>Pulses while the work goes on.</summary>
    public ZindleAnimator? ZindleAnimatorPulse { get; init; }

    /// <summary>The clip with which it makes way for the building.</summary>
    public const string IdleTrigger = "idle";

    public const string BuildTrigger = "build";
}
