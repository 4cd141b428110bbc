namespace Game.Effects;

/// <summary>Base class of reactions to an event of the level, such as the fall of a gate.</summary>
public abstract class AEventBehaviour : SceneComponent
{
    public abstract void Invoke();
}

/// <summary>Plays an animation.</summary>
public sealed class PlayAnimationBehavior : AEventBehaviour
{
    public required StateAnimator Animator { get; init; }

    public required string TriggerName { get; init; }

    public override void Invoke() => Animator.SetTrigger(TriggerName);
}

/// <summary>Plays an animation, and destroys the object afterwards.</summary>
public sealed class DestroyAfterAnimationBehavior : AEventBehaviour
{
    public required StateAnimator Animator { get; init; }

    public required string TriggerName { get; init; }

    public override void Invoke()
    {
        Animator.SetTrigger(TriggerName);
        Loop.Timers.AfterUnscaled(Animator.LengthOf(TriggerName) ?? 0, Object.Destroy).EndWith(this);
    }
}
