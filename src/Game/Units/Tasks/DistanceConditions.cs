using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>The place is nearer than this.</summary>
public sealed class CheckDistance : ConditionTask<CharacterView>
{
    public Parameter<Vector3> Position { get; init; } = Bound<Vector3>();

    public Parameter<float> DistanceToTarget { get; init; } = Bound<float>();

    protected override bool OnCheck() => Vector3.Distance(Transform.Position, Position.Value) < DistanceToTarget.Value;
}

/// <summary>The building can be reached from here.</summary>
public sealed class CheckBuildingDistance : ConditionTask<CharacterView>
{
    public Parameter<OcBuildingTarget> TargetBuilding { get; init; } = Bound<OcBuildingTarget>();

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.ATTACK_DISTANCE);

    protected override bool OnCheck() => TargetBuilding.Value is { } building
        && Vector3.Distance(Transform.Position, building.Transform.Position) - building.AttackDistanceOffset
        <= DistanceToTarget.Value;
}

/// <summary>The unit, or the tower on which it stands, can be reached from here.</summary>
public sealed class CheckTargetDistance : ConditionTask<CharacterView>
{
    public Parameter<CharacterView> Target { get; init; } = Bound<CharacterView>();

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.ATTACK_DISTANCE);

    protected override bool OnCheck() => Target.Value is { } target && Vector3.Distance(Transform.Position,
        (target.OcBuildingTarget?.Transform ?? target.Transform).Position) <= DistanceToTarget.Value;
}

/// <summary>An enemy is still near enough to where he belongs. Nobody else is on a leash.</summary>
public sealed class CheckPositionDistance : ConditionTask
{
    public Parameter<bool> IsEnemy { get; init; } = Bound<bool>();

    public Parameter<Vector3> Position { get; init; } = Var(BlackBoardNames.SPAWN_POINT_POSITION);

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.MAX_DISTANCE_FROM_BASE);

    /// <summary>0 is no leash.</summary>
    public bool SkipZeroValue { get; init; }

    protected override bool OnCheck() => !IsEnemy.Value || SkipZeroValue && DistanceToTarget.Value == 0
        || Vector3.Distance(Transform.Position, Position.Value) < DistanceToTarget.Value;
}
