using Game.Ui;

namespace Game.Buildings;

/// <summary>How long a building still takes, with the buttons to hurry it and to take it over.</summary>
public sealed class UiTimerBuildingView : UiTimerView
{
    private PartSwitch? _speedup;

    public Button ButtonSpeedup { get; set; } = null!;

    public Button ButtonClaim { get; set; } = null!;

    /// <param name="complete">Called when the button has been seen to give way.</param>
    public void ShowAnimationButtonClaim(Action complete) => ButtonClaim.PlayPress("buttonPress", complete);

    /// <summary>The hero may come back while it is still leaving.</summary>
    public void ShowSpeedup(bool value) => (_speedup ??= new PartSwitch(ButtonSpeedup.Object)).Set(value);
}
