/*
 * Opens and closes the shop window and its purse, and keeps the content current. ReOpen rebuilds
 * offers, packs, chests and coins at opening and after a store purchase, while a call each second
 * refreshes the offers and chests, which change with time. The content classes report back through
 * OnBought and OnGemsMissing.
 */
using Game.Online;
using Game.Shop;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiShopViewPresenter"/>
public sealed class UiShopViewPresenter(
    IShopChestController shopChestController,
    OffersShopIconViewHandler offersShopIconViewHandler,
    ShopPacks shopPacks,
    ShopChests shopChests,
    ShopCoins shopCoins)
    : UiWindowPresenter<UiShopView>, IUiShopViewPresenter
{
    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, () => HideWithAnimation());
        On(_view.ButtonCloseBack, () => HideWithAnimation());
        On(_view.ButtonBalance, () => _view.Balance.Object.Active = true);
        On(_view.Balance.ButtonClose, () => _view.Balance.Object.Active = false);
        On(_view.Balance.ButtonCloseBack, () => _view.Balance.Object.Active = false);

        shopPacks.OnBought.Subscribe(_ => ReOpen()).AddTo(Disposables);
        // Leads to the gems and lets the trader say why. His text stays until ReOpen sets it
        // again.
        shopChests.OnGemsMissing.Merge(shopCoins.OnGemsMissing).Subscribe(_ =>
        {
            ScrollToGems();
            _view.TextTrader.Value = Translate("ui_notenough_caption");
        }).AddTo(Disposables);
        Every(1, Update);
    }

    /// <summary>
    /// Closes the purse, so a caller that wants to show the gems has to call ScrollToGems after
    /// this method, not before.
    /// </summary>
    public void Open()
    {
        _view.Balance.Object.Active = false;
        ShowWithAnimation();
        ReOpen();
        _signalBus.Report("shop_ui_open");
    }

    public bool HasAttention() => shopChestController.HasAttention();

    public void ScrollToGems() => _view.ScrollToTarget((RectTransform)_view.CollectionShopItemGems.CollectionRoot.Transform);

    public void ScrollToChests() => _view.ScrollToTarget((RectTransform)_view.CollectionShopChest.CollectionRoot.Transform);

    private void Update()
    {
        // The timer keeps running while the window is hidden, so the work is skipped here.
        if (!IsShow())
            return;

        offersShopIconViewHandler.Update();
        shopChests.Update();
    }

    /// <summary>Updates everything, since prices and amounts depend on earlier purchases.</summary>
    private void ReOpen()
    {
        offersShopIconViewHandler.Fill();
        shopPacks.ShowItemsCurrency();
        shopChests.Fill();
        shopCoins.ShowItemsGold();

        // The other gifts are gone after a single click, so the player has to know beforehand that he is choosing.
        _view.TextTrader.Value = Translate(shopPacks.HasGift ? "ui_shop_gift_of_day" : "ui_trader_greeting");
    }
}
