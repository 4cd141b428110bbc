namespace Game.Goods;

/// <summary>Divides an amount among the items that represent it.</summary>
public static class LootShares
{
    private const float DefaultSeconds = 3;

    /// <summary>One for each item, or more if the items would take too long. The last item gets the rest.</summary>
    /// <param name="spacing">Seconds between two items.</param>
    /// <param name="maxSeconds">Maximum time for all items in seconds, or 0 for the default.</param>
    public static IEnumerable<long> Gradual(long amount, float spacing, float maxSeconds)
    {
        if (maxSeconds <= 0)
            maxSeconds = DefaultSeconds;
        var seconds = Math.Max(spacing, 0.01f) * amount;
        return InParts(amount, seconds > maxSeconds ? (long)MathF.Ceiling(seconds / maxSeconds) : 1);
    }

    /// <summary>At most the given number of items. The first one gets the rest.</summary>
    public static IEnumerable<long> ToCounter(long amount, int rate, int maxItems)
    {
        long each = Math.Max(1, rate);
        if (amount > each * maxItems)
            each = DivideUp(amount, Math.Max(1, maxItems));
        return InParts(amount, each).Reverse();
    }

    /// <summary>At most the given number of items, with amounts that are as equal as possible.</summary>
    public static IEnumerable<long> OnGround(long amount, int maxItems)
    {
        if (amount < maxItems)
            return Enumerable.Repeat(1L, (int)Math.Max(0, amount));

        return Split(amount, maxItems);
    }

    private static IEnumerable<long> Split(long amount, int maxItems)
    {
        var left = amount;
        for (var i = 0; i < maxItems && left > 0; i++)
        {
            // Alternates between two ways of rounding, so that the last item doesn't get a much larger or smaller amount.
            var part = i % 2 == 0 ? (long)Math.Round((double)amount / maxItems) : DivideUp(amount, maxItems);
            part = i == maxItems - 1 ? left : Math.Min(part, left);
            left -= part;
            yield return part;
        }
    }

    private static IEnumerable<long> InParts(long amount, long each)
    {
        for (var left = amount; left > 0; left -= each)
            yield return Math.Min(each, left);
    }

    private static long DivideUp(long amount, long by) => (amount + by - 1) / by;
}
