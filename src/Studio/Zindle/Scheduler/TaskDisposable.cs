namespace Zindle.Scheduler;

/// <summary>
/// Cancels a scheduled call. It may be copied, disposed twice or disposed too late: only a waiting call is touched.
/// </summary>
public readonly struct TaskDisposable : IDisposable
{
    /// <summary>Nothing scheduled. Fields that hold a handle start like this.</summary>
    public static readonly TaskDisposable Empty = new(0, static _ => { });

    private readonly int _taskId;
    private readonly Action<int>? _killTask;

    internal TaskDisposable(int taskId, Action<int> killTask)
    {
        _taskId = taskId;
        _killTask = killTask;
    }

    public void Dispose() => _killTask?.Invoke(_taskId);
}
