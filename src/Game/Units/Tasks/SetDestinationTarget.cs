using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Sends a unit to its target, or to the tower on which the target stands.</summary>
public sealed class SetDestinationTarget : ActionTask<NavigationAgent>
{
    private Vector3? _last;

    public Parameter<CharacterView> Target { get; init; } = Bound<CharacterView>();

    public Parameter<float> Speed { get; init; } = Var(BlackBoardNames.SPEED_MOVE);

    protected override void OnExecute()
    {
        if (Target.Value is { } target)
            SetOut(target, (target.OcBuildingTarget?.Transform ?? target.Transform).Position);
        End();
    }

    private void SetOut(CharacterView target, Vector3 point)
    {
        if (Vector3.Distance(Transform.Position, point) <= Agent.StoppingDistance
            || _last is { } last && Vector3.DistanceSquared(last, point) < 1e-10f)
        {
            _last = null;
            return;
        }

        _last = point;
        Agent.Speed = Speed.Value;
        if (Agent.SetDestination(point))
            return;

        if (CharactersHelper.HasPositionOnNavMesh(point, out var nearest))
        {
            _last = nearest;
            Agent.SetDestination(nearest);
        }
        else
        {
            Log.Error($"SetDestinationSceneObject error : not found PositionOnNavMesh for position = {target}");
        }
    }
}
