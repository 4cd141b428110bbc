using Game.Goods;
using Game.Ui;

namespace Game.Trade;

/// <summary>What a customer wants.</summary>
public sealed class UiBotOrderView : UiView
{
    public UiCurrencyView CurrencyView { get; set; } = null!;
}
