using Game.Goods;
using Game.Ui;

namespace Game.Trade;

/// <summary>What somebody gives, and what he gets for it.</summary>
public sealed class UiCurrencySellItem : UiView
{
    public UiCurrencyView UiCurrencyViewFrom { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewTo { get; set; } = null!;

    /// <summary>So much of it the hero would sell now.</summary>
    public Text TextCount { get; set; } = null!;
}
