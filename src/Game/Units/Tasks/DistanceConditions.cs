using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Whether the unit is closer to a position than the given distance.</summary>
public sealed class CheckDistance : ConditionTask<CharacterView>
{
    public Parameter<Vector3> Position { get; init; } = Bound<Vector3>();

    public Parameter<float> DistanceToTarget { get; init; } = Bound<float>();

    protected override bool OnCheck() => Vector3.Distance(Transform.Position, Position.Value) < DistanceToTarget.Value;
}

/// <summary>Whether the building is within the given distance, by default the attack range.</summary>
public sealed class CheckBuildingDistance : ConditionTask<CharacterView>
{
    public Parameter<OcBuildingTarget> TargetBuilding { get; init; } = Bound<OcBuildingTarget>();

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.ATTACK_DISTANCE);

    protected override bool OnCheck() => TargetBuilding.Value is { } building
        && Vector3.Distance(Transform.Position, building.Transform.Position) - building.AttackDistanceOffset
        <= DistanceToTarget.Value;
}

/// <summary>
/// Whether the target, or the tower on which it stands, is within the given distance, by default the attack range.
/// </summary>
public sealed class CheckTargetDistance : ConditionTask<CharacterView>
{
    public Parameter<CharacterView> Target { get; init; } = Bound<CharacterView>();

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.ATTACK_DISTANCE);

    protected override bool OnCheck() => Target.Value is { } target && Vector3.Distance(Transform.Position,
        (target.OcBuildingTarget?.Transform ?? target.Transform).Position) <= DistanceToTarget.Value;
}

/// <summary>Whether an enemy is still close enough to his post. Always true for other units.</summary>
public sealed class CheckPositionDistance : ConditionTask
{
    public Parameter<bool> IsEnemy { get; init; } = Bound<bool>();

    public Parameter<Vector3> Position { get; init; } = Var(BlackBoardNames.SPAWN_POINT_POSITION);

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.MAX_DISTANCE_FROM_BASE);

    /// <summary>Whether a distance of 0 means that there is no limit.</summary>
    public bool SkipZeroValue { get; init; }

    protected override bool OnCheck() => !IsEnemy.Value || SkipZeroValue && DistanceToTarget.Value == 0
        || Vector3.Distance(Transform.Position, Position.Value) < DistanceToTarget.Value;
}
