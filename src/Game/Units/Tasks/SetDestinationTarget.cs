using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Sends a unit to its target, or to the tower on which the target stands.</summary>
public sealed class SetDestinationTarget : ActionTask<NavigationAgent>
{
    private Vector3? _lastDestination;

    public Parameter<CharacterView> Target { get; init; } = Bound<CharacterView>();

    public Parameter<float> Speed { get; init; } = Var(BlackBoardNames.SPEED_MOVE);

    protected override void OnExecute()
    {
        if (Target.Value is { } target)
            GoTo(target, (target.OcBuildingTarget?.Transform ?? target.Transform).Position);
        End();
    }

    private void GoTo(CharacterView target, Vector3 position)
    {
        // An unchanged destination is skipped once, and then set again, since the path may have been reset.
        var isUnchanged = _lastDestination is { } last && Vector3.DistanceSquared(last, position) < 1e-10f;
        if (isUnchanged || Vector3.Distance(Transform.Position, position) <= Agent.StoppingDistance)
        {
            _lastDestination = null;
            return;
        }

        _lastDestination = position;
        Agent.Speed = Speed.Value;
        if (Agent.SetDestination(position))
            return;

        if (CharactersHelper.HasPositionOnNavMesh(position, out var nearest))
        {
            _lastDestination = nearest;
            Agent.SetDestination(nearest);
        }
        else
        {
            Log.Error($"SetDestinationSceneObject error : not found PositionOnNavMesh for position = {target}");
        }
    }
}
