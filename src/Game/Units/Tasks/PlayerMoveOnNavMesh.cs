namespace Game.Units;

/// <summary>
/// The hero goes where the stick points, and slides along whatever is in his way. He is placed there directly: a way that
/// had to be looked for would answer too late.
/// </summary>
public sealed class PlayerMoveOnNavMesh : ActionTask<CharacterView>
{
    private const float DeadZone = 0.1f;
    private const float MaxDistance = 0.5f;

    /// <summary>Less isn't worth a step: pressed against a wall he stands still.</summary>
    private const float MaxMagnitude = 0.02f;

    private const float WidestThing = 4;

    private static readonly int Walkable = CharactersHelper.GetPathMaskWalkable;

    private WalkableGround _ground = null!;

    public Parameter<IInputProvider> InputProvider { get; init; } = Bound<IInputProvider>();

    public Parameter<float> SpeedMove { get; init; } = Bound<float>();

    public Parameter<float> SpeedRotate { get; init; } = Bound<float>();

    private float Step => Clock.Delta * SpeedMove.Value * Agent.SpeedMoveAdditionalIncreaseFactor;

    protected override void OnInit() => _ground = Loop.Module<WalkableGround>();

    protected override void OnUpdate()
    {
        if (InputProvider.Value is not { } input || TryLeaveThing() || input.IsMoveBlocked)
            return;
        var direction = input.InputCameraVector;
        if (direction.Length() < DeadZone)
            return;
        var ahead = Vector3.Normalize(direction);
        if (TryStep(ahead) || TryLeavePocket(ahead))
            Turning.Towards(Transform, ahead, Clock.Delta * SpeedRotate.Value);
    }

    private bool TryStep(Vector3 ahead)
    {
        var position = Transform.Position;
        if (!_ground.TryNearest(position + ahead * Step, MaxDistance, Walkable, out var place)
            || Vector3.Distance(position, place) < MaxMagnitude || _ground.IsAcrossGap(position, place, Walkable))
            return false;
        Transform.Position = place;
        return true;
    }

    /// <summary>
    /// A house was built about him, or a tree has grown there again: he steps out, whatever the player does.
    /// </summary>
    private bool TryLeaveThing()
    {
        var position = Transform.Position;
        if (_ground.IsOnGround(position, Walkable)
            || !_ground.TryNearest(position, WalkableGround.FarthestEnd, Walkable, out var edge))
            return false;
        var way = edge - position;
        if (way.Length() < MaxMagnitude)
            return false;
        Transform.Position = way.Length() > Step ? position + Vector3.Normalize(way) * Step : edge;
        Turning.Towards(Transform, way, Clock.Delta * SpeedRotate.Value);
        return true;
    }

    /// <summary>
    /// Sheep and trees grow back beside him, and may shut him in before a fence. Then he climbs over them.
    /// </summary>
    private bool TryLeavePocket(Vector3 ahead)
    {
        var position = Transform.Position;
        if (!_ground.IsPocket(position, Walkable))
            return false;
        for (var reach = MaxDistance; reach <= WidestThing; reach += MaxDistance)
        {
            if (!_ground.TryNearest(position + ahead * reach, MaxDistance, Walkable, out var place)
                || _ground.IsPocket(place, Walkable))
                continue;
            Transform.Position = place;
            return true;
        }

        return false;
    }
}
