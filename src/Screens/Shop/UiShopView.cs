using Engine.Ui;
using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Everything that is sold, in one long list.</summary>
public sealed class UiShopView : UiViewCanvasGroup
{
    public ScrollView ScrollRect { get; set; } = null!;

    /// <summary>Seconds of a way through the list.</summary>
    public float ScrollDuration { get; init; } = 0.4f;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    /// <summary>Who lacks it is led to where it is sold.</summary>
    public string GemCurrency { get; init; } = "Gem";

    public UiCollection<UiOfferView> OfferShopIconCollection { get; set; } = null!;

    public UiCollection<UiShopItemsView> CollectionShopItemTickets { get; set; } = null!;

    public UiCollection<UiShopItemsView> CollectionShopItemGems { get; set; } = null!;

    public UiCollection<UiShopItemsChestView> CollectionShopChest { get; set; } = null!;

    public UiCollection<UiShopItemsChestView> CollectionShopGifts { get; set; } = null!;

    public UiCollection<UiShopItemCoinsView> CollectionShopCoins { get; set; } = null!;

    public void ScrollToTarget(RectTransform target) => ScrollRect.ScrollTo(target, ScrollDuration);
}

/// <summary>Money that is sold in the platform's store.</summary>
public sealed class UiShopItemsView : UiView
{
    public Button ButtonBuy { get; set; } = null!;

    public Text TextCount { get; set; } = null!;

    public Text TextPrice { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public string ProductId { get; set; } = "";

    public override void ResetItemState() => ButtonBuy.Interactable = true;
}

/// <summary>Coins that are sold for gems.</summary>
public sealed class UiShopItemCoinsView : UiView
{
    public Button Button { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    public Text TextCount { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewPrice { get; set; } = null!;

    public CurrencyAmount CurrencyAmountPurchased { get; set; } = null!;

    public CurrencyAmount CurrencyAmountPrice { get; set; } = null!;
}
