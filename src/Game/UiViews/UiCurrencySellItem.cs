using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>What somebody gives, and what he gets for it.</summary>
public sealed class UiCurrencySellItem : UiView
{
    public UiCurrencyView UiCurrencyViewFrom { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewTo { get; set; } = null!;
}
