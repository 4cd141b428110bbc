using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The trader's counter with his goods, and his purse with everything else that is for sale.</summary>
public sealed class UiShopView : UiViewCanvasGroup
{
    /// <summary>Seconds for scrolling to an entry.</summary>
    private const float ScrollDuration = 0.4f;

    /// <summary>Id of the gems. Players who don't have enough of them are led to where they are sold.</summary>
    public const string GemCurrency = "Gem";

    /// <summary>Clip that is played before the purchase.</summary>
    public const string PurchaseClip = "purchase";

    /// <summary>What the trader says.</summary>
    public Text TextTrader { get; set; } = null!;

    public Button ButtonBalance { get; set; } = null!;

    public UiShopBalanceView Balance { get; set; } = null!;

    public ScrollView ScrollRect { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public UiCollection<UiOfferView> OfferShopIconCollection { get; set; } = null!;

    public UiCollection<UiShopItemsView> CollectionShopItemTickets { get; set; } = null!;

    public UiCollection<UiShopItemsView> CollectionShopItemGems { get; set; } = null!;

    public UiCollection<UiShopItemsChestView> CollectionShopChest { get; set; } = null!;

    public UiCollection<UiShopItemsChestView> CollectionShopGifts { get; set; } = null!;

    public UiCollection<UiShopItemCoinsView> CollectionShopCoins { get; set; } = null!;

    /// <summary>Opens the purse if the target is inside, and otherwise closes it.</summary>
    public void ScrollToTarget(RectTransform target)
    {
        Balance.Object.Active = target.Object.GetInParents<ScrollView>() == ScrollRect;
        if (Balance.Object.Active)
            ScrollRect.ScrollToCenter(target, ScrollDuration);
    }
}

/// <summary>The window with the content of the trader's purse.</summary>
public sealed class UiShopBalanceView : UiView
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;
}

/// <summary>A currency that is sold through the platform's store.</summary>
public sealed class UiShopItemsView : UiView
{
    public Button ButtonBuy { get; set; } = null!;

    /// <summary>Lets the purchase wait for the internet.</summary>
    public ButtonSmart ButtonSmart { get; set; } = null!;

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
