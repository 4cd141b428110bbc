namespace Game.Units;

/// <summary>
/// Moves the hero in the direction of the stick, and lets him slide along obstacles. His position is set directly, since
/// pathfinding would react too slowly.
/// </summary>
public sealed class PlayerMoveOnNavMesh : ActionTask<CharacterView>
{
    private const float DeadZone = 0.1f;
    private const float MaxDistance = 0.5f;

    /// <summary>
    /// Tiny corners in the ground would stop him at high frame rates, where each step is very short. While he is stopped, the
    /// next step therefore grows, until it is as long as for this duration in seconds.
    /// </summary>
    private const float MaxStepSeconds = 1 / 30f;

    /// <summary>World units per second. If he would be slower, he stands still, for example when pressed against a wall.</summary>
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
        if (InputProvider.Value is not { } input || TryLeaveObstacle() || input.IsMoveBlocked)
            return;

        var direction = input.InputCameraVector;
        if (direction.Length() < DeadZone)
        {
            _detour.End();
            return;
        }

        var stick = Vector3.Normalize(direction);
        var ahead = _detour.Follow(Transform.Position, stick, Step);
        if (TryStep(ahead) || TryLeavePocket(stick))
        {
            Turning.Towards(Transform, ahead, Clock.Delta * SpeedRotate.Value);
        }
        else
        {
            _detour.Find(Transform.Position, stick,
                isAtGoal: Agent.Blackboard.Get<SceneComponent>(BlackBoardNames.RESOURCE_OBJECT) is not null);
        }
    }

    private bool TryStep(Vector3 ahead)
    {
        var position = Transform.Position;
        _stepSeconds = Math.Max(Clock.Delta, Math.Min(_stepSeconds + Clock.Delta, MaxStepSeconds));
        if (!_ground.TryNearest(position + ahead * Speed * _stepSeconds, MaxDistance, Walkable, out var place)
            || Vector3.Distance(position, place) < MinSpeed * _stepSeconds || _ground.IsAcrossGap(position, place, Walkable))
        {
            return false;
        }

        Transform.Position = place;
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
    private bool TryLeavePocket(Vector3 ahead)
    {
        var position = Transform.Position;
        if (!_ground.IsPocket(position, Walkable))
            return false;

        for (var distance = MaxDistance; distance <= MaxObstacleWidth; distance += MaxDistance)
        {
            if (!_ground.TryNearest(position + ahead * distance, MaxDistance, Walkable, out var place)
                || _ground.IsPocket(place, Walkable))
            {
                continue;
            }

            Transform.Position = place;
            return true;
        }

        return false;
    }
}
