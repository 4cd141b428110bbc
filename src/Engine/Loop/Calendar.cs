namespace Engine.Loop;

/// <summary>
/// The date and time of the outside world, read once a frame. While the program runs it never goes back: whoever puts the
/// computer's clock right has to wait for nothing longer, and the next start begins with the right time. Whoever puts it
/// to and fro gains nothing by it.
/// </summary>
public sealed class Calendar
{
    /// <summary>No frame takes so long: somebody has set the clock, or the computer has slept.</summary>
    private static readonly TimeSpan Leap = TimeSpan.FromMinutes(1);

    private readonly Func<DateTime> _outside;
    private DateTime _last;
    private TimeSpan _ahead;

    public Calendar(Func<DateTime> outside)
    {
        _outside = outside;
        UtcNow = _last = outside();
    }

    public DateTime UtcNow { get; private set; }

    public void Read()
    {
        var now = _outside();
        var step = now - _last;
        if (step < TimeSpan.Zero)
            _ahead -= step;
        else if (step > Leap)
            _ahead = _ahead > step ? _ahead - step : TimeSpan.Zero;
        _last = now;
        UtcNow = now + _ahead;
    }
}
