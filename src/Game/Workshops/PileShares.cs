using Game.Goods;

namespace Game.Workshops;

/// <summary>Shows any amount by a few pieces.</summary>
public static class PileShares
{
    /// <summary>From here on a currency leaves one piece to each of the others.</summary>
    private const float Dominant = 0.9f;

    /// <returns>About so many pieces, together as much of each currency as before.</returns>
    public static List<CurrencyAmount> Regroup(IEnumerable<CurrencyAmount> amounts, int maxVisualAmount)
    {
        var totals = new OrderedDictionary<string, (CurrencyData Currency, long Amount)>();
        foreach (var amount in amounts)
        {
            if (amount is { Currency: { } currency, Amount: > 0 })
                totals[currency.Id] = (currency, totals.GetValueOrDefault(currency.Id).Amount + amount.Amount);
        }

        var sum = totals.Values.Sum(static total => total.Amount);
        var pieces = new List<CurrencyAmount>();
        var others = totals.Count;
        foreach (var (currency, amount) in totals.Values)
        {
            var share = (float)amount / sum;
            // All of them rounded up may be more than there are places.
            var count = Math.Min((int)MathF.Round(share * Math.Min(sum, maxVisualAmount)),
                maxVisualAmount - pieces.Count - --others);
            if (share > Dominant)
                count -= totals.Count - 1;
            count = Math.Max(1, count);
            for (var i = 1; i <= count; i++)
                pieces.Add(new CurrencyAmount(currency, amount / count + (i == count ? amount % count : 0)));
        }

        return pieces;
    }
}
