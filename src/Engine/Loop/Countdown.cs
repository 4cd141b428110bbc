namespace Engine.Loop;

/// <summary>Seconds that run down, once or in a beat.</summary>
internal struct Countdown(double seconds, double? period = null)
{
    // A thousand frames of a thirtieth don't add up to exactly their seconds.
    private const double Tolerance = 1e-4;

    public double Remaining { get; private set; } = Math.Max(0, seconds);

    /// <summary>True when the time is up. A long frame that missed several beats counts as one; the beat stays.</summary>
    public bool Pass(double delta)
    {
        Remaining -= delta;
        if (Remaining > Tolerance)
            return false;
        if (period is { } beat)
            Remaining = beat > 0 ? beat + Remaining % beat : 0;
        return true;
    }
}
