using Game.Tables;
using Game.World;

namespace Game.Goods;

/// <summary>
/// What the player's task still costs. Shops leave him that much, unless he has to sell it to pay the rest, and other
/// buildings do.
/// </summary>
public sealed class TaskGoods(ICurrencyController currencyController)
{
    private IReadOnlyList<CurrencyAmount> _price = [];
    private TriggerZone? _zone;

    /// <param name="zone">Where it is to be paid, if that is at a building.</param>
    public void Keep(IReadOnlyList<CurrencyAmount> price, TriggerZone? zone = null) => (_price, _zone) = (price, zone);

    public long KeptOf(string good)
    {
        var lacksCoins = _price.Any(part => part.Id == GameData.REGULAR_COINS && !currencyController.HasCurrency(part));
        return lacksCoins ? 0 : PriceIn(good);
    }

    /// <summary>What the price of another building leaves him while it is too high for him.</summary>
    public long KeptFrom(TriggerZone? zone, string good) => zone is not null && zone == _zone ? 0 : PriceIn(good);

    private long PriceIn(string good) => _price.Where(part => part.Id == good).Sum(static part => part.Amount);
}
