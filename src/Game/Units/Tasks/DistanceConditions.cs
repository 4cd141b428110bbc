using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Whether the unit is closer to a position than the given distance.</summary>
public sealed class CheckDistance : ConditionTask<CharacterView>
{
    public Parameter<Vector3> Position { get; init; } = Bound<Vector3>();

    public Parameter<float> DistanceToTarget { get; init; } = Bound<float>();

    protected override bool OnCheck() => Vector3.Distance(Transform.Position, Position.Value) < DistanceToTarget.Value;
}

/// <summary>Whether the center of the building is within the given distance, by default the attack range.</summary>
public class CheckBuildingTargetDistance : ConditionTask
{
    public Parameter<OcBuildingTarget> TargetBuilding { get; init; } = Bound<OcBuildingTarget>();

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.ATTACK_DISTANCE);

    protected override bool OnCheck() => TargetBuilding.Value is { } building
        && Vector3.Distance(Transform.Position, building.Transform.Position) - GetRadius(building) <= DistanceToTarget.Value;

    protected virtual float GetRadius(OcBuildingTarget building) => 0;
}

/// <summary>Like the base class, but measures the distance to the outside of the building.</summary>
public sealed class CheckBuildingDistance : CheckBuildingTargetDistance
{
    protected override float GetRadius(OcBuildingTarget building) => building.AttackDistanceOffset;
}

/// <summary>Whether the target is so close that the unit would notice it.</summary>
public sealed class CheckAgroDistance : ConditionTask
{
    /// <summary>Whether the unit isn't fighting. It then notices less.</summary>
    public Parameter<bool> LastStateIsIdle { get; init; } = Bound<bool>();

    public Parameter<CharacterView> Target { get; init; } = Bound<CharacterView>();

    public Parameter<float> IdleAgroDistance { get; init; } = Bound<float>();

    public Parameter<float> BattleAgroDistance { get; init; } = Bound<float>();

    protected override bool OnCheck()
    {
        if (Target.Value is not { } target)
            return false;

        var maxDistance = LastStateIsIdle.Value ? IdleAgroDistance.Value : BattleAgroDistance.Value;
        return Vector3.Distance(Transform.Position, target.Transform.Position) <= maxDistance;
    }
}

/// <summary>
/// Whether the target, or the tower on which it stands, is within the given distance, by default the attack range.
/// </summary>
public sealed class CheckTargetDistance : ConditionTask<CharacterView>
{
    public Parameter<CharacterView> Target { get; init; } = Bound<CharacterView>();

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.ATTACK_DISTANCE);

    protected override bool OnCheck()
    {
        if (Target.Value is not { } target)
            return false;

        var targetTransform = target.OcBuildingTarget?.Transform ?? target.Transform;
        return Vector3.Distance(Transform.Position, targetTransform.Position) <= DistanceToTarget.Value;
    }
}

/// <summary>Whether an enemy is still close enough to his post. Always true for other units.</summary>
public sealed class CheckPositionDistance : ConditionTask
{
    public Parameter<bool> IsEnemy { get; init; } = Bound<bool>();

    public Parameter<Vector3> Position { get; init; } = Var(BlackBoardNames.SPAWN_POINT_POSITION);

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.MAX_DISTANCE_FROM_BASE);

    /// <summary>Whether a distance of 0 means that there is no limit.</summary>
    public bool SkipZeroValue { get; init; }

    protected override bool OnCheck()
    {
        if (!IsEnemy.Value || SkipZeroValue && DistanceToTarget.Value == 0)
            return true;

        return Vector3.Distance(Transform.Position, Position.Value) < DistanceToTarget.Value;
    }
}
