namespace Zindle.Scheduler;

public sealed class TimerIntervalTaskHandler : ATaskHandler<TimerIntervalTaskHandler.Task>
{
    private double _time;

    public TaskDisposable AddTask(float delay, Action onElapsed) =>
        AddTask(new Task { Interval = delay, TimeEnd = _time + delay, OnElapsed = onElapsed });

    public override void Process(float deltaTime)
    {
        _time += deltaTime;
        base.Process(deltaTime);
    }

    protected override bool Process(float deltaTime, ref Task task)
    {
        // Unlike timers, intervals don't end exactly at their time, but after it. So even an interval of 0 rests while the
        // game is paused.
        if (task.TimeEnd >= _time)
            return false;

        try
        {
            task.OnElapsed();
        }
        finally
        {
            // The next interval starts now: calls that were missed in a long frame aren't made up for.
            task.TimeEnd = _time + task.Interval;
            UpdateTask(task);
        }

        return false;
    }

    public struct Task : ITask
    {
        public int Id { get; set; }

        public float Interval;
        public double TimeEnd;
        public Action OnElapsed;
    }
}
