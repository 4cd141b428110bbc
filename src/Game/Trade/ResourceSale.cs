using Game.Buildings;
using Game.Goods;
using Game.Rewards;
using Game.Tables;

namespace Game.Trade;

/// <summary>
/// Sells the hero's goods at a building for as long as he stays there. The money belongs to the player immediately, but
/// flies to its counter on the screen in batches.
/// </summary>
public sealed class ResourceSale(
    BuildingView building,
    GameData gameData,
    GameLoop loop,
    ICurrencyController currencyController,
    CounterFlights counterFlights,
    IRewardProvider rewardProvider) : IGoodsReceiver
{
    /// <summary>Seconds between two batches of money.</summary>
    private const float PayoutSeconds = 0.5f;

    /// <summary>Money that hasn't been paid out yet, by currency id.</summary>
    private readonly Dictionary<string, CurrencyAmount> _earnings = [];

    private TimedCall? _payoutTimer;

    /// <summary>The goods that the building buys at its level.</summary>
    public IReadOnlyList<ResDisposeScheme> Goods =>
        gameData.GetDataBase<ResDisposeData>().GetAvailableDataByLevelSellFromLevel(building.Level);

    public Vector3 Position => building.Transform.Position;

    public long GetPrice(string currencyId) =>
        Goods.FirstOrDefault(row => row.ResourceDisposeCur == currencyId) is { } row ? rewardProvider.GetSellPrice(row) : 0;

    public IEnumerable<CurrencyAmount> AcceptedAmounts =>
        from row in Goods
        let owned = currencyController.GetAmount(row.ResourceDisposeCur)
        where owned > 0
        select new CurrencyAmount(gameData.GetCurrencyData(row.ResourceDisposeCur), owned);

    public void Receive(CurrencyAmount amount)
    {
        var row = Goods.First(row => row.ResourceDisposeCur == amount.Id);
        if (!_earnings.TryGetValue(row.CurrencyExchange, out var money))
        {
            money = new CurrencyAmount(gameData.GetCurrencyData(row.CurrencyExchange), 0);
            _earnings.Add(row.CurrencyExchange, money);
        }

        money.AddAmount(rewardProvider.GetSellPrice(row) * amount.Amount);

        // The payout timer stops while the game is paused. Without isWaiting, the money could be counted before it arrives.
        currencyController.AddTransaction(money, isWaiting: true);
        if (_payoutTimer is null or { HasEnded: true })
            _payoutTimer = loop.Timers.After(PayoutSeconds, PayOut).EndWith(building);
    }

    private void PayOut()
    {
        foreach (var money in _earnings.Values)
            counterFlights.SpendGradualToResourcePanel(money, building.Transform);
        _earnings.Clear();
    }
}
