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
/// Keeps the waiting calls of one kind. Each pass runs over a snapshot, so calls may add and cancel others; what was
/// cancelled meanwhile is skipped, what was added waits for the next pass.
/// </summary>
public abstract class ATaskHandler<TTask> : ITaskHandler where TTask : struct, ITask
{
    private readonly Dictionary<int, int> _taskIndexById = [];
    private readonly List<TTask> _activeTasks = [];
    private readonly Action<int> _killTaskCached;
    private TTask[] _executeTaskBuffer = [];
    private int _taskId;

    protected ATaskHandler() => _killTaskCached = KillTask;

    /// <summary>Whether a call that throws is given up. Otherwise it would throw in every frame.</summary>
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
            if (_taskIndexById.ContainsKey(id) && IsFinished(deltaTime, ref _executeTaskBuffer[i]))
                KillTask(id);
        }

        Array.Clear(_executeTaskBuffer, 0, count);
    }

    /// <summary>Runs one task; true removes it.</summary>
    protected abstract bool Process(float deltaTime, ref TTask task);

    protected TaskDisposable AddTask(TTask task)
    {
        task.Id = ++_taskId;
        _taskIndexById.Add(task.Id, _activeTasks.Count);
        _activeTasks.Add(task);
        return new TaskDisposable(task.Id, _killTaskCached);
    }

    /// <summary>Stores what a task has changed in its copy.</summary>
    protected void UpdateTask(in TTask task)
    {
        if (_taskIndexById.TryGetValue(task.Id, out var index))
            _activeTasks[index] = task;
    }

    private bool IsFinished(float deltaTime, ref TTask task)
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
        var last = _activeTasks.Count - 1;
        if (index != last)
        {
            _activeTasks[index] = _activeTasks[last];
            _taskIndexById[_activeTasks[index].Id] = index;
        }

        _activeTasks.RemoveAt(last);
    }
}
