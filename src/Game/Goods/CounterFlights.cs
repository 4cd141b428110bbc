using Game.Tables;

namespace Game.Goods;

/// <summary>Lets rewards fly to their counters on the screen. They are added to the player's balance when they arrive.</summary>
public sealed class CounterFlights(CurrencyFlights currencyFlights, GoodsInTransit goodsInTransit,
    ICurrencyController currencyController)
{
    /// <summary>Sends a small number of items.</summary>
    /// <param name="source">Where the items start.</param>
    public Tween SpendToResourcePanel(CurrencyAmount amount, Transform source)
    {
        var currency = amount.Currency!;
        return Send(amount, source, LootShares.ToCounter(amount.Amount, currency.ItemFlyRate, currency.MaxFlyItems));
    }

    /// <summary>Sends as many items as possible within the maximum duration.</summary>
    /// <param name="source">Where the items start.</param>
    public Tween SpendGradualToResourcePanel(CurrencyAmount amount, Transform source)
    {
        var data = amount.Currency!.LootData.LootFlyToResourceData;
        return Send(amount, source, LootShares.Gradual(amount.Amount, data.SpendDelayInSequence, data.MaxSpendDuration));
    }

    private Sequence Send(CurrencyAmount amount, Transform source, IEnumerable<long> itemAmounts)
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
            flight.CallAt(spacing * index, () => Launch(itemAmount, source));
            index++;
        }

        return flight;
    }

    private void Launch(CurrencyAmount amount, Transform source)
    {
        // Without a start position, the amount is added when its transaction times out.
        if (!source.Exists())
            return;

        var item = currencyFlights.Spawn(amount, source.Position);
        item.FlyToResourcesPanel(source, _ =>
        {
            currencyController.CompleteTransaction(amount);
            item.DestroyProcess();
        });
    }
}
