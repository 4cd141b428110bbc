using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>What a price lacks, and the ways to get some of it at once.</summary>
public sealed class UiPopupNotEnoughRwView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonGems { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    public ButtonRewardSmart ButtonRewardSmart { get; set; } = null!;

    /// <summary>All that is missing of the one thing.</summary>
    public UiCurrencyView UiCurrencyViewForGems { get; set; } = null!;

    /// <summary>What an advertisement or a ticket brings of it.</summary>
    public UiCurrencyView UiCurrencyViewForRewards { get; set; } = null!;

    /// <summary>That gain with its buttons.</summary>
    public SceneObject RootRewards { get; set; } = null!;

    public Text TextGemsCount { get; set; } = null!;

    public UiCollection<UiItemNotEnoughPrice> CollectionUiItemNotEnoughPrice { get; set; } = null!;
}

/// <summary>A part of the price: ticked off, or so much is missing.</summary>
public sealed class UiItemNotEnoughPrice : UiView
{
    public SceneObject RootIconCheck { get; set; } = null!;

    public Text TextAmount { get; set; } = null!;

    public Image Icon { get; set; } = null!;
}
