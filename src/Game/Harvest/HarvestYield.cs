namespace Game.Harvest;

/// <summary>Converts damage into goods. Fractions are kept until the following hits complete them.</summary>
public sealed class HarvestYield
{
    private double _accumulated;
    private long _given;

    public void Reset()
    {
        _accumulated = 0;
        _given = 0;
    }

    /// <param name="fraction">The damage as a fraction of the total health, from 0 to 1.</param>
    /// <param name="isLast">Whether nothing is left after this hit.</param>
    /// <param name="amount">Total yield of the object.</param>
    /// <returns>Amount to give out now.</returns>
    public long Take(double fraction, bool isLast, long amount)
    {
        _accumulated += fraction * amount;

        // The last hit yields the rest, since the sum of the fractions can be too small because of rounding. Every object
        // yields at least 1.
        var pieces = isLast ? Math.Max(amount, 1) - _given : Math.Min((long)_accumulated, amount - _given);
        if (pieces <= 0)
            return 0;

        _accumulated -= pieces;
        _given += pieces;
        return pieces;
    }
}
