using Engine.Composition;
using Engine.Scenes;
using Game.Controllers.Ads;
using Game.Controllers.Currencies;
using Game.Controllers.Shop;
using Game.Models.Currency;
using Game.Models.Missions;
using Game.Providers;
using Game.Services.Indicators;
using Game.Settings;
using Game.Signals;
using Libs.OpenUI;
using Libs.OpenUI.Localization;
using R3;
using Utils;

namespace Game.UiViews;

/// <summary>
/// Chests and gifts of the shop. They are opened with a key, for a price, a ticket or an advertisement, or for nothing.
/// </summary>
public sealed class ShopChests(UiShopView window, IShopChestController chests, ICurrencyController currencies,
    IInventoryItemsProvider inventory, IUiCharItemReceivedInfoViewPresenter received, IAdController adController, GameData gameData,
    SignalBus signalBus, ILocalizationProvider localization, IUiIndicatorService indicators)
{
    private const string Gift = "gift";

    private readonly Subject<Unit> _onGemsMissing = new();

    /// <summary>The player can't pay: gems are sold further up.</summary>
    public Observable<Unit> OnGemsMissing => _onGemsMissing;

    private IEnumerable<UiShopItemsChestView> Tiles =>
        window.CollectionShopChest.GetItems().Concat(window.CollectionShopGifts.GetItems());

    public void Fill()
    {
        Fill(window.CollectionShopChest, static type => type != Gift);
        Fill(window.CollectionShopGifts, static type => type == Gift);
    }

    /// <summary>Every second.</summary>
    public void UpdateTimers()
    {
        foreach (var tile in Tiles.Where(static tile => tile.Way == EChestWay.Wait))
        {
            if (chests.ChestHasActiveTimer(tile.Id))
                tile.TextTimerCountdown.Value = chests.GetLeftTime(tile.Id).ToCountdown();
            else
                ShowWay(tile);
        }
    }

    private void Fill(UiCollection<UiShopItemsChestView> list, Func<string, bool> isWanted)
    {
        list.Clear();
        foreach (var row in chests.GetChests().Values.Where(row => isWanted(row.ChestItemType)))
        {
            var tile = list.AddItem();
            tile.Id = row.ChestItemId;
            tile.TextCaption.Value = localization.Get(row.ChestItemTitle);
            tile.Icon.Picture = gameData.GetIcon(row.ChestItemIcon);
            var gift = row.ChestItemType == Gift ? chests.GetRewardItemsGift(row.ChestItemId) : null;
            tile.Content.Object.Active = gift is not null;
            if (gift is not null)
                tile.Content.SetCurrencyAmount(gift);
            tile.ButtonCommon.Clicked.Subscribe(_ => Press(tile)).EndWith(tile.Object);
            ShowWay(tile);
        }
    }

    private void ShowWay(UiShopItemsChestView tile)
    {
        var way = WayOf(tile.Id);
        var price = chests.GetUnlockPrice(tile.Id);
        tile.SetWay(way, way != EChestWay.Price || Has(price!) || price!.Id == window.GemCurrency);
        tile.Light.Object.Active = way is EChestWay.Free or EChestWay.Key && indicators.HasActiveIndicators(MissionTypes.OpenXChests);
        switch (way)
        {
            case EChestWay.Key when chests.GetKeyCurrencyAmount(tile.Id) is { } key:
                tile.ButtonBuyUiCurrencyView.Set(key.Currency?.Icon,
                    $"{key.Amount.ToFormatNumber()}/{currencies.GetAmount(key.Id).ToFormatNumber()}");
                break;
            case EChestWay.Price:
                tile.ButtonBuyUiCurrencyView.Set(price!.Currency?.Icon, price.Amount.ToFormatNumber());
                break;
            case EChestWay.Advertisement:
                OfferOf(tile.Id).Show();
                break;
            case EChestWay.Wait:
                tile.TextTimerCountdown.Value = chests.GetLeftTime(tile.Id).ToCountdown();
                break;
        }
    }

    private EChestWay WayOf(string id)
    {
        var isWaiting = chests.ChestHasActiveTimer(id);
        if (!isWaiting && chests.GetChestsData(id)!.IsFree)
            return EChestWay.Free;
        if (chests.GetKeyCurrencyAmount(id) is { } key && Has(key))
            return EChestWay.Key;
        if (isWaiting)
            return EChestWay.Wait;
        if (!string.IsNullOrEmpty(chests.GetRwPlacement(id)))
            return currencies.HasTickets() ? EChestWay.Ticket : EChestWay.Advertisement;
        return chests.GetUnlockPrice(id) is null ? EChestWay.Wait : EChestWay.Price;
    }

    private bool Has(CurrencyAmount amount) => currencies.HasCurrency(amount);

    private RewardOffer OfferOf(string id) => new(chests.GetRwPlacement(id)!, adController, signalBus);

    private void Press(UiShopItemsChestView tile)
    {
        // What opens it may have changed since it was shown: a key spent, a price that grew, gems that are gone.
        if (!tile.ButtonCommon.Interactable || WayOf(tile.Id) != tile.Way)
        {
            ShowWay(tile);
            return;
        }

        switch (tile.Way)
        {
            case EChestWay.Free:
                Open(tile, pay: null);
                break;
            case EChestWay.Key:
                Open(tile, () => currencies.SpendCurrency(chests.GetKeyCurrencyAmount(tile.Id)!, true));
                break;
            case EChestWay.Price when chests.GetUnlockPrice(tile.Id) is { } price:
                if (Has(price))
                    Open(tile, () => currencies.SpendCurrency(price, true));
                else
                    _onGemsMissing.OnNext(Unit.Default);
                break;
            case EChestWay.Ticket:
                Open(tile, currencies.SpendTicketReward);
                break;
            case EChestWay.Advertisement:
                tile.ButtonCommon.Interactable = false;
                OfferOf(tile.Id).Watch(isEarned =>
                {
                    tile.ButtonCommon.Interactable = true;
                    if (isEarned)
                        Open(tile, pay: null);
                });
                break;
        }
    }

    /// <summary>What is in it is known before anything is paid.</summary>
    private void Open(UiShopItemsChestView tile, Action? pay)
    {
        if (!Roll(tile.Id, out var items, out var money))
            return;
        pay?.Invoke();
        inventory.ApplyRewards(items, money);
        // A key opens it also while the player waits for the free one, and doesn't make him wait longer.
        if (tile.Way != EChestWay.Key && chests.HasDataTimer(tile.Id))
            chests.ChestReactivateTimer(tile.Id);
        received.OpenChestReward(items, money, null);
        chests.Claim(tile.Id);
        if (tile.Id is "chest_free" or "chest_gift")
        {
            signalBus.Fire(new SignalAnalyticsCustomSend(tile.Id == "chest_free" ? "chest_free_claim" : "coins_free_claim",
                new Dictionary<string, object>()));
        }

        foreach (var other in Tiles)
            ShowWay(other);
    }

    private bool Roll(string id, out List<KeyValuePair<string, int>>? items, out List<CurrencyAmount>? money)
    {
        if (chests.GetChestsData(id)?.ChestItemType != Gift)
            return chests.GetRewardItems(id, out items, out money);
        var gift = chests.GetRewardItemsGift(id);
        (items, money) = ([], gift is null ? [] : [gift]);
        return gift is not null;
    }
}
