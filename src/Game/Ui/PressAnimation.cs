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

        animator.Play(clip);
        button.Loop.Timers.AfterUnscaled(animator.GetClipDuration(clip), () =>
        {
            button.Get<UiHelper>()?.DeactivateAndActivate();
            complete();
        }).EndWith(button);
    }
}
