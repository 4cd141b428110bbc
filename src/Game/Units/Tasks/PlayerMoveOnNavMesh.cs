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
    private const float HeldUp = 0.35f;

    /// <summary>Units behind a thing in which he looks for ground, and by which the way round it may be longer.</summary>
    private const float Behind = 8, Detour = 8;

    /// <summary>
    /// The same if he has to turn back for it, while he still gets on somehow, and the cosine of the turn from which on he does.
    /// </summary>
    private const float DetourBack = 4, Back = -0.1f;

    /// <summary>Radians from straight on: there he looks for a way out of a nook.</summary>
    private static readonly float[] Aslant = [0.6f, -0.6f];

    /// <summary>With so much room before him he goes straight on again.</summary>
    private const float Clear = 1.5f;

    /// <summary>Cosine of the turn of the stick that means something else.</summary>
    private const float SameWay = 0.9f;

    /// <summary>Seconds until he looks again for a way past a long wall. PERF: such a search is long.</summary>
    private const double Pause = 0.25;

    private static readonly int Walkable = CharactersHelper.GetPathMaskWalkable;

    private readonly NavigationPath _round = new();
    private WalkableGround _ground = null!;
    private double _nextLook;

    /// <summary>Where he turns next on his way round something; 0 while he goes straight on.</summary>
    private int _corner;

    /// <summary>Where the player wanted to go when he began to go round.</summary>
    private Vector3 _wanted;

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
        {
            _corner = 0;
            return;
        }

        var (position, ahead) = (Transform.Position, Vector3.Normalize(direction with { Y = 0 }));
        if (!input.IsLed && (IsGoingRound(position, ahead)
            || (!TryStep(position, ahead, HeldUp) && TryFindWayRound(position, ahead))))
        {
            ahead = Vector3.Normalize((_round.Corners[_corner] - position) with { Y = 0 });
            if (!TryStep(position, ahead))
                _corner = 0;
        }
        else if (Transform.Position == position && !TryStep(position, ahead))
        {
            LeavePocket(position, ahead);
        }

        if (Transform.Position != position)
            Turning.Towards(Transform, ahead, Clock.Delta * SpeedRotate.Value);
    }

    /// <param name="least">The share of a step that is worth it.</param>
    private bool TryStep(Vector3 position, Vector3 ahead, float least = 0)
    {
        if (!_ground.TryNearest(position + ahead * Step, MaxDistance, Walkable, out var place)
            || Vector3.Distance(position, place) < MathF.Max(MaxMagnitude, least * Step)
            || _ground.IsAcrossGap(position, place, Walkable))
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

    private bool IsGoingRound(Vector3 position, Vector3 ahead)
    {
        if (_corner > 0 && (Vector3.Dot(ahead, _wanted) < SameWay
            || _ground.IsStraight(position, position + ahead * Clear, Walkable)))
            _corner = 0;
        while (_corner > 0 && CharactersHelper.FlatDistance(_round.Corners[_corner], position) < Step)
            _corner = _corner + 1 < _round.Corners.Count ? _corner + 1 : 0;
        return _corner > 0;
    }

    /// <summary>Head-on he would stand before a hedge or a cow, and in every nook.</summary>
    private bool TryFindWayRound(Vector3 position, Vector3 ahead)
    {
        if (Clock.Time < _nextLook)
            return false;
        _nextLook = Clock.Time + Pause;
        return TryFindWayRound(position, ahead, ahead) || (!CanCreep(position, ahead) && Array.Exists(Aslant, turn =>
            TryFindWayRound(position, ahead, Vector3.Transform(ahead, Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn)))));
    }

    /// <param name="behind">Where he looks for ground.</param>
    private bool TryFindWayRound(Vector3 position, Vector3 ahead, Vector3 behind)
    {
        for (var reach = Behind; reach >= MaxDistance; reach -= MaxDistance)
        {
            var beyond = position + behind * reach;
            if (!_ground.IsOnGround(beyond, Walkable) || !_ground.HasPath(position, beyond, Walkable))
                continue;
            _ground.FindPath(position, beyond, Walkable, _round);
            var turnsBack = _round.Corners.Count > 1 && CanCreep(position, ahead)
                && Vector3.Dot(Vector3.Normalize((_round.Corners[1] - position) with { Y = 0 }), ahead) < Back;
            var isShort = _round.Length < reach + (turnsBack ? DetourBack : Detour);
            (_corner, _wanted) = (isShort && _round.Corners.Count > 1 ? 1 : 0, ahead);
            return _corner > 0;
        }

        return false;
    }

    private bool CanCreep(Vector3 position, Vector3 ahead) =>
        _ground.TryNearest(position + ahead * Step, MaxDistance, Walkable, out var place)
        && Vector3.Distance(position, place) > MaxMagnitude;

    /// <summary>
    /// Sheep and trees grow back beside him, and may shut him in before a fence. Then he climbs over them.
    /// </summary>
    private void LeavePocket(Vector3 position, Vector3 direction)
    {
        if (!_ground.IsPocket(position, Walkable))
            return;
        for (var reach = MaxDistance; reach <= WidestThing; reach += MaxDistance)
        {
            if (!_ground.TryNearest(position + direction * reach, MaxDistance, Walkable, out var place)
                || _ground.IsPocket(place, Walkable))
                continue;
            Transform.Position = place;
            return;
        }
    }
}
