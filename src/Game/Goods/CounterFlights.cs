namespace Game.Goods;

/// <summary>Lets gains fly over the screens to their counters, where they are counted.</summary>
public sealed class CounterFlights(CurrencyFlights flights, GoodsUnderway underway,
    ICurrencyController currencyController)
{
    /// <summary>A few items.</summary>
    public Tween SpendToResourcePanel(CurrencyAmount amount, Transform root) => Send(amount, root,
        LootShares.ToCounter(amount.Amount, CurrencyData.ItemFlyRate, CurrencyData.MaxFlyItems));

    /// <summary>As many items as fly there in time.</summary>
    public Tween SpendGradualToResourcePanel(CurrencyAmount amount, Transform root)
    {
        var data = amount.Currency!.LootData.LootFlyToResourceData;
        return Send(amount, root, LootShares.Gradual(amount.Amount, data.SpendDelayInSequence, data.MaxSpendDuration));
    }

    private Sequence Send(CurrencyAmount amount, Transform root, IEnumerable<long> shares)
    {
        // Its items stand for it from now on.
        underway.Settle(amount);
        var currency = amount.Currency!;
        var spacing = currency.LootData.LootFlyToResourceData.SpendDelayInSequence;
        var flight = flights.NewFlight();
        var index = 0;
        foreach (var share in shares)
        {
            var carried = new CurrencyAmount(currency, share);
            currencyController.AddTransaction(carried);
            flight.CallAt(spacing * index++, () => Launch(carried, root));
        }

        return flight;
    }

    private void Launch(CurrencyAmount carried, Transform root)
    {
        // Without a place to start from it is counted when its time is up.
        if (!root.Exists())
            return;
        var item = flights.Spawn(carried, root.Position);
        item.FlyToResourcesPanel(root, _ =>
        {
            currencyController.CompleteTransaction(carried);
            item.DestroyProcess();
        });
    }
}
