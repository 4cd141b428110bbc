namespace Engine.Loop;

/// <summary>Seconds that run down, once or in a beat.</summary>
internal struct Countdown(double seconds, double? period = null)
{
    private double _left = Math.Max(0, seconds);

    /// <summary>True when the time is up. A long frame that missed several beats counts as one; the beat stays.</summary>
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
