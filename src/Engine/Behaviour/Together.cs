namespace Engine.Behaviour;

/// <summary>Runs actions at the same time. It ends when the first one ends, with the same result.</summary>
internal sealed class Together(ActionTask[] actions) : ActionTask
{
    internal override void Attach(BehaviourRunner runner)
    {
        base.Attach(runner);
        foreach (var action in actions)
            action.Attach(runner);
    }

    protected override void OnExecute()
    {
        for (var i = 0; i < actions.Length && IsActive; i++)
            actions[i].Begin();
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < actions.Length && IsActive; i++)
            actions[i].Update();
        if (actions[0].Status is ActionStatus.Succeeded or ActionStatus.Failed)
            End(actions[0].Status == ActionStatus.Succeeded);
    }

    protected override void OnStop()
    {
        foreach (var action in actions)
            action.Reset();
    }
}
