namespace Engine.Behaviour;

/// <summary>Does the action as long as the condition holds, and begins it anew when it holds again.</summary>
internal sealed class OnlyWhile(ActionTask action, ConditionTask condition) : ActionTask
{
    private bool _isDoing;

    internal override void Attach(BehaviourRunner runner)
    {
        base.Attach(runner);
        condition.Attach(runner);
        action.Attach(runner);
    }

    protected override void OnExecute() => _isDoing = false;

    protected override void OnUpdate()
    {
        var shallDo = condition.Check();
        if (shallDo != _isDoing)
        {
            _isDoing = shallDo;
            if (shallDo)
                action.Begin();
            else
                action.Reset();
        }

        action.Update();
    }

    protected override void OnStop() => action.Reset();
}
