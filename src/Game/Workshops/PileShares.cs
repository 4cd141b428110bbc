using Game.Tables;

namespace Game.Workshops;

/// <summary>Represents the goods on a pile by a limited number of pieces.</summary>
public static class PileShares
{
    /// <summary>
    /// A currency that makes up more than this fraction of the pile gives up one piece for each of the other currencies.
    /// </summary>
    private const float DominantFraction = 0.9f;

    /// <returns>
    /// Approximately <paramref name="maxVisualAmount"/> pieces. The total amount of each currency stays the same.
    /// </returns>
    public static List<CurrencyAmount> ConvertToMaxVisualAmount(IEnumerable<CurrencyAmount> amounts, int maxVisualAmount)
    {
        var totals = new OrderedDictionary<string, (CurrencyData Currency, long Amount)>();
        foreach (var amount in amounts)
        {
            if (amount is { Currency: { } currency, Amount: > 0 })
                totals[currency.Id] = (currency, totals.GetValueOrDefault(currency.Id).Amount + amount.Amount);
        }

        var totalAmount = totals.Values.Sum(static total => total.Amount);
        var pieces = new List<CurrencyAmount>();
        var remainingCurrencies = totals.Count;
        foreach (var (currency, amount) in totals.Values)
        {
            remainingCurrencies--;
            var fraction = (float)amount / totalAmount;
            var roundedCount = (int)MathF.Round(fraction * Math.Min(totalAmount, maxVisualAmount));

            // If several numbers are rounded up, their sum could exceed the maximum.
            var maxCount = maxVisualAmount - pieces.Count - remainingCurrencies;
            var count = Math.Min(roundedCount, maxCount);
            if (fraction > DominantFraction)
                count -= totals.Count - 1;

            AddPieces(pieces, currency, amount, Math.Max(1, count));
        }

        return pieces;
    }

    /// <summary>Divides an amount equally among pieces. The last one gets the rest.</summary>
    private static void AddPieces(List<CurrencyAmount> pieces, CurrencyData currency, long amount, int count)
    {
        for (var i = 1; i <= count; i++)
        {
            var rest = i == count ? amount % count : 0;
            pieces.Add(new CurrencyAmount(currency, amount / count + rest));
        }
    }
}
