namespace Showcase.Navigation;

/// <summary>Keeps walking to a position, which may move, and turns in the given direction there.</summary>
internal sealed class Follow(Func<NavigationAgent, (Vector3 Position, Vector3 Direction)> getTarget,
    float speed) : ActionTask<NavigationAgent>
{
    protected override void OnExecute() => Agent.Speed = speed;

    protected override void OnUpdate()
    {
        var (position, direction) = getTarget(Agent);
        Agent.SetDestination(position);
        if (Agent.RemainingDistance < 0.15f)
            Transform.Forward = Vector3.Lerp(Transform.Forward, direction, MathF.Min(1, Clock.Delta * 8));
    }

    protected override void OnStop() => Agent.ResetPath();
}
