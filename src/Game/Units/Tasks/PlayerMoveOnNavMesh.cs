using System.Numerics;
using Engine.Behaviour;
using Engine.Navigation;
using Engine.Scenes;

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

    /// <summary>The share of a step below which he is held up.</summary>
    private const float HeldUp = 0.15f;

    /// <summary>Of his speed, while he looks for the way past: nobody leaps aside.</summary>
    private const float Feeling = 0.5f;

    /// <summary>
    /// How far to a side he looks for a way past a bush, a boat or the post of a gate, and how far past it.
    /// </summary>
    private const float Aside = 1.4f, Past = 0.9f;

    private WalkableGround _ground = null!;

    public Parameter<IInputProvider> InputProvider { get; init; } = Bound<IInputProvider>();

    public Parameter<float> SpeedMove { get; init; } = Bound<float>();

    public Parameter<float> SpeedRotate { get; init; } = Bound<float>();

    protected override void OnInit() => _ground = Loop.Module<WalkableGround>();

    protected override void OnUpdate()
    {
        if (InputProvider.Value is not { IsMoveBlocked: false } input)
            return;
        var direction = input.InputCameraVector;
        if (direction.Length() < DeadZone)
            return;
        var position = Transform.Position;
        var way = Vector3.Normalize(direction) * (Clock.Delta * SpeedMove.Value * Agent.SpeedMoveAdditionalIncreaseFactor);
        if (!_ground.TryNearest(position + way, MaxDistance, CharactersHelper.GetPathMaskWalkable, out var place)
            || Vector3.Distance(position, place) < MaxMagnitude
            || _ground.IsAcrossGap(position, place, CharactersHelper.GetPathMaskWalkable))
        {
            if (!TryPass(position, way, out place) && !TryLeavePocket(position, Vector3.Normalize(direction), out place))
                return;
        }
        else if (Vector3.Distance(position, place) < HeldUp * way.Length() && TryPass(position, way, out var aside))
        {
            place = aside;
        }

        Transform.Position = place;
        Turning.Towards(Transform, direction, Clock.Delta * SpeedRotate.Value);
    }

    /// <summary>Head-on he would stand before the smallest thing. He goes round its nearer end.</summary>
    private bool TryPass(Vector3 position, Vector3 way, out Vector3 place)
    {
        const float look = 0.2f;
        var mask = CharactersHelper.GetPathMaskWalkable;
        var ahead = Vector3.Normalize(way with { Y = 0 });
        var across = new Vector3(ahead.Z, 0, -ahead.X);
        for (var reach = look; reach <= Aside; reach += look)
        {
            foreach (var side in (ReadOnlySpan<Vector3>)[across, -across])
            {
                var corner = position + side * reach;
                if (_ground.IsOnGround(corner + ahead * Past, mask) && _ground.IsStraight(corner, corner + ahead * Past, mask)
                    && _ground.IsStraight(position, corner, mask))
                    return _ground.TryNearest(position + side * (Feeling * way.Length()), MaxDistance, mask, out place);
            }
        }

        place = position;
        return false;
    }

    /// <summary>
    /// Sheep and trees grow back beside him, and may shut him in before a fence. Then he climbs over them.
    /// </summary>
    private bool TryLeavePocket(Vector3 position, Vector3 direction, out Vector3 place)
    {
        var mask = CharactersHelper.GetPathMaskWalkable;
        place = position;
        if (!_ground.IsPocket(position, mask))
            return false;
        for (var reach = MaxDistance; reach <= WidestThing; reach += MaxDistance)
        {
            if (_ground.TryNearest(position + direction * reach, MaxDistance, mask, out place) && !_ground.IsPocket(place, mask))
                return true;
        }

        return false;
    }
}
