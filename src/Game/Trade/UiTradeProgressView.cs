using Game.Ui;

namespace Game.Trade;

/// <summary>Shows the progress of a sale.</summary>
public sealed class UiTradeProgressView : UiView
{
    public Image ImageProgress { get; set; } = null!;
}
