using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>Base class of the cells in a list of rewards. Their content can appear with a delay.</summary>
public abstract class SlotView : UiView
{
    public SceneObject Content { get; set; } = null!;

    /// <summary>Text below the cell. It is empty where the icon is sufficient.</summary>
    public Text Caption { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public void ShowItem(bool isVisible) => Content.Active = isVisible;

    public void PlayFxShow() => ZindleAnimator.PlayEvent("show");

    /// <summary>Shows the content after a delay, in seconds. The cell is empty until then.</summary>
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
