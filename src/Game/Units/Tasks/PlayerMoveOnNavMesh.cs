namespace Game.Units;

/// <summary>
/// Moves the hero in the direction of the stick, and lets him slide along obstacles. His position is set directly, since
/// pathfinding would react too slowly.
/// </summary>
public sealed class PlayerMoveOnNavMesh : ActionTask<CharacterView>
{
    private const float DeadZone = 0.1f;

    /// <summary>Maximum distance from a goal to the walkable ground next to it, in world units.</summary>
    private const float MaxGroundDistance = 0.5f;

    /// <summary>
    /// Maximum duration for which a step is calculated, in seconds. While the hero is stopped, his next step grows up to this
    /// limit. Otherwise, tiny corners in the ground would stop him at high frame rates, where each step is very short.
    /// </summary>
    private const float MaxStepSeconds = 1 / 30f;

    /// <summary>
    /// Minimum speed in world units per second. If the hero would be slower, he stands still, for example when pressed against
    /// a wall.
    /// </summary>
    private const float MinSpeed = 0.6f;

    private const float MaxObstacleWidth = 4;

    private static readonly int Walkable = CharactersHelper.GetPathMaskWalkable;

    private WalkableGround _ground = null!;
    private CornerDetour _detour = null!;
    private float _stepSeconds;

    public Parameter<IInputProvider> InputProvider { get; init; } = Bound<IInputProvider>();

    public Parameter<float> SpeedMove { get; init; } = Bound<float>();

    public Parameter<float> SpeedRotate { get; init; } = Bound<float>();

    private float Speed => SpeedMove.Value * Agent.SpeedMoveAdditionalIncreaseFactor;

    private float Step => Speed * Clock.Delta;

    protected override void OnInit()
    {
        _ground = Loop.Module<WalkableGround>();
        _detour = new CornerDetour(_ground, Walkable);
    }

    protected override void OnUpdate()
    {
        if (InputProvider.Value is not { } input)
            return;
        if (TryLeaveObstacle() || input.IsMoveBlocked)
            return;

        var direction = input.InputCameraVector;
        if (direction.Length() < DeadZone)
        {
            _detour.End();
            return;
        }

        var stick = Vector3.Normalize(direction);
        var walkDirection = _detour.Follow(Transform.Position, stick, Step);
        if (TryStep(walkDirection) || TryLeavePocket(stick))
        {
            Turning.Towards(Transform, walkDirection, Clock.Delta * SpeedRotate.Value);
            return;
        }

        var isAtGoal = Agent.Blackboard.Get<SceneComponent>(BlackBoardNames.RESOURCE_OBJECT) is not null;
        _detour.Find(Transform.Position, stick, isAtGoal);
    }

    private bool TryStep(Vector3 walkDirection)
    {
        var position = Transform.Position;
        _stepSeconds = Math.Max(Clock.Delta, Math.Min(_stepSeconds + Clock.Delta, MaxStepSeconds));
        var goal = position + walkDirection * Speed * _stepSeconds;
        if (!_ground.TryFindNearest(goal, MaxGroundDistance, Walkable, out var nextPosition)
            || Vector3.Distance(position, nextPosition) < MinSpeed * _stepSeconds
            || _ground.IsAcrossGap(position, nextPosition, Walkable))
        {
            return false;
        }

        Transform.Position = nextPosition;
        _stepSeconds = 0;
        return true;
    }

    /// <summary>
    /// Moves the hero out of an object that has appeared around him, such as a new building or a tree that has grown again.
    /// This happens even while his movement is blocked.
    /// </summary>
    private bool TryLeaveObstacle()
    {
        var offset = _ground.FindWayOut(Transform.Position, Walkable);
        if (offset == default)
            return false;

        Transform.Position += offset * MathF.Min(1, Step / offset.Length());
        Turning.Towards(Transform, offset, Clock.Delta * SpeedRotate.Value);
        return true;
    }

    /// <summary>
    /// Moves the hero over nearby objects if they enclose him. This happens when sheep and trees reappear next to him while
    /// he stands at a fence.
    /// </summary>
    private bool TryLeavePocket(Vector3 stick)
    {
        var position = Transform.Position;
        if (!_ground.IsPocket(position, Walkable))
            return false;

        for (var distance = MaxGroundDistance; distance <= MaxObstacleWidth; distance += MaxGroundDistance)
        {
            if (!_ground.TryFindNearest(position + stick * distance, MaxGroundDistance, Walkable, out var freePosition)
                || _ground.IsPocket(freePosition, Walkable))
            {
                continue;
            }

            Transform.Position = freePosition;
            return true;
        }

        return false;
    }
}
