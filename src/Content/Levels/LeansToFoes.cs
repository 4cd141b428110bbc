using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Game.Battle;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// Moves a camera a little towards the nearest enemy, and when all have fallen towards their keep: one of them is in the
/// picture until the island is won. In a fight it comes nearer and goes round to the side, from where one sees faces and not
/// backs. Wherever it is, it looks up as far as the roof of the keep needs.
/// </summary>
internal sealed class LeansToFoes(PlayLens lens, float distance) : SceneComponent
{
    /// <summary>Seconds until somebody else may have become the nearest.</summary>
    private const float SearchEvery = 0.7f;

    /// <summary>Units: whoever is nearer by less isn't worth a turn.</summary>
    private const float Worth = 3;

    /// <summary>Seconds in which two thirds of the way are done.</summary>
    private const float Calm = 0.8f;

    /// <summary>Of the way to them and to their keep: beside the shore one sees the island and not the open sea.</summary>
    private const float ToFoe = 0.35f, ToKeep = 0.35f;

    /// <summary>Units at most: the hero stays in the middle third. To the south there is less to see.</summary>
    private const float Aside = 4.5f, Back = 8;

    /// <summary>
    /// Of its distance: a duel is seen from as near as the first, and a battle of so many from as near as the second.
    /// </summary>
    private const float Closest = 0.6f, Close = 0.8f, Crowd = 20;

    /// <summary>The same when his men cheer round the hero.</summary>
    private const float InVictory = 0.75f;

    /// <summary>Seconds in which two thirds of the way nearer are done.</summary>
    private const float Approach = 1.5f;

    /// <summary>Degrees at most by which it goes round: whoever steers still knows where north is.</summary>
    private const float Round = 50;

    /// <summary>The same when somebody strikes from before the hero, and would hide him.</summary>
    private const float RoundBack = 68;

    /// <summary>Degrees by which the other side has to be better: it doesn't swing to and fro.</summary>
    private const float WorthATurn = 20;

    /// <summary>Degrees from the middle of the picture up to which the keep is well seen, and to the edge.</summary>
    private const float InView = 27, ToEdge = 36;

    /// <summary>Degrees by which it looks down on a fight: from lower than else one sees faces and not hats.</summary>
    private const float Low = 16;

    /// <summary>Degrees a second. Whoever steers hardly feels the second, and goes where he wants to go.</summary>
    private const float InFight = 28, OnTheWay = 9;

    /// <summary>Seconds in which a turn begins and ends.</summary>
    private const float Gentle = 0.6f;

    /// <summary>Where the roof is seen, from 0 in the middle of the picture to 1 at its upper edge.</summary>
    private const float RoofAt = 0.93f;

    /// <summary>Degrees at most: below there is the hero.</summary>
    private const float Up = 7;

    /// <summary>Units to the side of the keep, for each unit before it: from there on it is out of the picture.</summary>
    private const float OutOfSight = 0.9f;

    private const float Degree = MathF.PI / 180;

    /// <summary>Units between two who have come to blows, or will soon.</summary>
    private const float Near = 9;

    /// <summary>Units a second.</summary>
    private const float Walking = 1;

    private readonly List<CharacterView> _people = [];
    private Vector3 _before;
    private float _pitch = lens.Pitch;
    private float _heading, _turning, _up, _closeness = 1;
    private int _crowd;
    private bool _isEast;
    private Vector3 _lean;
    private CharacterView? _foe;
    private CompleteLevelTriggerZone? _keep;
    private float _untilSearch;

    protected override void OnStart() => Get<VirtualCamera>()!.Heading = _ => _heading;

    protected override void OnUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (!camera.Follow.Exists())
            return;
        var hero = camera.Follow.Position;
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0 || (_foe is not null && !IsThere(_foe)))
            Search(hero);
        var keep = (_keep?.TriggerZone?.Transform.Position ?? hero) - hero;
        var foe = _foe.Exists() ? _foe.Transform.Position - hero : keep;
        var strike = StrikeAt(foe);
        // Who fights stands in the middle, wherever the keep is.
        Lean(strike ?? foe, strike is null ? keep : default);
        GoRound(hero, strike, keep, new Vector2(camera.Offset.X, camera.Offset.Z).Length());
        var isWon = _keep is { TriggerZone.Object.IsActiveInHierarchy: true };
        var closeness = isWon ? InVictory
            : strike is null ? 1
            : float.Lerp(Closest, Close, MathF.Min(1, _crowd / Crowd));
        var share = Eases.Follow(Clock.UnscaledDelta, Approach);
        _closeness += (closeness - _closeness) * share;
        _pitch += ((strike is null && !isWon ? lens.Pitch : Low) - _pitch) * share;
        // The hero stays where he is in the picture.
        camera.Offset = lens.Offset(distance * _closeness, _pitch)
            + Vector3.Transform(_lean * _closeness, Rotations.Euler(0, -_heading, 0));
        var up = Math.Clamp(_pitch + UpToRoof(camera, hero), 0, Up);
        _up += (up - _up) * share;
        Transform.LocalRotation = Rotations.Euler(_pitch - _up, 0, 0);
    }

    /// <param name="foe">The way to the nearest enemy.</param>
    /// <returns>The way to whom or what he strikes, or soon will; null if there is no fight.</returns>
    private Vector3? StrikeAt(Vector3 foe)
    {
        // Tents and gates are struck, too.
        if (Loop.Module<HeroOnStage>().Hero?.Get<CharacterView>() is { IsFighting: true } fighter)
            return fighter.Transform.Forward;
        return _foe.Exists() && foe.Length() < Near ? foe : null;
    }

    private void Lean(Vector3 way, Vector3 keep)
    {
        var aside = way.X * ToFoe + keep.X * ToKeep;
        var wanted = new Vector3(Math.Clamp(aside, -Aside, Aside), 0, Math.Clamp(way.Z, -Back, 0));
        _lean += (wanted - _lean) * Eases.Follow(Clock.UnscaledDelta, Calm);
    }

    /// <returns>Degrees: where it would have to look to have the roof at the edge.</returns>
    private float UpToRoof(VirtualCamera camera, Vector3 hero)
    {
        if (_keep?.LevelView.Object.GetInChildren<MeshRenderer>() is not { } house)
            return float.MinValue;
        var roof = house.Transform.Position + new Vector3(0, house.Mesh.Bounds.Max.Y * house.Transform.WorldScale.Y, 0);
        var way = Vector3.Transform(roof - hero, Rotations.Euler(0, -_heading, 0)) - camera.Offset;
        if (way.Z <= 0 || MathF.Abs(way.X) > OutOfSight * way.Z)
            return float.MinValue;
        var edge = MathF.Atan(RoofAt * MathF.Tan(camera.FieldOfView / 2 * Degree));
        return (MathF.Atan(way.Y / way.Z) - edge) / Degree;
    }

    /// <param name="way">To whom he strikes, if he does.</param>
    /// <param name="behind">Units between him and the camera.</param>
    private void GoRound(Vector3 hero, Vector3? way, Vector3 keep, float behind)
    {
        var isWalking = Vector3.Distance(hero, _before) > Walking * Clock.UnscaledDelta;
        _before = hero;
        var wanted = way is { } strike ? BesideBlow(Degrees(strike), keep, behind) : 0;
        var fastest = isWalking ? OnTheWay : InFight;
        var speed = Math.Clamp((wanted - _heading) / Gentle, -fastest, fastest);
        _turning += (speed - _turning) * Eases.Follow(Clock.UnscaledDelta, Gentle / 2);
        _heading += _turning * Clock.UnscaledDelta;
    }

    /// <summary>From there nobody who fights stands before another. It never turns the keep out of the picture.</summary>
    private float BesideBlow(float toFoe, Vector3 keep, float behind)
    {
        var (round, inView) = MathF.Abs(toFoe) > 90 + Round ? (RoundBack, ToEdge) : (Round, InView);
        var (toKeep, beside) = (Degrees(keep), MostBeside(inView, keep.Length(), behind));
        var (least, farthest) = (Math.Clamp(toKeep - beside, -round, 0), Math.Clamp(toKeep + beside, 0, round));
        var (east, west) = (MathF.IEEERemainder(toFoe - 90, 360), MathF.IEEERemainder(toFoe + 90, 360));
        var (fromEast, fromWest) = (Math.Clamp(east, least, farthest), Math.Clamp(west, least, farthest));
        _isEast = MathF.Abs(east - fromEast) < MathF.Abs(west - fromWest) + (_isEast ? WorthATurn : -WorthATurn);
        return _isEast ? fromEast : fromWest;
    }

    /// <returns>
    /// Degrees at most between the way to the keep and that of the camera, which stands behind the hero and sees more.
    /// </returns>
    private static float MostBeside(float inView, float toKeep, float behind) =>
        inView + MathF.Asin(MathF.Min(1, behind * MathF.Sin(inView * Degree) / MathF.Max(toKeep, 1))) / Degree;

    private static float Degrees(Vector3 way) => Rotations.Along(new Vector2(way.X, way.Z));

    private void Search(Vector3 hero)
    {
        _untilSearch = SearchEvery;
        _people.Clear();
        Object.Stage.FindAll(_people);
        _crowd = _people.Count(unit => unit is { HasInit: true, IsDeath: false, Object.IsActiveInHierarchy: true }
            && Vector3.Distance(unit.Transform.Position, hero) < Near);
        var nearest = IsThere(_foe) ? Vector3.Distance(_foe!.Transform.Position, hero) - Worth : float.MaxValue;
        if (!IsThere(_foe))
            _foe = null;
        foreach (var unit in _people)
        {
            if (!IsThere(unit) || Vector3.Distance(unit.Transform.Position, hero) >= nearest)
                continue;
            (_foe, nearest) = (unit, Vector3.Distance(unit.Transform.Position, hero));
        }

        _keep ??= Object.Stage.Find<CompleteLevelTriggerZone>();
    }

    private static bool IsThere(CharacterView? unit) =>
        unit.Exists() && unit is { HasInit: true, IsEnemy: true, IsDeath: false, Object.IsActiveInHierarchy: true };
}
