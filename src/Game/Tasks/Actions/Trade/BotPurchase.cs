/*
 * Runs a customer's purchase as steps spread over many updates. OnUpdate walks him up the queue
 * and, once he stands at its head, calls Buy, which chooses an order, waits for the goods, lets
 * the service time pass and pays. The fields record which step he has reached, so OnExecute must
 * reset them for each run. TraderOrders keeps the bookings of goods, and OnStop gives them back if
 * he leaves before paying.
 */
using Engine.Behaviour;
using Engine.Scenes;
using Game.Models.Currency;
using Game.ObjectComponents.Buildings;
using Game.ObjectComponents.Characters;
using Game.UiViews;

namespace Game.Tasks.Actions.Trade;

/// <summary>Moves up the queue; at its head he orders, waits to be served, pays and is done.</summary>
public sealed class BotPurchase : WalkingTask<CcTrader>
{
    private CurrencyAmount? _order;
    private UiMarketTradeView? _bubble;
    private TraderOrders _orders = null!;
    private bool _isStarted;
    /// <summary>
    /// Set once payment has begun; from then on TraderOrders.Pay releases the booking, not OnStop.
    /// </summary>
    private bool _isPaying;
    private float _time;

    /// <summary>What he faces.</summary>
    public Parameter<SceneObject> BotVariableTarget { get; init; } = Bound<SceneObject>();

    private OcTradeTent Tent => Agent.TradeTent!;

    private int Level => Tent.Entity.BuildingView.BuildingView.Level;

    protected override void OnExecute()
    {
        base.OnExecute();
        (_order, _isStarted, _isPaying, _time) = (null, false, false, 0);
        _orders = Agent.Orders;
        _bubble = Agent.UsedCharacterFormation is { } queue ? Tent.GetDataByCharacterFormation(queue)?.UiMarketTradeView : null;
    }

    protected override void OnUpdate()
    {
        if (Agent is not { CharacterStockData: { } place, UsedCharacterFormation: { } queue })
        {
            End(false);
            return;
        }

        var index = queue.IndexOf(place);
        if (index > 0)
        {
            var ahead = queue.Items[index - 1];
            BotVariableTarget.Value = ahead.Indicator.Object;
            if (ahead.Character is null)
                Agent.MoveUp(ahead);
            // The place is read again here, so that a step made by MoveUp counts in this update.
            GoTo(Agent.CharacterStockData!.Indicator.Position);
        }
        else if (GoTo(place.Indicator.Position))
        {
            BotVariableTarget.Value = Tent.Object;
            Buy();
        }
    }

    protected override void OnStop()
    {
        // Without this, goods booked by a customer who gives up would stay blocked for others.
        if (_order is { } order && !_isPaying)
            TraderOrders.Forget(Tent, Agent.Entity, order.Id);
        _bubble?.HideStates();
    }

    private void Buy()
    {
        if (_isPaying)
            return;
        if (_order is null)
        {
            // Nothing to order leaves this null, and the next update asks again.
            _order = _orders.Choose(Tent, Agent);
            if (_order is { } chosen)
                ShowOrder(chosen);
            return;
        }

        if (!_isStarted)
        {
            // Tried in each update until the goods are there. The service time starts to run only
            // after that.
            if (!TraderOrders.TryStart(Tent, Agent.Entity, _order))
            {
                ShowMissing(true);
                return;
            }

            _isStarted = true;
            ShowMissing(false);
            Walker.SetAnimatorTrigger("buy");
        }

        _time += Clock.Delta;
        // The table value is a duration: at 4, a time of 1 gives a quarter. The lower limit
        // prevents division by zero.
        var progress = _time / MathF.Max(0.01f, Tent.GetDataByBuildingLevel(Level)?.ServiceSpeedBot ?? 1);
        if (_bubble?.ImageProgress is { } clock)
            clock.Fill = progress;
        // A served customer still waits while another payment to this zone is under way.
        if (progress < 1 || Tent.CollectionZone?.CollectTriggerZone is not { CurrencyTween: null })
            return;
        // Set before the call, because Pay runs the callback at once if there is no price or zone.
        _isPaying = true;
        _orders.Pay(Tent, Agent, _order, () =>
        {
            BotVariableTarget.Value = null;
            Tent.PurchaseProcessComplete();
            End();
        });
    }

    private void ShowOrder(CurrencyAmount order)
    {
        if (_bubble is not { IsOkRoot: { } root } bubble)
            return;
        root.Active = true;
        if (bubble.ImageProgress is { } clock)
            clock.Fill = 0;
        bubble.CurrencyView?.Set(order.Currency, order.Amount);
        bubble.CurrencyViewError?.Set(order.Currency, order.Amount);
    }

    private void ShowMissing(bool isMissing)
    {
        // Acts only on a change, as Buy calls this in each update while goods are missing.
        if (_bubble is not { IsErrorRoot: { } root } || root.Active == isMissing)
            return;
        root.Active = isMissing;
        if (_bubble.IsOkRoot is { } ok)
            ok.Active = !isMissing;
    }
}
