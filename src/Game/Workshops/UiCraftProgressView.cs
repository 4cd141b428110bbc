using Game.Ui;

namespace Game.Workshops;

/// <summary>Shows the progress of a kitchen, or the button for its recipes.</summary>
public sealed class UiCraftProgressView : UiView
{
    private PartSwitch? _timer;
    private PartSwitch? _craft;

    public Button ButtonCraft { get; set; } = null!;

    public AttentionState AttentionState { get; set; } = null!;

    public UiTimeUpdate UiTimeUpdate { get; set; } = null!;

    /// <summary>Icon of the current dish, beside the remaining time.</summary>
    public Image IconCurrency { get; set; } = null!;

    /// <summary>Icon of the finished dish.</summary>
    public Image IconDone { get; set; } = null!;

    public void ShowTimerWithAnimation(bool value) => (_timer ??= new PartSwitch(UiTimeUpdate.Object)).Set(value);

    public void ShowButtonCraftWithAnimation(bool value) => (_craft ??= new PartSwitch(ButtonCraft.Object)).Set(value);
}
