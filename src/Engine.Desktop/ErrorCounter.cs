namespace Engine.Desktop;

/// <summary>Thrown at the end of a run in which errors were logged.</summary>
public sealed class FaultyRunException(int count) : Exception($"Errors logged during the run: {count}");

/// <summary>Counts the errors that are logged until it is disposed.</summary>
internal sealed class ErrorCounter : IDisposable
{
    private int _count;

    public ErrorCounter() => Log.Written += Count;

    public void ThrowIfAny()
    {
        if (_count > 0)
            throw new FaultyRunException(_count);
    }

    public void Dispose() => Log.Written -= Count;

    private void Count(LogRecord record)
    {
        if (record.Level >= LogLevel.Error)
            Interlocked.Increment(ref _count);
    }
}
