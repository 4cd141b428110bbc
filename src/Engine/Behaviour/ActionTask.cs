namespace Engine.Behaviour;

internal enum ActionStatus
{
    Resting,
    Running,
    Succeeded,
    Failed,
}

/// <summary>Something that a unit does over one or many frames, until it ends by itself or is interrupted.</summary>
public abstract class ActionTask : GraphTask
{
    internal ActionStatus Status { get; private set; }

    protected bool IsActive => Status == ActionStatus.Running;

    /// <summary>When it begins; the first update follows in the same frame.</summary>
    protected virtual void OnExecute()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    /// <summary>When it has ended, and when it is interrupted.</summary>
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

    /// <summary>Whatever it throws is logged; it goes on in the next frame.</summary>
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

/// <summary>An action of something on the unit's object: its view, its transform, its navigation agent.</summary>
public abstract class ActionTask<TAgent> : ActionTask where TAgent : class
{
    private TAgent? _agent;

    protected TAgent Agent => _agent ??= FindAgent<TAgent>();
}
