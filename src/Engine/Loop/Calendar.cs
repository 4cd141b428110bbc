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
    private DateTime _lastSystemTime;

    /// <summary>How much the system time has been set back while the program runs.</summary>
    private TimeSpan _offset;

    public Calendar(Func<DateTime> readSystemTime)
    {
        _readSystemTime = readSystemTime;
        _lastSystemTime = readSystemTime();
        UtcNow = _lastSystemTime;
    }

    public DateTime UtcNow { get; private set; }

    public void Read()
    {
        var systemTime = _readSystemTime();
        var passedTime = systemTime - _lastSystemTime;
        if (passedTime < TimeSpan.Zero)
            _offset -= passedTime;
        else if (passedTime > MaxFrameTime)
            _offset = _offset > passedTime ? _offset - passedTime : TimeSpan.Zero;

        _lastSystemTime = systemTime;
        UtcNow = systemTime + _offset;
    }
}
