using Game.Ui;

namespace Game.UiViews;

/// <summary>The energy for battles, and the time until more is restored.</summary>
public sealed class UiResourceEnergyItemView : UiView
{
    public Image ImageIcon { get; set; } = null!;

    public Text TextAmount { get; set; } = null!;

    public Text TextCaptionTimerReset { get; set; } = null!;
}
