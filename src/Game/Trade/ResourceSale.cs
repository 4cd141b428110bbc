using Game.Buildings;
using Game.Goods;
using Game.Rewards;
using Game.Tables;

namespace Game.Trade;

/// <summary>
/// Sells the hero's goods at a building for as long as he stays there. The money belongs to the player immediately, but
/// flies to the hero in batches.
/// </summary>
public sealed class ResourceSale(
    BuildingView building,
    GameData gameData,
    GameLoop loop,
    ICurrencyController currencyController,
    CounterFlights flights,
    IRewardProvider rewardProvider) : IGoodsReceiver
{
    private const float PayoutSeconds = 0.5f;

    private readonly Dictionary<string, CurrencyAmount> _earned = [];
    private TimedCall? _payout;

    /// <summary>The goods that the building buys at its level.</summary>
    public IReadOnlyList<ResDisposeScheme> Goods =>
        gameData.GetDataBase<ResDisposeData>().GetAvailableDataByLevelSellFromLevel(building.Level);

    public Vector3 Position => building.Transform.Position;

    public long PriceOf(string good) =>
        Goods.FirstOrDefault(row => row.ResourceDisposeCur == good) is { } row ? rewardProvider.GetSellPrice(row) : 0;

    public IEnumerable<CurrencyAmount> AcceptedAmounts =>
        from row in Goods
        let owned = currencyController.GetAmount(row.ResourceDisposeCur)
        where owned > 0
        select new CurrencyAmount(gameData.GetCurrencyData(row.ResourceDisposeCur), owned);

    public void Receive(CurrencyAmount landed)
    {
        var row = Goods.First(row => row.ResourceDisposeCur == landed.Id);
        if (!_earned.TryGetValue(row.CurrencyExchange, out var earned))
            _earned.Add(row.CurrencyExchange, earned = new CurrencyAmount(gameData.GetCurrencyData(row.CurrencyExchange), 0));
        earned.AddAmount(rewardProvider.GetSellPrice(row) * landed.Amount);

        // The payout timer stops while the game is paused. Without isWaiting, the money could be counted before it arrives.
        currencyController.AddTransaction(earned, isWaiting: true);
        if (_payout is not { HasEnded: false })
            _payout = loop.Timers.After(PayoutSeconds, PayOut).EndWith(building);
    }

    private void PayOut()
    {
        foreach (var earned in _earned.Values)
            flights.SpendGradualToResourcePanel(earned, building.Transform);
        _earned.Clear();
    }
}
