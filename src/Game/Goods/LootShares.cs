namespace Game.Goods;

/// <summary>What each of the flying items carries when an amount is sent on its way.</summary>
public static class LootShares
{
    private const float UsualSeconds = 3;

    /// <summary>One each, or as many more as it takes to be through in time. The last one carries the rest.</summary>
    /// <param name="spacing">Seconds between two items.</param>
    /// <param name="longest">Seconds that all of them may take; 0 for the usual time.</param>
    public static IEnumerable<long> Gradual(long amount, float spacing, float longest)
    {
        if (longest <= 0)
            longest = UsualSeconds;
        var seconds = Math.Max(spacing, 0.01f) * amount;
        return InParts(amount, seconds > longest ? (long)MathF.Ceiling(seconds / longest) : 1);
    }

    /// <summary>A few items; the first carries what is left over.</summary>
    public static IEnumerable<long> ToCounter(long amount, int rate, int most)
    {
        long each = Math.Max(1, rate);
        if (amount > each * most)
            each = DivideUp(amount, Math.Max(1, most));
        return InParts(amount, each).Reverse();
    }

    /// <summary>As many pieces as may lie there, alike as far as that is possible.</summary>
    public static IEnumerable<long> OnGround(long amount, int most)
    {
        if (amount < most)
            return Enumerable.Repeat(1L, (int)Math.Max(0, amount));
        return Split(amount, most);
    }

    private static IEnumerable<long> Split(long amount, int most)
    {
        var left = amount;
        for (var i = 0; i < most && left > 0; i++)
        {
            // Rounding by turns keeps the pieces alike without leaving anything for the end.
            var share = i % 2 == 0 ? (long)Math.Round((double)amount / most) : DivideUp(amount, most);
            share = i == most - 1 ? left : Math.Min(share, left);
            left -= share;
            yield return share;
        }
    }

    private static IEnumerable<long> InParts(long amount, long each)
    {
        for (var left = amount; left > 0; left -= each)
            yield return Math.Min(each, left);
    }

    private static long DivideUp(long amount, long by) => (amount + by - 1) / by;
}
