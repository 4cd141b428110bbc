using Content.Units;
using Game.Battle;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// Composes each moment on an island as a picture of the hero, whom he fights and their keep. To a fight the camera comes
/// nearer, and from the side. It looks up as far as the roof of the keep needs.
/// </summary>
internal sealed class FightInSight(PlayLens lens) : IShotPart
{
    /// <summary>Units between two who have come to blows, or will soon.</summary>
    private const float Near = 9;

    /// <summary>Units by which it steps back from a foe or a keep behind it. To the south there is less to see.</summary>
    private const float Back = 8;

    /// <summary>Seconds in which two thirds of the way aside are done, and of the way nearer.</summary>
    private const float Calm = 1.2f, ApproachSeconds = 1.5f;

    /// <summary>Of its distance: how near it comes to a fight. The hero's soldiers are still in the picture.</summary>
    private const float ToFight = 0.7f;

    /// <summary>Degrees by which it looks down at most, and seconds in which it rises before a slope.</summary>
    private const float Steepest = 45, RiseSeconds = 0.3f;

    /// <summary>Degrees by which it looks up at most: below there is the hero.</summary>
    private const float Up = 5;

    /// <summary>Seconds until somebody new is known.</summary>
    private const float SearchEvery = 0.7f;

    /// <summary>From somebody's feet to the tip of his hood.</summary>
    private static readonly Vector3 Hood = new(0, 2, 0);

    /// <summary>Degrees from the middle of the picture to where the roof is seen, near its upper edge.</summary>
    private readonly float _toRoof = 0.93f * lens.FieldOfView / 2;

    private readonly BestSide _side = new();
    private CompleteLevelTriggerZone? _keep;
    private MeshRenderer? _house;
    private OnGuard? _guard;
    private SceneComponent? _lookout;
    private Vector3 _lean;
    private float _pitch = lens.Pitch;
    private float _closeness = 1;
    private float _up;
    private float _untilSearch;

    private bool IsWon => _keep is { TriggerZone.Object.IsActiveInHierarchy: true };

    public float HeadingAt(Vector3 place) => _side.Heading;

    public Shot Compose(Shot shot, in ShotMoment now)
    {
        _untilSearch -= now.Seconds;
        if (_untilSearch <= 0)
            LookAround(now.Loop.Stage, now.Hero);
        if (_house is null)
            return shot;
        if (!_guard.Exists())
            _guard = now.Loop.Module<HeroOnStage>().Hero?.GetInChildren<OnGuard>();
        var (distance, foe) = (shot.Offset.Length(), _guard.Exists() ? _guard.ToRival : null);
        var rival = foe?.Length() < Near ? foe : null;
        var frame = Frame(distance, rival ?? default, _house, now);
        // Who has won is shown his way to the castle at once.
        _side.Turn(frame, now.Loop, now.IsWalking && !IsWon, now.Seconds);
        var ahead = Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, _side.Heading, 0));
        var before = Math.Clamp(-Vector3.Dot(foe ?? frame.Roof, ahead), 0, Back);
        _lean += (new Vector3(frame.Aside(_side.Heading), 0, -before * _closeness) - _lean) * Eases.Follow(now.Seconds, Calm);
        Approach(rival is not null || IsWon ? ToFight : 1, frame, shot.Offset, now);
        // The hero stays where he is in the picture.
        return shot with { Offset = lens.Offset(distance * _closeness, _pitch) + _lean, Pitch = _pitch - _up };
    }

    private void LookAround(Stage stage, Vector3 hero)
    {
        _untilSearch = SearchEvery;
        _keep ??= stage.Find<CompleteLevelTriggerZone>();
        _house ??= _keep?.LevelView.Object.GetInChildren<MeshRenderer>();
        IEnumerable<SceneComponent> guards =
        [
            .. stage.FindAll<WallGuard>().Where(static guard => !guard.HasFallen),
            .. stage.FindAll<CharacterView>().Where(static unit => unit is { IsTowerCharacter: true, IsDeath: false }),
        ];
        _lookout = guards.Where(guard => Vector3.Distance(guard.Transform.Position, hero) < Near)
            .MinBy(guard => Vector3.Distance(guard.Transform.Position, hero));
    }

    private FightFrame Frame(float distance, Vector3 rival, MeshRenderer keep, in ShotMoment now)
    {
        var (size, window) = (keep.Mesh.Bounds.Max * keep.Transform.WorldScale, now.Loop.Module<Screen>().Size);
        return new FightFrame(now.Hero, rival, keep.Transform.Position + Vector3.UnitY * size.Y - now.Hero, size.X,
            lens.Offset(distance * _closeness, _pitch),
            MathF.Tan(float.DegreesToRadians(lens.FieldOfView / 2)) * window.X / window.Y)
        {
            IsSiege = rival != default && _guard is { IsAtWall: true },
            Guard = _lookout.Exists() ? _lookout.Transform.Position + Hood - now.Hero : null,
        };
    }

    private void Approach(float closeness, in FightFrame frame, Vector3 offset, in ShotMoment now)
    {
        var share = Eases.Follow(now.Seconds, ApproachSeconds);
        // Right before the gate one would see no more than that.
        var forRoof = MathF.Min(1, _closeness * frame.ForRoof(_side.Heading, _toRoof + Up - lens.Pitch));
        _closeness += (MathF.Max(closeness, forRoof) - _closeness) * share;
        // A slope behind the hero would hide him.
        var way = (lens.Offset(offset.Length() * _closeness, _pitch) + _lean) with { Y = 0 };
        var overGround = MathF.Min(lens.PitchAt(frame.OverGround(_side.Heading, way, now.Loop), way.Length()), Steepest);
        _pitch += (MathF.Max(lens.Pitch, overGround) - _pitch)
            * (overGround > _pitch ? Eases.Follow(now.Seconds, RiseSeconds) : share);
        var up = Math.Clamp(_pitch + frame.ToRoof(_side.Heading) - _toRoof, 0, Up);
        _up += (up - _up) * share;
    }
}
