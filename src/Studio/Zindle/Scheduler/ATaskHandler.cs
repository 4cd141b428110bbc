namespace Zindle.Scheduler;

public interface ITask
{
    int Id { get; set; }
}

public interface ITaskHandler
{
    void Process(float deltaTime);

    void Clear();
}

/// <summary>
/// Base class for handlers of one type of scheduled tasks. Tasks can add and cancel others while they run: cancelled ones
/// are skipped, and new ones run in the next update.
/// </summary>
public abstract class ATaskHandler<TTask> : ITaskHandler where TTask : struct, ITask
{
    private readonly Dictionary<int, int> _taskIndexById = [];
    private readonly List<TTask> _activeTasks = [];
    private readonly Action<int> _killTaskCached;
    private TTask[] _executeTaskBuffer = [];
    private int _lastTaskId;

    protected ATaskHandler() => _killTaskCached = KillTask;

    /// <summary>
    /// Whether a task is removed if it throws an exception. One-time tasks would otherwise run again in every frame.
    /// </summary>
    protected virtual bool DropsFailed => false;

    public virtual void Clear()
    {
        _taskIndexById.Clear();
        _activeTasks.Clear();
    }

    public virtual void Process(float deltaTime)
    {
        var count = _activeTasks.Count;
        if (count == 0)
            return;

        if (_executeTaskBuffer.Length < count)
            Array.Resize(ref _executeTaskBuffer, (int)(count * 1.5f));
        _activeTasks.CopyTo(_executeTaskBuffer);
        for (var i = 0; i < count; i++)
        {
            var id = _executeTaskBuffer[i].Id;
            if (_taskIndexById.ContainsKey(id) && ProcessSafely(deltaTime, ref _executeTaskBuffer[i]))
                KillTask(id);
        }

        Array.Clear(_executeTaskBuffer, 0, count);
    }

    /// <summary>Runs a task and returns whether it can be removed.</summary>
    protected abstract bool Process(float deltaTime, ref TTask task);

    protected TaskDisposable AddTask(TTask task)
    {
        _lastTaskId++;
        task.Id = _lastTaskId;
        _taskIndexById.Add(task.Id, _activeTasks.Count);
        _activeTasks.Add(task);
        return new TaskDisposable(task.Id, _killTaskCached);
    }

    /// <summary>Stores a changed copy of a task, since tasks are structs.</summary>
    protected void UpdateTask(in TTask task)
    {
        if (_taskIndexById.TryGetValue(task.Id, out var index))
            _activeTasks[index] = task;
    }

    /// <summary>Runs a task and logs its exceptions. Returns whether it can be removed.</summary>
    private bool ProcessSafely(float deltaTime, ref TTask task)
    {
        try
        {
            return Process(deltaTime, ref task);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
            return DropsFailed;
        }
    }

    private void KillTask(int taskId)
    {
        if (!_taskIndexById.Remove(taskId, out var index))
            return;

        var lastIndex = _activeTasks.Count - 1;
        if (index != lastIndex)
        {
            _activeTasks[index] = _activeTasks[lastIndex];
            _taskIndexById[_activeTasks[index].Id] = index;
        }

        _activeTasks.RemoveAt(lastIndex);
    }
}
