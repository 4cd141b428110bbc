namespace Engine.Loop;

/// <summary>Counts down a number of seconds, once or periodically.</summary>
internal struct Countdown(double seconds, double? period = null)
{
    private double _remainingSeconds = Math.Max(0, seconds);

    /// <summary>
    /// Lets time pass, and returns whether the countdown has ended. Several periods in a single long frame count as
    /// one, and the rhythm stays the same.
    /// </summary>
    public bool Pass(double delta)
    {
        _remainingSeconds -= delta;
        if (_remainingSeconds > Clock.Tolerance)
            return false;

        if (period is { } periodSeconds)
            _remainingSeconds = periodSeconds > 0 ? periodSeconds + _remainingSeconds % periodSeconds : 0;
        return true;
    }
}
