namespace Game.Units;

/// <summary>Whoever follows the hero keeps away from his heels; a place in a squad is taken exactly.</summary>
public sealed class SetStoppingDistanceLeaderOrSquadTarget : ActionTask
{
    public Parameter<Transform> Leader { get; init; } = Bound<Transform>();

    public Parameter<Transform> SquadTarget { get; init; } = Bound<Transform>();

    public Parameter<float> LeaderKeepDistance { get; init; } = Bound<float>();

    public Parameter<NavigationAgent> NavMeshAgent { get; init; } = Bound<NavigationAgent>();

    protected override void OnExecute()
    {
        if (NavMeshAgent.Value is { } agent)
        {
            var followsLeader = SquadTarget.Value is { } target && target == Leader.Value;
            agent.StoppingDistance = followsLeader ? LeaderKeepDistance.Value : 0;
        }

        End();
    }
}
