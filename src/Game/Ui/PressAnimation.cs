using Zindle.Animator;

namespace Game.Ui;

public static class PressAnimation
{
    /// <summary>
    /// Goes on when the button has been seen to give way, also while the game is held. One without an animator of its own
    /// makes nobody wait.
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
    /// Goes on by the clock: nothing may hang on a clip that is broken off, or that nobody sees because a parent is switched off.
    /// </summary>
    public static TimedCall PlayFor(this ZindleAnimator animator, string clip, Action? complete)
    {
        animator.PlayEvent(clip);
        return animator.Loop.Timers.AfterUnscaled(animator.GetClipDuration(clip), () => complete?.Invoke()).EndWith(animator);
    }
}
