namespace Engine.Loop;

/// <summary>Counts down a number of seconds, once or periodically.</summary>
internal struct Countdown(double seconds, double? period = null)
{
    private double _left = Math.Max(0, seconds);

    /// <summary>
    /// Returns true when the time is up. Several periods in a single long frame count as one, and the rhythm stays the
    /// same.
    /// </summary>
    public bool Pass(double delta)
    {
        _left -= delta;
        if (_left > Clock.Rounding)
            return false;

        if (period is { } beat)
            _left = beat > 0 ? beat + _left % beat : 0;
        return true;
    }
}
