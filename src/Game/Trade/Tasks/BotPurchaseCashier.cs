/*
 * Serves the customer's first order in steps over repeated calls of Buy: get the price, let the
 * service time pass, wait for the pile, then pay. When payment completes, the callback resets the
 * state for the next order, and an empty order list ends the task.
 */
using Game.Tables;
using Game.Units;

namespace Game.Trade;

/// <summary>
/// The customer moves up in the queue of a cashier desk. At its head, the customer pays for one order after another.
/// </summary>
public sealed class BotPurchaseCashier : QueueingTask<CcCounterTrader>
{
    private UiMarketTradeView? _bubble;
    private CurrencyAmount? _price;
    private bool _isPaying;
    private float _servedSeconds;

    protected override void OnExecute()
    {
        base.OnExecute();
        _price = null;
        _isPaying = false;
        _servedSeconds = 0;
        _bubble = Agent.UsedCharacterFormation is { } queue
            ? Agent.Cashier?.GetDataByCharacterFormation(queue)?.UiMarketTradeView
            : null;
    }

    protected override void OnStop()
    {
        base.OnStop();
        _bubble?.HideStates();
    }

    protected override void Buy()
    {
        if (_isPaying)
            return;

        if (Agent.CurrencyOrders is not [var order, ..])
        {
            Agent.LeaveQueue();
            End();
            return;
        }

        // The price is fetched once per order and kept until payment completes.
        if (_price is null)
        {
            _price = Agent.Orders.GetPrice(order, Agent);
            _bubble?.ShowOrder(_price);
            Walker.ApplyAnimationTrigger(UnitAnimations.Buy);
        }

        var cashier = Agent.Cashier!;
        _servedSeconds += Clock.Delta;
        // With a ServiceTime of 2, half a second gives 0.25. The lower bound prevents division by
        // zero.
        var progress = _servedSeconds / MathF.Max(0.01f, cashier.ServiceTime);
        _bubble?.ShowProgress(progress);
        if (progress < 1)
            return;

        // Progress is kept while the pile is full or busy, so payment follows once it is free.
        if (cashier.CollectionZone is not { IsFull: false, CollectTriggerZone.CurrencyTween: null } pile)
            return;

        // Set before Pay, so that the callback's reset comes last.
        _isPaying = true;
        Walker.ClearLootFromStack();
        Walker.Animator?.SetBool(AnimationHelper.Stack, false);
        Agent.Orders.Pay(pile, Agent, _price, () =>
        {
            _price = null;
            _isPaying = false;
            _servedSeconds = 0;
            _bubble?.HideStates();
            cashier.PurchaseProcessComplete();
        });
    }
}
