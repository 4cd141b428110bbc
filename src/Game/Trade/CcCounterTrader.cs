using Game.Tables;

namespace Game.Trade;

/// <summary>A customer of the market hall, who takes goods from a counter and pays for them at a cashier desk.</summary>
public class CcCounterTrader : CcCustomer
{
    private IReadOnlyList<OcCounter> _availableCounters = [];

    public CounterOrders Orders { get; private set; } = null!;

    /// <summary>The sign over the customer's head.</summary>
    public required UiMarketTradeView UiMarketTradeView { get; init; }

    public OcCounter? CounterBuilding { get; private set; }

    public OcCashier? Cashier => Shop as OcCashier;

    /// <summary>Goods that the customer carries and hasn't paid for yet.</summary>
    public List<CurrencyAmount> CurrencyOrders { get; } = [];

    /// <summary>The customer's position at the counter.</summary>
    public Transform? BotPoint { get; private set; }

    public void Construct(CounterOrders counterOrders) => Orders = counterOrders;

    public override void Init()
    {
        Entity.AddCharacterCounterTrader(this);
        UiMarketTradeView.HideStates();
        Entity.AddBotCanvasParent([UiMarketTradeView]);
    }

    public void SetData(Transform spawnPoint, IReadOnlyList<OcCounter> counters, IReadOnlyList<OcCashier> cashiers)
    {
        _availableCounters = counters;
        SetData(spawnPoint, cashiers);
    }

    /// <summary>Chooses a random counter with goods or, if all are empty, one that the player could fill.</summary>
    public void SetCounterBuilding() => CounterBuilding = Orders.GetCounterBuilding(_availableCounters);

    public int GetCountAvailableCounters() => _availableCounters.Count(static counter =>
        counter.Exists() && counter.Entity.Building.Level > 0);

    public void TakeBotPoint()
    {
        BotPoint = CounterBuilding?.GetRandomFreeBotPoint();
        if (BotPoint is { } point)
            CounterBuilding!.ReserveBotPoint(point, this);
    }

    public void LeaveBotPoint()
    {
        if (BotPoint is { } point)
            CounterBuilding?.FreeBotPoint(point);
        BotPoint = null;
    }
}
