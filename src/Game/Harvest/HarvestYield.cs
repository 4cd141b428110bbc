namespace Game.Harvest;

/// <summary>
/// Turns blows into goods, in proportion to the damage. What is less than a whole piece waits for the next blow.
/// </summary>
public sealed class HarvestYield
{
    private double _accumulated;
    private long _paid;

    public void Reset()
    {
        _accumulated = 0;
        _paid = 0;
    }

    /// <param name="share">Of the whole health, from 0 to 1.</param>
    /// <param name="isLast">Nothing is left after this blow.</param>
    /// <param name="amount">What all of it together yields.</param>
    /// <returns>Pieces to pay out now.</returns>
    public long Take(double share, bool isLast, long amount)
    {
        _accumulated += share * amount;
        // The last blow settles the account: sums of shares may miss the whole by a piece. Nothing yields nothing.
        var pieces = isLast ? Math.Max(amount, 1) - _paid : Math.Min((long)_accumulated, amount - _paid);
        if (pieces <= 0)
            return 0;
        _accumulated -= pieces;
        _paid += pieces;
        return pieces;
    }
}
