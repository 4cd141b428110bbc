using Game.Goods;

namespace Game.Trade;

/// <summary>Chooses something at the counter and waits for it. He asks for something else once before he gives up.</summary>
public sealed class BotPurchaseCounter : WalkingTask<CcCounterTrader>
{
    private CurrencyAmount? _order;
    private bool _isStarted;
    private bool _isReviewed;
    private float _time;
    private float _waited;

    /// <summary>What he faces.</summary>
    public Parameter<SceneObject> BotVariableTarget { get; init; } = Bound<SceneObject>();

    /// <summary>Seconds for which he waits for goods.</summary>
    public Parameter<float> MaxPurchaseDuration { get; init; } = Bound<float>();

    /// <summary>He has something to pay for.</summary>
    public Parameter<bool> IsPurchaseSuccess { get; init; } = Bound<bool>();

    private OcCounter Counter => Agent.CounterBuilding!;

    private UiMarketTradeView? Bubble => Agent.UiMarketTradeView;

    protected override void OnExecute()
    {
        base.OnExecute();
        (_order, _isStarted, _isReviewed, _time, _waited) = (null, false, false, 0, 0);
    }

    protected override void OnUpdate()
    {
        if (_order is null)
        {
            Choose();
            return;
        }

        if (!_isStarted && !TryStart(_order))
            return;
        _time += Clock.Delta;
        var level = Counter.Entity.BuildingView.BuildingView.Level;
        var progress = _time / MathF.Max(0.01f, Counter.GetDataByBuildingLevel(level)?.ServiceSpeedBot ?? 1);
        Bubble?.ShowProgress(progress);
        if (progress < 1)
            return;
        Agent.Orders.Take(Counter, Agent, _order);
        Finish(true);
    }

    protected override void OnStop()
    {
        if (_order is { } order)
            Counter.Stock.Forget(Agent.Entity, order.Id);
        Bubble?.HideStates();
    }

    private void Choose()
    {
        _order = Agent.Orders.Choose(Counter, Agent);
        if (_order is { } order)
            Bubble?.ShowOrder(order, isMissing: !Counter.Stock.HasAnyFor(Agent.Entity));
    }

    private bool TryStart(CurrencyAmount order)
    {
        if (CounterOrders.TryStart(Counter, Agent, order))
        {
            _isStarted = true;
            Bubble?.ShowOrder(order);
            Walker.SetAnimatorTrigger("buy");
            return true;
        }

        var isServing = Counter.Stock.Goods.Any(static good => good.InPurchaseProcess.Count > 0);
        var isOnlyHope = Agent.GetCountAvailableCounters() == 1 && !Counter.Stock.HasAnyFor(Agent.Entity);
        if (isServing || isOnlyHope)
            return false;
        _waited += Clock.Delta;
        if (_waited < MaxPurchaseDuration.Value)
            return false;
        if (_isReviewed)
        {
            Finish(false);
            return false;
        }

        _isReviewed = true;
        Choose();
        return false;
    }

    private void Finish(bool isSuccess)
    {
        BotVariableTarget.Value = null;
        IsPurchaseSuccess.Value = isSuccess;
        End();
    }
}
