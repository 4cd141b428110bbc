namespace Support;

/// <summary>Records everything that is logged until it is disposed. For tests that expect errors in the log.</summary>
internal sealed class LogRecorder : IDisposable
{
    private readonly List<LogRecord> _records = [];

    public LogRecorder()
    {
        Log.ToConsole = false;
        Log.Written += _records.Add;
    }

    public IReadOnlyList<LogRecord> Records => _records;

    public IEnumerable<string> Texts => _records.Select(static record => record.Text);

    public void Dispose() => Log.Written -= _records.Add;
}
