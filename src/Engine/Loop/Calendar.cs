namespace Engine.Loop;

/// <summary>
/// Real date and time, read once a frame. It never goes back while the program runs: if the computer's clock is
/// set back, time continues from where it was, so that waiting times don't get longer. The next start uses the
/// clock as it is. Setting the clock back and forth gains the player nothing.
/// </summary>
public sealed class Calendar
{
    /// <summary>If more time passes between two frames, the clock was set or the computer was asleep.</summary>
    private static readonly TimeSpan MaxFrameTime = TimeSpan.FromMinutes(1);

    private readonly Func<DateTime> _readSystemTime;
    private DateTime _last;
    private TimeSpan _offset;

    public Calendar(Func<DateTime> readSystemTime)
    {
        _readSystemTime = readSystemTime;
        UtcNow = _last = readSystemTime();
    }

    public DateTime UtcNow { get; private set; }

    public void Read()
    {
        var now = _readSystemTime();
        var step = now - _last;
        if (step < TimeSpan.Zero)
            _offset -= step;
        else if (step > MaxFrameTime)
            _offset = _offset > step ? _offset - step : TimeSpan.Zero;
        _last = now;
        UtcNow = now + _offset;
    }
}
