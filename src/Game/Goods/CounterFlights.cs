using Game.Tables;

namespace Game.Goods;

/// <summary>Lets rewards fly to their counters on the screen. They are added to the player's balance when they arrive.</summary>
public sealed class CounterFlights(CurrencyFlights currencyFlights, GoodsInTransit goodsInTransit,
    ICurrencyController currencyController)
{
    /// <summary>Sends a small number of items.</summary>
    public Tween SpendToResourcePanel(CurrencyAmount amount, Transform root)
    {
        var currency = amount.Currency!;
        return Send(amount, root, LootShares.ToCounter(amount.Amount, currency.ItemFlyRate, currency.MaxFlyItems));
    }

    /// <summary>Sends as many items as possible within the maximum duration.</summary>
    public Tween SpendGradualToResourcePanel(CurrencyAmount amount, Transform root)
    {
        var data = amount.Currency!.LootData.LootFlyToResourceData;
        return Send(amount, root, LootShares.Gradual(amount.Amount, data.SpendDelayInSequence, data.MaxSpendDuration));
    }

    private Sequence Send(CurrencyAmount amount, Transform root, IEnumerable<long> itemAmounts)
    {
        // The transaction is replaced by one for each item.
        goodsInTransit.RemoveTransaction(amount);

        var currency = amount.Currency!;
        var spacing = currency.LootData.LootFlyToResourceData.SpendDelayInSequence;
        var flight = currencyFlights.NewFlight();
        var index = 0;
        foreach (var value in itemAmounts)
        {
            var itemAmount = new CurrencyAmount(currency, value);
            currencyController.AddTransaction(itemAmount);
            flight.CallAt(spacing * index, () => Launch(itemAmount, root));
            index++;
        }

        return flight;
    }

    private void Launch(CurrencyAmount amount, Transform root)
    {
        // Without a start position, the amount is added when its transaction times out.
        if (!root.Exists())
            return;

        var item = currencyFlights.Spawn(amount, root.Position);
        item.FlyToResourcesPanel(root, _ =>
        {
            currencyController.CompleteTransaction(amount);
            item.DestroyProcess();
        });
    }
}
