namespace Engine.Loop;

/// <summary>Running tasks in the order in which they were started. Running them doesn't allocate memory.</summary>
internal sealed class TaskList<T> where T : LoopTask
{
    private readonly List<T> _tasks = [];
    private bool _isRunning;

    public int Count => _tasks.Count;

    public T this[int index] => _tasks[index];

    public void Add(T task) => _tasks.Add(task);

    public void Run(Clock clock)
    {
        if (_isRunning)
            return;

        _isRunning = true;

        // Tasks that are started meanwhile are added behind these, and have their first turn in the next frame.
        var count = _tasks.Count;
        var keptCount = 0;
        for (var i = 0; i < count; i++)
        {
            var task = _tasks[i];
            var continues = task.Step(clock);
            if (!continues)
                continue;

            if (keptCount != i)
                _tasks[keptCount] = task;
            keptCount++;
        }

        if (keptCount < count)
            _tasks.RemoveRange(keptCount, count - keptCount);
        _isRunning = false;
    }

    public void KillAll()
    {
        for (var i = 0; i < _tasks.Count; i++)
            _tasks[i].Kill();
    }
}
