/*
 * Lists the coin offers with their prices and sells the one that the player presses. A press
 * without enough currency raises OnGemsMissing. Otherwise a clip plays first, then the purchase is
 * made, the received coins are shown and the list is rebuilt.
 */
using Game.Goods;
using Game.Rewards;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Controls the coins that the shop sells for gems.</summary>
public sealed class ShopCoins(
    UiShopView window,
    CoinSales coinSales,
    ICurrencyController currencyController,
    IUiCharItemReceivedInfoViewPresenter receivedItemsPopup,
    GameData gameData,
    ILocalizationProvider localizationProvider)
{
    private readonly Subject<Unit> _onGemsMissing = new();

    /// <summary>Raised when the player can't pay.</summary>
    public Observable<Unit> OnGemsMissing => _onGemsMissing;

    public void ShowItemsGold()
    {
        window.CollectionShopCoins.Clear();
        foreach (var offer in coinSales.Offers)
        {
            var tile = window.CollectionShopCoins.AddItem();
            tile.CurrencyAmountPurchased = offer.Goods;
            tile.CurrencyAmountPrice = offer.Price;

            tile.Icon.Picture = gameData.GetIcon(offer.Row.GoldItemIcon);
            tile.TextCaption.Value = localizationProvider.Get(offer.Row.GoldItemTitle);
            tile.TextCount.Value = offer.Goods.Amount.ToFormatNumber();
            tile.UiCurrencyViewPrice.Set(offer.Price.Currency, offer.Price.Amount);

            // A gem price keeps the button active even if the player has too few, so that the
            // press can report it. Any other price that can't be paid disables it.
            tile.Button.Interactable = currencyController.HasCurrency(offer.Price) || offer.Price.Id == UiShopView.GemCurrency;
            tile.Button.Clicked.Subscribe(_ =>
            {
                if (tile.Button.Interactable)
                    Press(tile, offer);
            }).EndWith(tile.Object);
        }
    }

    private void Press(UiShopItemCoinsView tile, CoinOffer offer)
    {
        if (!currencyController.HasCurrency(offer.Price))
        {
            _onGemsMissing.OnNext(Unit.Default);
            return;
        }

        // Prevents a second purchase while the clip plays. ShowItemsGold sets the state of the
        // buttons again afterwards.
        tile.Button.Interactable = false;
        tile.Button.PlayPress(UiShopView.PurchaseClip, () =>
        {
            if (coinSales.Buy(offer))
                receivedItemsPopup.OpenChestReward(items: null, [offer.Goods]);
            // Also runs after a failed purchase, which would otherwise leave the button disabled.
            ShowItemsGold();
        });
    }
}
