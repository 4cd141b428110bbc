using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Goods for an advertisement. The button comes now and then, and its time runs out on a bar.</summary>
public sealed class UiOfferResourcesButtonView : UiView
{
    public Button Button { get; set; } = null!;

    public UiCurrencyView CurrencyView { get; set; } = null!;

    public Slider Slider { get; set; } = null!;
}
