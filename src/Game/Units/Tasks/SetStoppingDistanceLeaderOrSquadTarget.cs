namespace Game.Units;

/// <summary>
/// Sets the stopping distance. Units that follow the hero keep some distance, and units in a formation go exactly to their
/// position.
/// </summary>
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
