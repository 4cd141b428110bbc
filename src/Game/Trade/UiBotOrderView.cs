using Game.Goods;
using Game.Ui;

namespace Game.Trade;

/// <summary>Shows the order of a customer.</summary>
public sealed class UiBotOrderView : UiView
{
    public UiCurrencyView CurrencyView { get; set; } = null!;
}
