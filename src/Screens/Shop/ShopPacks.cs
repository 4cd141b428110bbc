using Game.Online;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Controls the tickets and gems that are sold through the platform's store.</summary>
public sealed class ShopPacks(
    UiShopView window,
    IPurchaseController purchaseController,
    IModalWindowController modalWindowController,
    GameData gameData,
    ILocalizationProvider localizationProvider) : IInitialize
{
    private readonly Subject<Unit> _onBought = new();

    public Observable<Unit> OnBought => _onBought;

    /// <summary>Whether the player can choose one of the packs for free.</summary>
    public bool HasGift => Packs.Any(pack =>
        purchaseController.GetProductById(pack.ProductId) is { IsAvailable: true, LocalizedPrice: 0 });

    private IEnumerable<UiShopItemsView> Packs =>
        window.CollectionShopItemTickets.GetItems().Concat(window.CollectionShopItemGems.GetItems());

    /// <summary>
    /// Updates all packs at once, since only one of them is free each day. <see cref="OnBought"/> is raised later, after the
    /// message about the purchase.
    /// </summary>
    public void Initialize() => purchaseController.OnPurchaseComplete.Subscribe(_ =>
    {
        foreach (var pack in Packs)
            ShowPrice(pack);
    });

    public void ShowItemsCurrency()
    {
        window.CollectionShopItemTickets.Clear();
        window.CollectionShopItemGems.Clear();
        foreach (var row in gameData.GetDataBase<IapData>().ConfigIAPTableData)
        {
            var list = row.ShopItemCurrency switch
            {
                "Tickets" => window.CollectionShopItemTickets,
                UiShopView.GemCurrency => window.CollectionShopItemGems,
                _ => null,
            };
            if (list is not null && row.ShopItemProductId.Length > 0)
                Add(list, row);
        }
    }

    private void Add(UiCollection<UiShopItemsView> list, ConfigIAPScheme row)
    {
        var pack = list.AddItem();
        pack.ProductId = row.ShopItemProductId;
        pack.TextCount.Value = ((long)row.ShopItemAmount).ToFormatNumber();
        pack.Icon.Picture = gameData.GetIcon(row.ShopItemIcon);
        ShowPrice(pack);
        pack.ButtonBuy.Clicked.Subscribe(_ => Buy(list, pack)).EndWith(pack.Object);
    }

    private void ShowPrice(UiShopItemsView pack) =>
        purchaseController.ShowPrice(pack.ProductId, pack.TextPrice, pack.ButtonSmart);

    private void Buy(UiCollection<UiShopItemsView> list, UiShopItemsView pack)
    {
        // If several packs were clicked without an internet connection, only the last one waits for it.
        foreach (var other in list.GetItems().Where(other => other != pack))
            other.ButtonSmart.ResetState();
        if (!pack.ButtonSmart.CanActivate())
            return;

        pack.ButtonBuy.Interactable = false;
        var id = pack.ProductId;
        pack.ButtonBuy.PlayPress(UiShopView.PurchaseClip, () => Purchase(id, pack));
    }

    private void Purchase(string id, UiShopItemsView pack)
    {
        // Another pack may have been bought during the animation.
        if (purchaseController.IsPurchasing || purchaseController.GetProductById(id) is not { IsAvailable: true })
        {
            ShowPrice(pack);
            return;
        }

        AnalyticEvents.Iap.AttemptSelfShop(id);
        purchaseController.Purchase(id, _ =>
        {
            AnalyticEvents.Iap.ResultSelfShopSuccess(id);
            pack.ButtonBuy.Interactable = true;
            _onBought.OnNext(Unit.Default);
        }, failure =>
        {
            pack.ButtonBuy.Interactable = true;
            if (failure.PurchaseFailureReason == EPurchaseFailureReason.UserCancelled)
                AnalyticEvents.Iap.ResultSelfShopUserCanceled(id);
            else
                AnalyticEvents.Iap.ResultSelfShopUnknown(id);
            modalWindowController.UiNotificationOk(localizationProvider.Get("ui_message_purchase_failed"));
        });
    }
}
