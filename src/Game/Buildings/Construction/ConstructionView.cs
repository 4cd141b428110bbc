using Zindle.Animator;

namespace Game.Buildings;

/// <summary>The scaffolding that stands in a building's place while it is built or upgraded.</summary>
public sealed class ConstructionView : SceneComponent
{
    /// <summary>Effect when the player claims the finished building.</summary>
    public Template? FxClaim { get; init; }

    /// <summary>Dust and sparks during construction.</summary>
    public SceneObject? FxInProcessRoot { get; init; }

    public ZindleAnimator? ZindleAnimator { get; init; }

    /// <summary>Pulses during construction.</summary>
    public ZindleAnimator? ZindleAnimatorPulse { get; init; }

    /// <summary>The animation that hides the scaffolding.</summary>
    public const string IdleTrigger = "idle";

    public const string BuildTrigger = "build";
}
