namespace Showcase.Navigation;

/// <summary>Runs away from an object, along the shore if necessary.</summary>
internal sealed class RunFrom(Transform danger, float speed) : ActionTask<NavigationAgent>
{
    protected override void OnExecute() => Agent.Speed = speed;

    protected override void OnUpdate()
    {
        // The tiny addition prevents a division by zero if both are at the same position.
        var offset = (Transform.Position - danger.Position) with { Y = 0 } + new Vector3(1e-4f, 0, 0);
        var step = Vector3.Normalize(offset) * 3;
        var ground = Loop.Module<WalkableGround>();
        var destination = Transform.Position;

        // Tries several directions, as the sea may be in the way, and takes the one that leads farthest from the danger.
        for (var turn = -80; turn <= 80; turn += 40)
        {
            var goal = Transform.Position + Vector3.Transform(step, Rotations.Euler(0, turn, 0));
            if (ground.TryFindNearest(goal, 3, Agent.Areas, out var reachable)
                && Vector3.Distance(reachable, danger.Position) > Vector3.Distance(destination, danger.Position) + 0.1f)
            {
                destination = reachable;
            }
        }

        Agent.SetDestination(destination);
    }

    protected override void OnStop() => Agent.ResetPath();
}
