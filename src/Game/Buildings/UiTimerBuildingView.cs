using Game.Ui;

namespace Game.Buildings;

/// <summary>Shows the remaining construction time, with buttons to speed it up and to claim the building.</summary>
public sealed class UiTimerBuildingView : UiTimerView
{
    private PartSwitch? _speedupSwitch;

    public Button ButtonSpeedup { get; set; } = null!;

    public Button ButtonClaim { get; set; } = null!;

    /// <param name="complete">Called at the end of the animation.</param>
    public void ShowAnimationButtonClaim(Action complete) => ButtonClaim.PlayPress("buttonPress", complete);

    /// <summary>Shows or hides the button. This may be called again while it is still being animated.</summary>
    public void ShowSpeedup(bool isVisible)
    {
        _speedupSwitch ??= new PartSwitch(ButtonSpeedup.Object);
        _speedupSwitch.Set(isVisible);
    }
}
