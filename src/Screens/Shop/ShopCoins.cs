using Engine.Scenes;
using Game.Controllers.Currencies;
using Game.Models.Currency;
using Game.Providers;
using Game.Settings;
using Game.Settings.Tables;
using Libs.OpenUI;
using Libs.OpenUI.Localization;
using R3;

namespace Game.UiViews;

/// <summary>Coins for gems. The player gets more of them the further he is.</summary>
public sealed class ShopCoins(UiShopView window, ICurrencyController currencies, IRewardProvider rewards,
    IUiCharItemReceivedInfoViewPresenter received, GameData gameData, ILocalizationProvider localization)
{
    private readonly Subject<Unit> _onGemsMissing = new();

    /// <summary>The player can't pay: gems are sold further up.</summary>
    public Observable<Unit> OnGemsMissing => _onGemsMissing;

    public void Fill()
    {
        window.CollectionShopCoins.Clear();
        foreach (var row in gameData.GetDataBase<IapData>().ConfigIAPTableData.Where(static row => row.GoldItemId.Length > 0))
        {
            if (currencies.GetCurrencyDataById(row.GoldItemCurrency) is not { } bought
                || currencies.GetCurrencyDataById(row.GoldItemPriceCurrency) is not { } paid)
                continue;
            var tile = window.CollectionShopCoins.AddItem();
            var usual = gameData.GetDataBase<CurrenciesData>().GetDefaultCurrencyAmountForSmartMode(bought.Id);
            tile.CurrencyAmountPurchased = new CurrencyAmount(bought,
                rewards.GetSmartRewardAmountByPlayerLevel(usual, bought.Id, row.GoldItemBaseValue));
            tile.CurrencyAmountPrice = new CurrencyAmount(paid, row.GoldItemPriceAmount);
            tile.Icon.Picture = gameData.GetIcon(row.GoldItemIcon);
            tile.TextCaption.Value = localization.Get(row.GoldItemTitle);
            tile.TextCount.Value = tile.CurrencyAmountPurchased.Amount.ToFormatNumber();
            tile.UiCurrencyViewPrice.Set(paid, row.GoldItemPriceAmount);
            tile.Button.Interactable = CanPay(tile) || paid.Id == window.GemCurrency;
            tile.Button.Clicked.Subscribe(_ => Buy(tile)).EndWith(tile.Object);
        }
    }

    private bool CanPay(UiShopItemCoinsView tile) => currencies.HasCurrency(tile.CurrencyAmountPrice);

    private void Buy(UiShopItemCoinsView tile)
    {
        if (!tile.Button.Interactable)
            return;
        if (!CanPay(tile))
        {
            if (tile.CurrencyAmountPrice.Id == window.GemCurrency)
                _onGemsMissing.OnNext(Unit.Default);
            return;
        }

        currencies.SpendCurrency(tile.CurrencyAmountPrice, true);
        currencies.AddCurrency(tile.CurrencyAmountPurchased, true, false, false);
        received.OpenChestReward(null, [tile.CurrencyAmountPurchased], null);
        Fill();
    }
}
