using Engine.Scenes;
using Engine.Tweens;

namespace Game.Goods;

/// <summary>Lets gains fly over the screens to their counters, where they are counted.</summary>
internal sealed class CounterFlights(CurrencyFlights flights, GoodsUnderway underway,
    ICurrencyController currencies, SceneObject owner)
{
    private const float LongestSeconds = 3;

    /// <summary>A few items.</summary>
    public Tween Send(CurrencyAmount amount, Transform root) => Send(amount, root,
        LootShares.ToCounter(amount.Amount, amount.Currency!.ItemFlyRate, amount.Currency.MaxFlyItems), null);

    /// <summary>As many items as fly there in time.</summary>
    public Tween SendGradually(CurrencyAmount amount, Transform root, Action<LootAnimation>? landed)
    {
        var data = amount.Currency!.LootData?.LootFlyToResourceData ?? new LootFlyToResourceData();
        var longest = data.MaxSpendDuration > 0 ? data.MaxSpendDuration : LongestSeconds;
        return Send(amount, root, LootShares.Gradual(amount.Amount, data.SpendDelayInSequence, longest), landed);
    }

    private Sequence Send(CurrencyAmount amount, Transform root, IEnumerable<long> shares, Action<LootAnimation>? landed)
    {
        // Its items stand for it from now on.
        underway.Settle(amount);
        var currency = amount.Currency!;
        var spacing = currency.LootData?.LootFlyToResourceData.SpendDelayInSequence ?? 0.2f;
        var flight = new Sequence().EndWith(owner);
        var index = 0;
        foreach (var share in shares)
        {
            var carried = new CurrencyAmount(currency, share);
            currencies.AddTransaction(carried);
            flight.CallAt(spacing * index++, () => Launch(carried, root, landed));
        }

        return flight;
    }

    private void Launch(CurrencyAmount carried, Transform root, Action<LootAnimation>? landed)
    {
        // Without a place to start from it is counted when its time is up.
        if (!root.Exists())
            return;
        var item = flights.Spawn(carried.Currency!, carried.Amount, root.Position);
        item.SetCurrencyAmount(carried);
        item.FlyToResourcesPanel(root, _ =>
        {
            currencies.CompleteTransaction(carried);
            landed?.Invoke(item);
            item.DestroyProcess();
        });
    }
}
