using Game.Goods;
using Game.Ui;

namespace Game.Trade;

/// <summary>Shows what the player gives and gets in an exchange.</summary>
public sealed class UiCurrencySellItem : UiView
{
    public UiCurrencyView UiCurrencyViewFrom { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewTo { get; set; } = null!;
}
