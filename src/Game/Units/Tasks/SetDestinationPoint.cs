using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Sends a unit to a position. Fails if the unit isn't on walkable ground.</summary>
public sealed class SetDestinationPoint : ActionTask<NavigationAgent>
{
    public Parameter<Vector3> Point { get; init; } = Var(BlackBoardNames.SPAWN_POINT_POSITION);

    protected override void OnExecute() => End(Agent.IsOnGround && Agent.SetDestination(Point.Value));
}
