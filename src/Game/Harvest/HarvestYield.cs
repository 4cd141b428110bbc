namespace Game.Harvest;

/// <summary>Converts damage into goods. Fractions are kept until the following hits complete them.</summary>
public sealed class HarvestYield
{
    private double _accumulatedAmount;
    private long _givenAmount;

    public void Reset()
    {
        _accumulatedAmount = 0;
        _givenAmount = 0;
    }

    /// <param name="fraction">The damage as a fraction of the total health, from 0 to 1.</param>
    /// <param name="isLast">Whether nothing is left after this hit.</param>
    /// <param name="amount">Total yield of the object.</param>
    /// <returns>Amount to give out now.</returns>
    public long Take(double fraction, bool isLast, long amount)
    {
        _accumulatedAmount += fraction * amount;

        // The last hit yields the rest, since the sum of the fractions can be too small because of rounding. Every object
        // yields at least 1.
        var hitAmount = isLast
            ? Math.Max(amount, 1) - _givenAmount
            : Math.Min((long)_accumulatedAmount, amount - _givenAmount);
        if (hitAmount <= 0)
            return 0;

        _accumulatedAmount -= hitAmount;
        _givenAmount += hitAmount;
        return hitAmount;
    }
}
