using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>What a customer wants.</summary>
public sealed class UiBotOrderView : UiView
{
    public UiCurrencyView CurrencyView { get; set; } = null!;
}
