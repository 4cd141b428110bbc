using Game.Tables;
using Game.Units;

namespace Game.Trade;

/// <summary>
/// The customer orders goods at a counter and waits for them. Before giving up, the customer changes the order once.
/// </summary>
public sealed class BotPurchaseCounter : WalkingTask<CcCounterTrader>
{
    private CurrencyAmount? _order;
    private bool _isStarted;
    private bool _hasChangedOrder;
    private float _servedSeconds;
    private float _waitedSeconds;

    /// <summary>The object that the customer faces.</summary>
    public Parameter<SceneObject> BotVariableTarget { get; init; } = Bound<SceneObject>();

    /// <summary>Maximum time to wait for goods, in seconds.</summary>
    public Parameter<float> MaxPurchaseDuration { get; init; } = Bound<float>();

    /// <summary>Whether the customer has taken goods and has to pay for them.</summary>
    public Parameter<bool> IsPurchaseSuccess { get; init; } = Bound<bool>();

    /// <summary>Whether the customer is at the counter.</summary>
    public Parameter<bool> HasActivePurchaseProcess { get; init; } = Bound<bool>();

    private OcCounter Counter => Agent.CounterBuilding!;

    private UiMarketTradeView Bubble => Agent.UiMarketTradeView;

    protected override void OnExecute()
    {
        base.OnExecute();
        _order = null;
        _isStarted = false;
        _hasChangedOrder = false;
        _servedSeconds = 0;
        _waitedSeconds = 0;
        HasActivePurchaseProcess.Value = true;
    }

    protected override void OnUpdate()
    {
        if (_order is null)
        {
            ChooseOrder();
            return;
        }

        if (!_isStarted && !TryStart(_order))
        {
            WaitForGoods();
            return;
        }

        _servedSeconds += Clock.Delta;
        var level = Counter.Entity.Building.Level;
        var serviceTime = Counter.GetDataByBuildingLevel(level)?.ServiceSpeedBot ?? 1;
        var progress = _servedSeconds / MathF.Max(0.01f, serviceTime);
        Bubble.ShowProgress(progress);
        if (progress < 1)
            return;

        Agent.Orders.Take(Counter, Agent, _order);
        Finish(isSuccess: true);
    }

    protected override void OnStop()
    {
        if (_order is { } order)
            Counter.Stock.CancelReservation(Agent.Entity, order.Id);
        Bubble.HideStates();
        HasActivePurchaseProcess.Value = false;
    }

    private void ChooseOrder()
    {
        _order = Agent.Orders.Choose(Counter, Agent);
        if (_order is { } order)
            Bubble.ShowOrder(order, isMissing: !Counter.Stock.HasAnyFor(Agent.Entity));
    }

    private bool TryStart(CurrencyAmount order)
    {
        if (!CounterOrders.TryStart(Counter, Agent, order))
            return false;

        _isStarted = true;
        Bubble.ShowOrder(order);
        Walker.ApplyAnimationTrigger(UnitAnimations.Buy);
        return true;
    }

    /// <summary>Called in every frame in which the counter can't serve the order.</summary>
    private void WaitForGoods()
    {
        var isOnlyCounterEmpty = Agent.GetCountAvailableCounters() == 1 && !Counter.Stock.HasAnyFor(Agent.Entity);
        if (Counter.Stock.HasActivePurchase() || isOnlyCounterEmpty)
            return;

        _waitedSeconds += Clock.Delta;
        if (_waitedSeconds < MaxPurchaseDuration.Value)
            return;

        if (_hasChangedOrder)
        {
            Finish(isSuccess: false);
            return;
        }

        // The waiting time isn't reset: the customer gives up if the new order can't be served at once.
        _hasChangedOrder = true;
        ChooseOrder();
    }

    private void Finish(bool isSuccess)
    {
        BotVariableTarget.Value = null;
        IsPurchaseSuccess.Value = isSuccess;
        End();
    }
}
