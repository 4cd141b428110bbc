using Zindle.Animator;

namespace Game.Ui;

public static class PressAnimation
{
    /// <summary>
    /// Plays an animation of a button, and then calls <paramref name="complete"/>, even while the game is paused. If the
    /// button has no animator or is inactive, calls it at once.
    /// </summary>
    public static void PlayPress(this Button button, string clip, Action complete)
    {
        if (button.Get<ZindleAnimator>() is not { } animator || !button.Object.IsActiveInHierarchy)
        {
            complete();
            return;
        }

        animator.PlayFor(clip, () =>
        {
            button.Get<UiHelper>()?.DeactivateAndActivate();
            complete();
        });
    }

    /// <summary>
    /// Plays a clip, and calls <paramref name="complete"/> after its duration. This uses a timer, since the clip may be
    /// interrupted, or may not run because a parent is inactive.
    /// </summary>
    public static TimedCall PlayFor(this ZindleAnimator animator, string clip, Action? complete)
    {
        animator.PlayEvent(clip);
        return animator.Loop.Timers.AfterUnscaled(animator.GetClipDuration(clip), () => complete?.Invoke()).EndWith(animator);
    }
}
