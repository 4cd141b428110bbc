using Game.Ui;

namespace Game.Trade;

/// <summary>How far a sale has come.</summary>
public sealed class UiTradeProgressView : UiView
{
    public Image ImageProgress { get; set; } = null!;
}
