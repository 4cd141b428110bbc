using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The number of people who work for the player.</summary>
public sealed class UiSettingsPopulationView : UiView
{
    public Text TextCount { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public void PlayAnimationPop() => ZindleAnimator.PlayEvent("pop");
}
