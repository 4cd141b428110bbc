using Game.Tables;

namespace Game.Goods;

/// <summary>
/// What the player's task still costs. Shops leave him that much, unless he has to sell it to pay the rest.
/// </summary>
public sealed class TaskGoods(ICurrencyController currencyController)
{
    private IReadOnlyList<CurrencyAmount> _price = [];

    public void Keep(IReadOnlyList<CurrencyAmount> price) => _price = price;

    public long KeptOf(string good)
    {
        var lacksCoins = _price.Any(part => part.Id == GameData.REGULAR_COINS && !currencyController.HasCurrency(part));
        return lacksCoins ? 0 : _price.Where(part => part.Id == good).Sum(static part => part.Amount);
    }
}
