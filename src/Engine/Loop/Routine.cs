namespace Engine.Loop;

/// <summary>
/// Work that is spread over frames, written as an iterator:
/// <code>
/// IEnumerable&lt;Wait&gt; Greet()
/// {
///     Wave();
///     yield return Wait.Seconds(1);
///     Bow();
/// }
/// </code>
/// </summary>
public sealed class Routine : LoopTask
{
    private readonly IEnumerator<Wait> _steps;
    private Wait _wait;
    private double _waited;
    private double _waitedUnscaled;
    private bool _isAdvancing;

    internal Routine(IEnumerable<Wait> steps) => _steps = steps.GetEnumerator();

    /// <summary>What the routine threw, if that ended it.</summary>
    public Exception? Error { get; private set; }

    internal void Advance()
    {
        _isAdvancing = true;
        bool goesOn;
        try
        {
            goesOn = _steps.MoveNext();
        }
        finally
        {
            _isAdvancing = false;
        }

        if (IsOver)
        {
            _steps.Dispose();
            return;
        }

        _waited = _waitedUnscaled = 0;
        if (goesOn)
            _wait = _steps.Current;
        else
            Kill();
    }

    internal void Fail(Exception exception)
    {
        Error = exception;
        Kill();
    }

    protected override void OnStep(Clock clock)
    {
        _waited += clock.Delta;
        _waitedUnscaled += clock.UnscaledDelta;
        if (_wait.IsOver(_waited, _waitedUnscaled))
            Advance();
    }

    protected override void OnFailed(Exception exception) => Fail(exception);

    protected override void OnOver()
    {
        _wait.Abandon();
        // An iterator can't be closed from inside its own step; that step closes it when it returns.
        if (!_isAdvancing)
            _steps.Dispose();
    }
}
