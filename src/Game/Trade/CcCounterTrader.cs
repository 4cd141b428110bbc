using Game.Goods;
using Game.Ui;

namespace Game.Trade;

/// <summary>A customer of the market hall: he takes goods from a counter and pays for them at a desk.</summary>
public class CcCounterTrader : CcCustomer
{
    private IReadOnlyList<OcCounter> _availableCounters = [];

    /// <summary>Knows what there is to buy.</summary>
    public CounterOrders Orders { get; private set; } = null!;

    /// <summary>What he wants, over his head.</summary>
    public UiMarketTradeView? UiMarketTradeView { get; init; }

    public OcCounter? CounterBuilding { get; private set; }

    public OcCashier? Cashier => Shop as OcCashier;

    /// <summary>What he carries and hasn't paid for yet.</summary>
    public List<CurrencyAmount> CurrencyOrders { get; } = [];

    /// <summary>Where he stands at the counter.</summary>
    public Transform? BotPoint { get; private set; }

    public void Construct(CounterOrders orders) => Orders = orders;

    public override void Init()
    {
        Entity.AddCharacterCounterTrader(this);
        UiMarketTradeView?.HideStates();
        Entity.AddBotCanvasParent(UiMarketTradeView is { } view ? [view] : new List<UiViewCanvasParent>());
    }

    public void SetData(Transform spawnPoint, IReadOnlyList<OcCounter> counters, IReadOnlyList<OcCashier> cashiers)
    {
        _availableCounters = counters;
        SetData(spawnPoint, cashiers);
    }

    /// <summary>Any counter that has something; else any that he may expect something of.</summary>
    public void SetCounterBuilding() => CounterBuilding = Orders.ChooseCounter(_availableCounters);

    public int GetCountAvailableCounters() => _availableCounters.Count(static counter =>
        counter.Exists() && counter.Entity.BuildingView.BuildingView.Level > 0);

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
