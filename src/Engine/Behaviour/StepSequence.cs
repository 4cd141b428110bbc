namespace Engine.Behaviour;

/// <summary>
/// Steps one after another. It fails with the first that fails, unless it is endless: then it begins anew.
/// </summary>
internal sealed class StepSequence(ActionTask[] steps, bool isEndless) : ActionTask
{
    private int _at;

    internal override void Attach(BehaviourRunner runner)
    {
        base.Attach(runner);
        foreach (var step in steps)
            step.Attach(runner);
    }

    protected override void OnExecute()
    {
        _at = 0;
        steps[0].Begin();
    }

    protected override void OnUpdate()
    {
        // Steps that end at once follow each other in the same frame, but no more than a whole round of them.
        for (var left = steps.Length; left > 0 && IsActive; left--)
        {
            steps[_at].Update();
            if (!IsActive || steps[_at].Status == ActionStatus.Running)
                return;
            var isFailed = steps[_at].Status == ActionStatus.Failed;
            if (!isEndless && (isFailed || _at == steps.Length - 1))
            {
                End(!isFailed);
                return;
            }

            _at = isFailed ? 0 : (_at + 1) % steps.Length;
            steps[_at].Begin();
            if (isFailed)
                return;
        }
    }

    protected override void OnStop() => steps[_at].Reset();
}
