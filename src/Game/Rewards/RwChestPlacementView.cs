using Zindle.Animator;

namespace Game.Rewards;

/// <summary>The chest as it stands on the map.</summary>
public sealed class RwChestPlacementView : SceneComponent
{
    public ZindleAnimator? DoAnimator { get; init; }

    public StateAnimator? Animator { get; init; }

    public const string TriggerHide = "objectHide";

    private const string AnimationClipNameHide = "Respawn";

    /// <summary>Shows how it opens, in its stead.</summary>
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
        if (DoAnimator is { } clips)
        {
            if (!clips.Object.IsActiveInHierarchy)
                return 0;
            clips.Play(TriggerHide);
            return clips.GetClipDuration(TriggerHide);
        }

        Animator?.SetTrigger(TriggerHide);
        return Animator?.ClipLength(AnimationClipNameHide) ?? 0;
    }
}
