using Game.Goods;
using Game.Trade;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Window in which the player sells goods to a market, always all of one kind.</summary>
public sealed class UiItemSellView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public UiCollection<UiItemSellItemView> CollectionUiItemSellItems { get; set; } = null!;
}

public sealed class UiItemSellItemView : UiView
{
    public ResourceExchangeData ResourceExchange { get; set; } = null!;

    /// <summary>The amount to be sold, which is all that the player has.</summary>
    public long SelectedSourceAmount { get; set; }

    public UiCurrencyView SourceCurrency { get; set; } = null!;

    public UiCurrencyView TargetCurrency { get; set; } = null!;

    public Button ButtonExchange { get; set; } = null!;

    /// <summary>Shown over the button if the player has none of the goods.</summary>
    public SceneObject ButtonExchangeEmpty { get; set; } = null!;

    /// <summary>Twice the amount that the player gets for the goods.</summary>
    public UiCurrencyView TargetCurrencyReward { get; set; } = null!;

    /// <summary>For selling at twice the price. It has no action yet, as there is no advertisement for it.</summary>
    public Button ButtonExchangeReward { get; set; } = null!;

    /// <inheritdoc cref="ButtonExchangeEmpty"/>
    public SceneObject ButtonExchangeRewardEmpty { get; set; } = null!;
}
