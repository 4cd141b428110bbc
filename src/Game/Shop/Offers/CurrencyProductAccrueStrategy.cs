/*
 * Converts a currency product of an offer into an amount for the player's level, adds it to the
 * player's money and records it in the shared reward list. Accrue takes its amount from GetAmount,
 * so a caller that only asks for the amount gets the same calculation.
 */
using Game.Goods;
using Game.Rewards;
using Game.Tables;

namespace Game.Shop;

/// <summary>Gives money and goods. The amount grows with the player's level.</summary>
public sealed class CurrencyProductAccrueStrategy(GameData gameData, ICurrencyController currencyController,
    IRewardProvider rewardProvider) : AOfferProductAccrueStrategy
{
    public override EItemCategoryType CategoryType => EItemCategoryType.Currency;

    public override void Accrue(OfferProductVo product, RewardsListItem rewards)
    {
        // An unknown currency is logged and skipped before anything is given, so the offer's
        // remaining products are still processed.
        if (currencyController.GetCurrencyDataById(product.Content) is not { } currency)
        {
            Log.Error($"Cannot parse currency: {product.Content}");
            return;
        }

        var amount = new CurrencyAmount(currency, GetAmount(product));
        currencyController.AddCurrency(amount, playSound: false);
        rewards.Currencies.Add(amount);
    }

    public override int GetAmount(OfferProductVo product)
    {
        var currencyId = product.Content;
        if (!currencyController.HasCurrencyId(currencyId))
            return 0;

        var defaultAmount = gameData.GetDataBase<CurrenciesData>().GetDefaultCurrencyAmountForSmartMode(currencyId);
        return rewardProvider.GetSmartRewardAmountByPlayerLevel(defaultAmount, currencyId, product.Value);
    }
}
