namespace Zindle.Scheduler;

/// <summary>
/// Cancels a scheduled task. It can be copied, and disposing it twice or after the task has ended does nothing.
/// </summary>
public readonly struct TaskDisposable : IDisposable
{
    /// <summary>No task. Initial value for fields.</summary>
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
