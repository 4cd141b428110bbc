using Zindle.Animator;

namespace Game.Rewards;

/// <summary>The model of a chest on the map.</summary>
public sealed class RwChestPlacementView : SceneComponent
{
    public const string TriggerHide = "objectHide";

    private const string AnimationClipNameHide = "Respawn";

    public ZindleAnimator? DoAnimator { get; init; }

    public StateAnimator? Animator { get; init; }

    /// <summary>
    /// Shows the opening of the chest with objects of its own, while this one disappears at once. If null, an opened chest is
    /// hidden like any other.
    /// </summary>
    public Action? OnOpened { get; init; }

    public void Hide(bool isOpened)
    {
        if (isOpened && OnOpened is not null)
        {
            OnOpened();
            Object.Active = false;
            return;
        }

        var seconds = StartHiding();
        if (seconds > 0)
            Loop.Timers.After(seconds, () => Object.Active = false).EndWith(this);
        else
            Object.Active = false;
    }

    private float StartHiding()
    {
        if (DoAnimator is { } doAnimator)
        {
            if (!doAnimator.Object.IsActiveInHierarchy)
                return 0;

            doAnimator.Play(TriggerHide);
            return doAnimator.GetClipDuration(TriggerHide);
        }

        Animator?.SetTrigger(TriggerHide);
        return Animator?.GetAnimationDuration(AnimationClipNameHide) ?? 0;
    }
}
