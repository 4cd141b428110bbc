namespace Game.Goods;

/// <summary>Divides an amount among the items that represent it.</summary>
public static class LootShares
{
    private const float DefaultMaxSeconds = 3;

    /// <summary>Minimum time between two items, in seconds.</summary>
    private const float MinSpacing = 0.01f;

    /// <summary>
    /// Returns the amount of each item. It is 1, or more if so many items would take too long. The last item gets the rest.
    /// </summary>
    /// <param name="spacing">Seconds between two items.</param>
    /// <param name="maxSeconds">Maximum time for all items in seconds, or 0 for the default.</param>
    public static IEnumerable<long> Gradual(long amount, float spacing, float maxSeconds)
    {
        if (maxSeconds <= 0)
            maxSeconds = DefaultMaxSeconds;

        var seconds = Math.Max(spacing, MinSpacing) * amount;
        var itemAmount = seconds > maxSeconds ? (long)MathF.Ceiling(seconds / maxSeconds) : 1;
        return InParts(amount, itemAmount);
    }

    /// <summary>Returns the amounts of at most the given number of items. The first one gets the rest.</summary>
    /// <param name="rate">Amount of an item, unless there would be too many items.</param>
    public static IEnumerable<long> ToCounter(long amount, int rate, int maxItems)
    {
        long itemAmount = Math.Max(1, rate);
        if (amount > itemAmount * maxItems)
            itemAmount = DivideUp(amount, Math.Max(1, maxItems));
        return InParts(amount, itemAmount).Reverse();
    }

    /// <summary>Returns the amounts of at most the given number of items, which are roughly equal.</summary>
    public static IEnumerable<long> OnGround(long amount, int maxItems)
    {
        if (amount < maxItems)
            return Enumerable.Repeat(1L, (int)Math.Max(0, amount));

        return Split(amount, maxItems);
    }

    private static IEnumerable<long> Split(long amount, int maxItems)
    {
        var remainingAmount = amount;
        for (var i = 0; i < maxItems && remainingAmount > 0; i++)
        {
            // Alternates between two ways of rounding, so that the last item doesn't get a much larger or smaller amount.
            var itemAmount = i % 2 == 0 ? (long)Math.Round((double)amount / maxItems) : DivideUp(amount, maxItems);
            itemAmount = i == maxItems - 1 ? remainingAmount : Math.Min(itemAmount, remainingAmount);
            remainingAmount -= itemAmount;
            yield return itemAmount;
        }
    }

    private static IEnumerable<long> InParts(long amount, long itemAmount)
    {
        for (var remainingAmount = amount; remainingAmount > 0; remainingAmount -= itemAmount)
            yield return Math.Min(itemAmount, remainingAmount);
    }

    private static long DivideUp(long amount, long divisor) => (amount + divisor - 1) / divisor;
}
