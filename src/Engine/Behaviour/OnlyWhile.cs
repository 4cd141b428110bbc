/*
 * Polls the condition on every update and begins or resets the action only when the answer differs
 * from the last one.
 */
namespace Engine.Behaviour;

/// <summary>Runs an action while a condition holds, and restarts it when it holds again.</summary>
internal sealed class OnlyWhile(ActionTask action, ConditionTask condition) : ActionTask
{
    private bool _isRunning;

    internal override void Attach(BehaviourRunner runner)
    {
        base.Attach(runner);
        condition.Attach(runner);
        action.Attach(runner);
    }

    /// <summary>
    /// Lets the first update begin the action if the condition already holds.
    /// </summary>
    protected override void OnExecute() => _isRunning = false;

    protected override void OnUpdate()
    {
        var shouldRun = condition.Check();
        // An action that ends by itself isn't begun again until the condition has failed in
        // between.
        if (shouldRun != _isRunning)
        {
            _isRunning = shouldRun;
            if (shouldRun)
                action.Begin();
            else
                action.Reset();
        }

        action.Update();
    }

    protected override void OnStop() => action.Reset();
}
