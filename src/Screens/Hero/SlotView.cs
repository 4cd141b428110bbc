using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>A place in a list of gains. What lies in it can appear later.</summary>
public abstract class SlotView : UiView
{
    public SceneObject Content { get; set; } = null!;

    /// <summary>Below it; empty where everybody knows what it is.</summary>
    public Text Caption { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public void ShowItem(bool value) => Content.Active = value;

    public void PlayFxShow() => ZindleAnimator.PlayEvent("show");

    /// <summary>Until then its place is empty.</summary>
    public TimedCall Reveal(double delay)
    {
        ShowItem(false);
        return Loop.Timers.AfterUnscaled(delay, () =>
        {
            ShowItem(true);
            PlayFxShow();
        }).EndWith(this);
    }

    public override void ResetItemState() => ShowItem(true);
}
