using Game.Goods;
using Game.Rewards;
using Game.Tables;

namespace Game.Shop;

/// <summary>Money that is sold for another currency. The table row has its title and icon.</summary>
public sealed record CoinOffer(ConfigIAPScheme Row, CurrencyAmount Goods, CurrencyAmount Price);

/// <summary>Sells coins for gems. The amount of coins grows with the player's level.</summary>
public sealed class CoinSales(ICurrencyController currencyController, IRewardProvider rewardProvider, GameData gameData)
{
    public IEnumerable<CoinOffer> Offers
    {
        get
        {
            var table = gameData.GetDataBase<IapData>().ConfigIAPTableData;
            foreach (var row in table.Where(static row => row.GoldItemId.Length > 0))
            {
                if (currencyController.GetCurrencyDataById(row.GoldItemCurrency) is not { } goodsCurrency
                    || currencyController.GetCurrencyDataById(row.GoldItemPriceCurrency) is not { } priceCurrency)
                {
                    continue;
                }

                var goods = rewardProvider.GetSmartReward(goodsCurrency, row.GoldItemBaseValue);
                yield return new CoinOffer(row, goods, new CurrencyAmount(priceCurrency, row.GoldItemPriceAmount));
            }
        }
    }

    /// <returns>False if the player can't pay.</returns>
    public bool Buy(CoinOffer offer)
    {
        if (!currencyController.TryPay(offer.Price))
            return false;

        currencyController.AddCurrency(offer.Goods);
        return true;
    }
}
