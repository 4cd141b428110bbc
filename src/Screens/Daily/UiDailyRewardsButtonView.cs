using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

public sealed class UiDailyRewardsButtonView : UiView
{
    public Button Button { get; set; } = null!;

    /// <summary>Hidden until a new feature has flown into its place.</summary>
    public SceneObject Visual { get; set; } = null!;

    public AttentionState AttentionState { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public void PlayShowAnimationButton() => ZindleAnimator.Play("show");
}
