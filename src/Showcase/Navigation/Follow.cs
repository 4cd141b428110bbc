namespace Showcase.Navigation;

/// <summary>Keeps walking to a place that may move, and looks where it looks when it is there.</summary>
internal sealed class Follow(Func<NavigationAgent, (Vector3 Place, Vector3 Direction)> find,
    float speed) : ActionTask<NavigationAgent>
{
    protected override void OnExecute() => Agent.Speed = speed;

    protected override void OnUpdate()
    {
        var (place, direction) = find(Agent);
        Agent.SetDestination(place);
        if (Agent.RemainingDistance < 0.15f)
            Transform.Forward = Vector3.Lerp(Transform.Forward, direction, MathF.Min(1, Clock.Delta * 8));
    }

    protected override void OnStop() => Agent.ResetPath();
}
