namespace Engine.Loop;

/// <summary>
/// The date and time of the outside world, read once a frame. While the program runs it never goes back: whoever puts the
/// computer's clock right has to wait for nothing longer, and the next start begins with the right time.
/// </summary>
public sealed class Calendar
{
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
        if (now < _last)
            _ahead += _last - now;
        _last = now;
        UtcNow = now + _ahead;
    }
}
