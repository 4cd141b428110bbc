namespace Engine.Loop;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    private readonly Func<bool>? _isOver;
    private readonly LoopTask? _task;
    private readonly double _seconds;
    private readonly bool _unscaled;
    private readonly bool _ownsTask;

    private Wait(double seconds = 0, bool unscaled = false, Func<bool>? isOver = null, LoopTask? task = null,
        bool ownsTask = false)
    {
        _ownsTask = ownsTask;
        _seconds = seconds;
        _unscaled = unscaled;
        _isOver = isOver;
        _task = task;
    }

    /// <summary>The next frame.</summary>
    public static Wait Frame => default;

    public static Wait Seconds(double seconds, bool unscaled = false) => new(seconds, unscaled);

    /// <summary>Asked once a frame, from the next one on.</summary>
    public static Wait Until(Func<bool> isTrue) => new(isOver: isTrue);

    /// <summary>The end of a tween, a timed call or another routine, however it ends.</summary>
    public static Wait For(LoopTask task) => new(task: task);

    /// <summary>Starts another routine and waits for its end. If it fails, the waiting one fails with it.</summary>
    public static Wait For(IEnumerable<Wait> routine) =>
        new(task: GameLoop.Current.Routines.Start(routine), ownsTask: true);

    internal bool IsOver(double waited, double waitedUnscaled)
    {
        if (_task is Routine { Error: { } error })
            throw new InvalidOperationException($"The awaited routine failed: {error.Message}", error);
        return _task?.IsOver ?? _isOver?.Invoke() ?? (_unscaled ? waitedUnscaled : waited) >= _seconds - 1e-4;
    }

    /// <summary>Nobody waits any longer.</summary>
    internal void Abandon()
    {
        if (_ownsTask)
            _task?.Kill();
    }
}
