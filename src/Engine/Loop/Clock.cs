namespace Engine.Loop;

/// <summary>
/// All times of the game. Scaled time is game time, which stops while anything holds it. Unscaled time always
/// continues.
/// </summary>
public sealed class Clock
{
    /// <summary>Largest game time of a single frame, in seconds, so that nothing jumps after a stall.</summary>
    public const float MaxDelta = 0.1f;

    public const float FixedDelta = 1f / 50;

    /// <summary>
    /// Tolerance in seconds when a time is due, since the frames of a second don't add up to exactly one.
    /// </summary>
    internal const float Tolerance = 1e-4f;

    private readonly Holds _holds = new();
    private readonly DateTime? _virtualStart;
#pragma warning disable RS0030 // All other code gets the time from this class.
    private readonly Calendar _calendar = new(static () => DateTime.UtcNow);
#pragma warning restore RS0030

    /// <summary>Unscaled time in thirtieths of a second.</summary>
    private long _thirtieths;

    private long _previousThirtieths;

    /// <param name="virtualStart">If given, the calendar starts here and only advances with the frames.</param>
    internal Clock(DateTime? virtualStart) => _virtualStart = virtualStart;

    public long Frame { get; private set; }

    /// <summary>Game time in seconds.</summary>
    public double Time { get; private set; }

    public float Delta { get; private set; }

    public double UnscaledTime { get; private set; }

    public float UnscaledDelta { get; private set; }

    public float Scale { get; set; } = 1;

    public bool IsHeld => _holds.Any;

    /// <summary>Whether time only advances with the frames, however fast they run.</summary>
    public bool IsVirtual => _virtualStart is not null;

    public DateTime UtcNow => _virtualStart?.AddSeconds(UnscaledTime) ?? _calendar.UtcNow;

    /// <summary>Stops game time until the returned object is disposed. Several callers can hold it at once.</summary>
    public IDisposable Hold() => _holds.Take();

    /// <summary>
    /// Whether the number of thirtieths of a second has passed a multiple of <paramref name="count"/> in this frame.
    /// Rules that were tuned in frames use this: they keep their pace at any frame rate, and never miss a turn.
    /// </summary>
    /// <param name="turn">Spreads the work of many objects over several frames, if each uses another number.</param>
    public bool EveryThirtieths(int count, int turn = 0) =>
        (_thirtieths + turn) / count != (_previousThirtieths + turn) / count;

    internal void Advance(double seconds)
    {
        Frame++;
        _calendar.Read();
        UnscaledDelta = (float)seconds;
        UnscaledTime += seconds;
        Delta = IsHeld ? 0 : Math.Min((float)seconds, MaxDelta) * Scale;
        Time += Delta;
        _previousThirtieths = _thirtieths;
        _thirtieths = (long)(UnscaledTime * 30 + Tolerance);
    }
}
