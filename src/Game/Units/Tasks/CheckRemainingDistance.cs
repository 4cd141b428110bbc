using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Whether the path to the target is short enough.</summary>
public sealed class CheckRemainingDistance : ConditionTask<CharacterView>
{
    /// <summary>Distance that the unit has to move before the path is measured again, in world units.</summary>
    private const float LimitDistanceRecalculate = 1;

    private Vector3 _lastPosition;
    private bool? _lastAnswer;

    public Parameter<Transform> TargetRoute { get; init; } = Var(BlackBoardNames.TARGET);

    public Parameter<float> MaxRouteToTarget { get; init; } = Bound<float>();

    protected override bool OnCheck()
    {
        if (TargetRoute.Value is null)
            return true;
        if (_lastAnswer is { } lastAnswer && Vector3.Distance(Transform.Position, _lastPosition) < LimitDistanceRecalculate)
            return lastAnswer;

        _lastPosition = Transform.Position;
        var isShortEnough = Agent.Agent is { } agent
            && CharactersHelper.GetPathRemainingDistance(agent, out var remainingDistance)
            && remainingDistance <= MaxRouteToTarget.Value;
        _lastAnswer = isShortEnough;
        return isShortEnough;
    }
}
