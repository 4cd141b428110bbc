namespace Showcase.Navigation;

/// <summary>Walks to a place and is done there; fails where no ground is.</summary>
/// <param name="choose">Asked for the place each time the unit sets out.</param>
internal sealed class WalkTo(Func<Vector3> choose, float speed, float arrival = 0.3f) : ActionTask<NavigationAgent>
{
    protected override void OnExecute()
    {
        Agent.Speed = speed;
        if (!Agent.SetDestination(choose()))
            End(isSuccess: false);
    }

    protected override void OnUpdate()
    {
        if (!Agent.IsPathPending && Agent.RemainingDistance <= arrival)
            End();
    }

    protected override void OnStop() => Agent.ResetPath();
}
