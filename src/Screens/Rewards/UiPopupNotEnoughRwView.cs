using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Shows what the player lacks for a price, and ways to get some of it immediately.</summary>
public sealed class UiPopupNotEnoughRwView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonGems { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    public ButtonRewardSmart ButtonRewardSmart { get; set; } = null!;

    /// <summary>The full missing amount of the currency on offer.</summary>
    public UiCurrencyView UiCurrencyViewForGems { get; set; } = null!;

    /// <summary>The amount that an advertisement or a ticket gives.</summary>
    public UiCurrencyView UiCurrencyViewForRewards { get; set; } = null!;

    /// <summary>Parent of <see cref="UiCurrencyViewForRewards"/> and the buttons for an advertisement and a ticket.</summary>
    public SceneObject RootRewards { get; set; } = null!;

    public Text TextGemsCount { get; set; } = null!;

    public UiCollection<UiItemNotEnoughPrice> CollectionUiItemNotEnoughPrice { get; set; } = null!;
}

/// <summary>A part of the price. It shows a check mark if the player has enough, and otherwise the amount.</summary>
public sealed class UiItemNotEnoughPrice : UiView
{
    public SceneObject RootIconCheck { get; set; } = null!;

    public Text TextAmount { get; set; } = null!;

    public Image Icon { get; set; } = null!;
}
