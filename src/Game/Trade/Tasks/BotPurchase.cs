using Game.Tables;
using Game.Units;

namespace Game.Trade;

/// <summary>
/// The customer moves up in the queue of a stall. At its head, the customer orders, waits to be served and pays.
/// </summary>
public sealed class BotPurchase : QueueingTask<CcTrader>
{
    /// <summary>
    /// Seconds after which a customer orders something else if the stall has goods, but not enough for the order.
    /// </summary>
    private const float MaxWaitSeconds = 2;

    private CurrencyAmount? _order;
    private UiMarketTradeView? _bubble;
    private TraderOrders _traderOrders = null!;
    private bool _isStarted;
    private bool _isPaying;
    private float _progress;
    private float _waitedSeconds;

    private OcTradeTent Tent => Agent.TradeTent!;

    protected override void OnExecute()
    {
        base.OnExecute();
        _order = null;
        _isStarted = false;
        _isPaying = false;
        _progress = 0;
        _traderOrders = Agent.Orders;
        _bubble = Agent.UsedCharacterFormation is { } queue
            ? Tent.GetDataByCharacterFormation(queue)?.UiMarketTradeView
            : null;
    }

    protected override void OnStop()
    {
        base.OnStop();
        if (_order is { } order && !_isPaying)
            Tent.Stock.CancelReservation(Agent.Entity, order.Id);
        _bubble?.HideStates();
    }

    protected override void Buy()
    {
        if (_isPaying)
            return;

        if (_order is null)
        {
            ChooseOrder();
            return;
        }

        if (!_isStarted && !TryStart(_order))
        {
            WaitForGoods(_order);
            return;
        }

        // If the hero and a seller take turns, the progress is kept.
        var serviceTime = Tent.ServiceTime;
        _bubble?.ShowWaiting(serviceTime is null && _progress < 1);
        if (serviceTime is { } seconds)
            _progress += Clock.Delta / MathF.Max(0.01f, seconds);
        _bubble?.ShowProgress(_progress);
        if (_progress < 1 || Tent.CollectionZone?.CollectTriggerZone is not { CurrencyTween: null })
            return;

        _isPaying = true;
        _traderOrders.Pay(Tent, Agent, _order, () =>
        {
            Tent.PurchaseProcessComplete();
            End();
        });
    }

    private void ChooseOrder()
    {
        _waitedSeconds = 0;
        if (_order is { } previousOrder)
            Tent.Stock.CancelReservation(Agent.Entity, previousOrder.Id);

        _order = _traderOrders.Choose(Tent, Agent);
        if (_order is { } newOrder)
            _bubble?.ShowOrder(newOrder);
        else
            _bubble?.HideStates();
    }

    private bool TryStart(CurrencyAmount order)
    {
        if (!Tent.Stock.TryStart(Agent.Entity, order))
            return false;

        _isStarted = true;
        _bubble?.ShowOrder(order);
        Walker.ApplyAnimationTrigger(UnitAnimations.Buy);
        return true;
    }

    /// <summary>Called in every frame in which the stall can't serve the order.</summary>
    private void WaitForGoods(CurrencyAmount order)
    {
        if (_bubble is { IsErrorRoot.Active: false })
            _bubble.ShowOrder(order, isMissing: true);
        if (Tent.Stock.HasAnyFor(Agent.Entity))
            _waitedSeconds += Clock.Delta;
        if (_waitedSeconds >= MaxWaitSeconds)
            ChooseOrder();
    }
}
