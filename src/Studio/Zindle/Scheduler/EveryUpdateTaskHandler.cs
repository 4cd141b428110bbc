/*
 * Calls each added delegate once per Process pass with the delta time, until its TaskDisposable is
 * disposed or the handler is cleared, even if it throws.
 */
namespace Zindle.Scheduler;

public delegate void OnEveryUpdate(float deltaTime);

public sealed class EveryUpdateTaskHandler : ATaskHandler<EveryUpdateTaskHandler.Task>
{
    public TaskDisposable AddTask(OnEveryUpdate onUpdate) => AddTask(new Task { OnUpdate = onUpdate });

    protected override bool Process(float deltaTime, ref Task task)
    {
        task.OnUpdate(deltaTime);
        return false;
    }

    public struct Task : ITask
    {
        public int Id { get; set; }

        public OnEveryUpdate OnUpdate;
    }
}
