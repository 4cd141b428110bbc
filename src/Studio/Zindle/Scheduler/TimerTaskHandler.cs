/*
 * Runs an action once, in the first pass in which the handler's own summed time has reached the
 * task's end, then drops it, even if it threw.
 */
namespace Zindle.Scheduler;

public sealed class TimerTaskHandler : ATaskHandler<TimerTaskHandler.Task>
{
    private double _time;

    protected override bool DropsFailed => true;

    public TaskDisposable AddTask(float delay, Action onElapsed) =>
        AddTask(new Task { TimeEnd = _time + delay, OnElapsed = onElapsed });

    public override void Process(float deltaTime)
    {
        // Time advances before the tasks are checked, so a delay of 0 ends in the next pass.
        _time += deltaTime;
        base.Process(deltaTime);
    }

    protected override bool Process(float deltaTime, ref Task task)
    {
        if (task.TimeEnd > _time)
            return false;

        task.OnElapsed();
        return true;
    }

    public struct Task : ITask
    {
        public int Id { get; set; }

        public double TimeEnd;
        public Action OnElapsed;
    }
}
