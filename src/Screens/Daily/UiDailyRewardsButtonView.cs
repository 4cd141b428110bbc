using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

public sealed class UiDailyRewardsButtonView : UiView
{
    public Button Button { get; set; } = null!;

    /// <summary>Hidden until the icon of the new feature has reached the button.</summary>
    public SceneObject Visual { get; set; } = null!;

    public AttentionState AttentionState { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public void PlayShowAnimationButton() => ZindleAnimator.Play("show");
}
