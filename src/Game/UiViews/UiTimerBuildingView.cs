using Engine.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>How long a building still takes, with the buttons to hurry it and to take it over.</summary>
public sealed class UiTimerBuildingView : UiTimerView
{
    public Button ButtonSpeedup { get; set; } = null!;

    public Button ButtonClaim { get; set; } = null!;

    /// <param name="complete">Called when the button has been seen to give way.</param>
    public void ShowAnimationButtonClaim(Action complete) => ButtonClaim.PlayPress("buttonPress", complete);

    public void ShowAnimationButtonSpeedupHide()
    {
        if (!ButtonSpeedup.Object.Active)
            return;
        if (ButtonSpeedup.Get<ZindleAnimator>() is { } animator && ButtonSpeedup.Object.IsActiveInHierarchy)
            animator.Play("hide", () => ButtonSpeedup.Object.Active = false);
        else
            ButtonSpeedup.Object.Active = false;
    }
}
