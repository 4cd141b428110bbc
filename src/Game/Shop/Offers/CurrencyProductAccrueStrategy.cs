using Game.Goods;
using Game.Rewards;
using Game.Tables;

namespace Game.Shop;

/// <summary>Gives money and goods. The amount grows with the player's level.</summary>
public sealed class CurrencyProductAccrueStrategy(GameData gameData, ICurrencyController currencies,
    IRewardProvider rewardProvider) : AOfferProductAccrueStrategy
{
    public override EItemCategoryType CategoryType => EItemCategoryType.Currency;

    public override void Accrue(OfferProductVo product, RewardsListItem rewards)
    {
        if (currencies.GetCurrencyDataById(product.Content) is not { } currency)
        {
            Log.Error($"Cannot parse currency: {product.Content}");
            return;
        }

        var amount = new CurrencyAmount(currency, GetAmount(product));
        currencies.AddCurrency(amount, playSound: false);
        rewards.Currencies.Add(amount);
    }

    public override int GetAmount(OfferProductVo product) => currencies.HasCurrencyId(product.Content)
        ? rewardProvider.GetSmartRewardAmountByPlayerLevel(
            gameData.GetDataBase<CurrenciesData>().GetDefaultCurrencyAmountForSmartMode(product.Content), product.Content,
            product.Value)
        : 0;
}
