/*
 * Fills the shop's two lists of chests and gifts and opens what the player presses. ChestOpening
 * decides how each chest can be opened at the moment; the tile stores that payment, and
 * UpdateOpening shows it. Update and Press compare the stored payment with the current one, so a
 * tile that is out of date is redrawn instead of opened. Press then opens the chest, starts an
 * advertisement or reports missing gems, and a successful opening updates the tiles of both lists.
 */
using Game.Goods;
using Game.Guide;
using Game.Missions;
using Game.Online;
using Game.Rewards;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using R3;
using Utils;

namespace Game.UiViews;

/// <summary>
/// Controls the chests and gifts in the shop. They are opened with a key, a price, a ticket or an advertisement, or are
/// free.
/// </summary>
public sealed class ShopChests(
    UiShopView window,
    IShopChestController shopChestController,
    ChestOpening chestOpening,
    ICurrencyController currencyController,
    IUiCharItemReceivedInfoViewPresenter receivedItemsPopup,
    IAdController adController,
    GameData gameData,
    SignalBus signalBus,
    ILocalizationProvider localizationProvider,
    IUiIndicatorService uiIndicatorService)
{
    private readonly Subject<Unit> _onGemsMissing = new();

    /// <summary>Raised when the player can't pay.</summary>
    public Observable<Unit> OnGemsMissing => _onGemsMissing;

    private IEnumerable<UiShopItemsChestView> Tiles =>
        window.CollectionShopChest.GetItems().Concat(window.CollectionShopGifts.GetItems());

    public void Fill()
    {
        Fill(window.CollectionShopChest, static type => type != ChestOpening.Gift);
        Fill(window.CollectionShopGifts, static type => type == ChestOpening.Gift);
    }

    /// <summary>Called every second, since a waiting time may be over or the player may have received a key.</summary>
    public void Update()
    {
        foreach (var tile in Tiles)
        {
            // Redraws a tile only when its way of opening has changed, for example from Wait to
            // Free. While it waits, only the countdown text changes.
            if (chestOpening.GetPayment(tile.Id) != tile.Payment)
                UpdateOpening(tile);
            else if (tile.Payment == EChestPayment.Wait)
                ShowTime(tile);
        }
    }

    private void Fill(UiCollection<UiShopItemsChestView> list, Func<string, bool> isWanted)
    {
        list.Clear();
        foreach (var row in shopChestController.GetChests().Values.Where(row => isWanted(row.ChestItemType)))
        {
            var tile = list.AddItem();
            tile.Id = row.ChestItemId;
            tile.TextCaption.Value = localizationProvider.Get(row.ChestItemTitle);
            tile.Icon.Picture = gameData.GetIcon(row.ChestItemIcon);

            var gift = row.ChestItemType == ChestOpening.Gift ? shopChestController.GetRewardItemsGift(row.ChestItemId) : null;
            tile.Content.Object.Active = gift is not null;
            if (gift is not null)
                tile.Content.SetCurrencyAmount(gift);

            tile.ButtonCommon.Clicked.Subscribe(_ => Press(tile)).EndWith(tile.Object);
            // The tile's Id must be set before this call, since payment, price and time are looked
            // up by it.
            UpdateOpening(tile);
        }
    }

    private void UpdateOpening(UiShopItemsChestView tile)
    {
        var payment = chestOpening.GetPayment(tile.Id);
        // Can be null for a chest without a price, so it is used only where the payment is Price.
        var price = shopChestController.GetUnlockPrice(tile.Id);

        // Without enough gems, the button leads to where they are sold.
        var canPress = payment != EChestPayment.Price || currencyController.HasCurrency(price!)
            || price!.Id == UiShopView.GemCurrency;
        tile.SetPayment(payment, canPress);
        tile.Highlight.Object.Active = payment is not (EChestPayment.Price or EChestPayment.Wait)
            && uiIndicatorService.HasActiveIndicators(MissionTypes.OpenXChests);
        switch (payment)
        {
            case EChestPayment.Key when shopChestController.GetKeyCurrencyAmount(tile.Id) is { } key:
                tile.ButtonBuyUiCurrencyView.SetPrice(key, currencyController.GetAmount(key.Id));
                break;
            case EChestPayment.Price:
                tile.ButtonBuyUiCurrencyView.SetPrice(price!);
                break;
            case EChestPayment.Advertisement:
                // Reported when the tile is drawn with this payment, not each second, since Update
                // skips tiles whose payment is unchanged.
                CreateOffer(tile.Id).ReportListed();
                break;
            case EChestPayment.Wait:
                ShowTime(tile);
                break;
        }
    }

    private void ShowTime(UiShopItemsChestView tile) =>
        tile.TextTimerCountdown.Value = shopChestController.GetLeftTime(tile.Id).ToCountdown();

    private RewardOffer CreateOffer(string id) => new(shopChestController.GetRwPlacement(id)!, adController, signalBus);

    /// <summary>
    /// Acts on the payment that the player saw. If it is out of date, the click only redraws the
    /// tile, and the player has to press again to accept the new terms.
    /// </summary>
    private void Press(UiShopItemsChestView tile)
    {
        // What opens the chest may have changed since it was shown: a key may be spent, or the price may have increased.
        if (!tile.ButtonCommon.Interactable || chestOpening.GetPayment(tile.Id) != tile.Payment)
        {
            UpdateOpening(tile);
            return;
        }

        var payment = tile.Payment;
        switch (payment)
        {
            // UpdateOpening leaves the button active for a gem price that can't be paid, so the
            // lack of gems is found here.
            case EChestPayment.Price when !currencyController.HasCurrency(shopChestController.GetUnlockPrice(tile.Id)!):
                _onGemsMissing.OnNext(Unit.Default);
                break;
            case EChestPayment.Advertisement when !adController.IsRewardedAvailable(shopChestController.GetRwPlacement(tile.Id)!):
                break;
            case EChestPayment.Advertisement:
                WatchAdvertisement(tile);
                break;
            default:
                Open(tile, payment);
                break;
        }
    }

    private void WatchAdvertisement(UiShopItemsChestView tile)
    {
        // Blocks further clicks while the advertisement runs, since Press ignores a button that
        // isn't interactable. The callback enables it again whether or not the reward was earned.
        tile.ButtonCommon.Interactable = false;
        var offer = CreateOffer(tile.Id);
        offer.ReportClicked(isAnnounced: true);
        offer.Watch(isEarned =>
        {
            tile.ButtonCommon.Interactable = true;
            if (isEarned)
                Open(tile, EChestPayment.Advertisement);
        });
    }

    private void Open(UiShopItemsChestView tile, EChestPayment payment)
    {
        // Null means that the chest wasn't opened, so no popup appears and the tiles stay as they
        // are.
        if (chestOpening.Open(tile.Id, payment) is not { } content)
            return;

        receivedItemsPopup.OpenChestReward(content.Items, content.Money);
        // One opening can change other tiles, for example when two chests need the same key and
        // only one was left.
        foreach (var other in Tiles)
            UpdateOpening(other);
    }
}
