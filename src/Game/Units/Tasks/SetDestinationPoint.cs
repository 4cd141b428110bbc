using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Sets out for a place; fails off the ground.</summary>
public sealed class SetDestinationPoint : ActionTask<NavigationAgent>
{
    public Parameter<Vector3> Point { get; init; } = Var(BlackBoardNames.SPAWN_POINT_POSITION);

    protected override void OnExecute() => End(Agent.IsOnGround && Agent.SetDestination(Point.Value));
}
