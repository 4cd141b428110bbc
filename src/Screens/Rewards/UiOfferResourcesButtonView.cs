using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>A button that offers goods for an advertisement for a limited time. A bar shows the time left.</summary>
public sealed class UiOfferResourcesButtonView : UiView
{
    public Button Button { get; set; } = null!;

    public UiCurrencyView CurrencyView { get; set; } = null!;

    public Slider Slider { get; set; } = null!;
}
