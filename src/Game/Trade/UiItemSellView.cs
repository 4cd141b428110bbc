using Game.Goods;
using Game.Ui;

namespace Game.Trade;

/// <summary>Goods that a market takes, all of a kind at once.</summary>
public sealed class UiItemSellView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public UiCollection<UiItemSellItemView> CollectionUiItemSellItems { get; set; } = null!;
}

public sealed class UiItemSellItemView : UiView
{
    public ResourceExchangeData ResourceExchange { get; set; } = null!;

    /// <summary>All that the player has.</summary>
    public long SelectedSourceAmount { get; set; }

    public UiCurrencyView SourceCurrency { get; set; } = null!;

    public UiCurrencyView TargetCurrency { get; set; } = null!;

    public Button ButtonExchange { get; set; } = null!;
}
