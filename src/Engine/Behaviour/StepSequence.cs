namespace Engine.Behaviour;

/// <summary>
/// Runs actions one after the other. If one fails, the sequence fails too or, if it is endless, starts again.
/// </summary>
internal sealed class StepSequence(ActionTask[] steps, bool isEndless) : ActionTask
{
    private int _index;

    internal override void Attach(BehaviourRunner runner)
    {
        base.Attach(runner);
        foreach (var step in steps)
            step.Attach(runner);
    }

    protected override void OnExecute()
    {
        _index = 0;
        steps[0].Begin();
    }

    protected override void OnUpdate()
    {
        // Steps that end at once are followed by the next one in the same frame, but only for one round.
        for (var remainingSteps = steps.Length; remainingSteps > 0 && IsActive; remainingSteps--)
        {
            steps[_index].Update();
            if (!IsActive || steps[_index].Status == ActionStatus.Running)
                return;

            var isFailed = steps[_index].Status == ActionStatus.Failed;
            if (!isEndless && (isFailed || _index == steps.Length - 1))
            {
                End(!isFailed);
                return;
            }

            _index = isFailed ? 0 : (_index + 1) % steps.Length;
            steps[_index].Begin();
            if (isFailed)
                return;
        }
    }

    protected override void OnStop() => steps[_index].Reset();
}
