/*
 * Runs each added action in the first Process pass that starts after it was added, then drops it,
 * whether it returned or threw.
 */
namespace Zindle.Scheduler;

public sealed class NextUpdateTaskHandler : ATaskHandler<NextUpdateTaskHandler.Task>
{
    protected override bool DropsFailed => true;

    public TaskDisposable AddTask(Action onUpdate) => AddTask(new Task { OnUpdate = onUpdate });

    protected override bool Process(float deltaTime, ref Task task)
    {
        task.OnUpdate();
        return true;
    }

    public struct Task : ITask
    {
        public int Id { get; set; }

        public Action OnUpdate;
    }
}
