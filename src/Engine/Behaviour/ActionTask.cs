namespace Engine.Behaviour;

internal enum ActionStatus
{
    Resting,
    Running,
    Succeeded,
    Failed,
}

/// <summary>An action of a unit. It runs for one or more frames until it ends by itself or is interrupted.</summary>
public abstract class ActionTask : GraphTask
{
    internal ActionStatus Status { get; private set; }

    protected bool IsActive => Status == ActionStatus.Running;

    /// <summary>Called at the start. The first update follows in the same frame.</summary>
    protected virtual void OnExecute()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    /// <summary>Called when it has ended or was interrupted.</summary>
    protected virtual void OnStop()
    {
    }

    protected void End(bool isSuccess = true)
    {
        if (!IsActive)
            return;

        Status = isSuccess ? ActionStatus.Succeeded : ActionStatus.Failed;
        Guard(static task => ((ActionTask)task).OnStop());
    }

    internal void Begin()
    {
        Status = ActionStatus.Running;
        Guard(static task => ((ActionTask)task).OnExecute());
    }

    /// <summary>Exceptions are logged, and the action continues in the next frame.</summary>
    internal void Update()
    {
        if (IsActive)
            Guard(static task => ((ActionTask)task).OnUpdate());
    }

    /// <summary>Interrupts the action if it runs, and makes it ready to begin again.</summary>
    internal void Reset()
    {
        var wasActive = IsActive;
        Status = ActionStatus.Resting;
        if (wasActive)
            Guard(static task => ((ActionTask)task).OnStop());
    }
}

/// <summary>An action that needs a component of the unit, such as its view or navigation agent.</summary>
public abstract class ActionTask<TAgent> : ActionTask where TAgent : class
{
    private TAgent? _agent;

    protected TAgent Agent => _agent ??= FindAgent<TAgent>();
}
