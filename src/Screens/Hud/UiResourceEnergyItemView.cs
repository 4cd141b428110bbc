using Game.Ui;

namespace Game.UiViews;

/// <summary>The strength for battles, and when the next of it is back.</summary>
public sealed class UiResourceEnergyItemView : UiView
{
    public Image ImageIcon { get; set; } = null!;

    public Text TextAmount { get; set; } = null!;

    public Text TextCaptionTimerReset { get; set; } = null!;
}
