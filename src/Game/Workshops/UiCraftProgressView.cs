using Game.Ui;

namespace Game.Workshops;

/// <summary>Shows the progress of a kitchen, or the button for its recipes.</summary>
public sealed class UiCraftProgressView : UiView
{
    private PartSwitch? _timerSwitch;
    private PartSwitch? _buttonSwitch;

    public Button ButtonCraft { get; set; } = null!;

    public AttentionState AttentionState { get; set; } = null!;

    public UiTimeUpdate UiTimeUpdate { get; set; } = null!;

    /// <summary>Icon of the current dish, beside the remaining time.</summary>
    public Image IconCurrency { get; set; } = null!;

    /// <summary>Icon of the finished dish.</summary>
    public Image IconDone { get; set; } = null!;

    public void ShowTimerWithAnimation(bool isVisible)
    {
        _timerSwitch ??= new PartSwitch(UiTimeUpdate.Object);
        _timerSwitch.Set(isVisible);
    }

    public void ShowButtonCraftWithAnimation(bool isVisible)
    {
        _buttonSwitch ??= new PartSwitch(ButtonCraft.Object);
        _buttonSwitch.Set(isVisible);
    }
}
