namespace Showcase.Navigation;

/// <summary>Walks to a position. Fails if it can't be reached.</summary>
/// <param name="getPosition">Returns the position. Called each time the action starts.</param>
internal sealed class WalkTo(Func<Vector3> getPosition, float speed, float arrivalDistance = 0.3f) : ActionTask<NavigationAgent>
{
    protected override void OnExecute()
    {
        Agent.Speed = speed;
        if (!Agent.SetDestination(getPosition()))
            End(isSuccess: false);
    }

    protected override void OnUpdate()
    {
        if (!Agent.IsPathPending && Agent.RemainingDistance <= arrivalDistance)
            End();
    }

    protected override void OnStop() => Agent.ResetPath();
}
