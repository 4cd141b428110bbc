using System.Numerics;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Game.Battle;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// Composes each moment on an island as a picture of the hero, whom he fights and their keep. To a fight the camera comes
/// nearer, and from the side. It looks up as far as the roof of the keep needs.
/// </summary>
internal sealed class LeansToFoes(PlayLens lens, float distance) : SceneComponent
{
    /// <summary>Units by which it steps back from a foe or a keep behind it. To the south there is less to see.</summary>
    private const float Back = 8;

    /// <summary>Seconds in which two thirds of the way aside are done, and of the way nearer.</summary>
    private const float Calm = 1.2f, ApproachSeconds = 1.5f;

    /// <summary>Of its distance: how near it comes to a duel, to a battle of so many, and to those who cheer.</summary>
    private const float ToDuel = 0.58f, ToBattle = 0.76f, Many = 16, ToVictory = 0.75f;

    /// <summary>Degrees by which it looks down at most, and seconds in which it rises before a slope.</summary>
    private const float Steepest = 45, RiseSeconds = 0.3f;

    /// <summary>Degrees by which it looks up at most: below there is the hero.</summary>
    private const float Up = 5;

    /// <summary>Units a second.</summary>
    private const float Walking = 1;

    /// <summary>From somebody's feet to the tip of his hood.</summary>
    private static readonly Vector3 Hood = new(0, 2, 0);

    /// <summary>Degrees from the middle of the picture to where the roof is seen, near its upper edge.</summary>
    private readonly float _toRoof = 0.93f * lens.FieldOfView / 2;

    private readonly FoesAround _foes = new();
    private readonly BestSide _side = new();
    private CompleteLevelTriggerZone? _keep;
    private MeshRenderer? _house;
    private OnGuard? _guard;
    private SceneComponent? _lookout;
    private Vector3 _hero;
    private Vector3 _lean;
    private float _pitch = lens.Pitch;
    private float _closeness = 1;
    private float _up;

    private bool IsWon => _keep is { TriggerZone.Object.IsActiveInHierarchy: true };

    protected override void OnStart() => Get<VirtualCamera>()!.Heading = _ => _side.Heading;

    protected override void OnUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (!camera.Follow.Exists())
            return;
        var (hero, seconds) = (camera.Follow.Position, Clock.UnscaledDelta);
        var isWalking = Vector3.Distance(hero, _hero) > Walking * seconds;
        _hero = hero;
        var ahead = Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, _side.Heading, 0));
        if (_foes.Update(Object.Stage, hero, ahead, seconds))
            LookAround();

        if (_house is null)
            return;
        if (!_guard.Exists())
            _guard = Loop.Module<HeroOnStage>().Hero?.GetInChildren<OnGuard>();
        var foe = _guard.Exists() ? _guard.ToRival : null;
        var rival = foe?.Length() < FoesAround.Near ? foe : null;
        var frame = Frame(rival ?? default, _house);
        // Who has won is shown his way to the castle at once.
        _side.Turn(frame, Loop, isWalking && !IsWon, seconds);
        var before = MathF.Max(_foes.Before, -Vector3.Dot(foe ?? frame.Roof, ahead));
        var lean = new Vector3(frame.Aside(_side.Heading), 0, -Math.Clamp(before, 0, Back) * _closeness);
        _lean += (lean - _lean) * Eases.Follow(seconds, Calm);
        Approach(rival is not null ? float.Lerp(ToDuel, ToBattle, MathF.Min(1, _foes.Crowd / Many)) : IsWon ? ToVictory : 1,
            frame, camera);
        // The hero stays where he is in the picture.
        camera.Offset = lens.Offset(distance * _closeness, _pitch) + _lean;
        LookUp(frame);
    }

    private void LookAround()
    {
        _keep ??= Object.Stage.Find<CompleteLevelTriggerZone>();
        _house ??= _keep?.LevelView.Object.GetInChildren<MeshRenderer>();
        IEnumerable<SceneComponent> guards =
        [
            .. Object.Stage.FindAll<WallGuard>().Where(static guard => !guard.HasFallen),
            .. Object.Stage.FindAll<CharacterView>().Where(static unit => unit is { IsTowerCharacter: true, IsDeath: false }),
        ];
        _lookout = guards.Where(guard => Vector3.Distance(guard.Transform.Position, _hero) < FoesAround.Near)
            .MinBy(guard => Vector3.Distance(guard.Transform.Position, _hero));
    }

    private FightFrame Frame(Vector3 rival, MeshRenderer keep)
    {
        var (size, window) = (keep.Mesh.Bounds.Max * keep.Transform.WorldScale, Loop.Module<Screen>().Size);
        return new FightFrame(_hero, rival, keep.Transform.Position + Vector3.UnitY * size.Y - _hero, size.X,
            lens.Offset(distance * _closeness, _pitch),
            MathF.Tan(float.DegreesToRadians(lens.FieldOfView / 2)) * window.X / window.Y)
        {
            IsSiege = rival != default && _guard is { IsAtWall: true },
            Guard = _lookout.Exists() ? _lookout.Transform.Position + Hood - _hero : null,
        };
    }

    private void Approach(float closeness, in FightFrame frame, VirtualCamera camera)
    {
        var share = Eases.Follow(Clock.UnscaledDelta, ApproachSeconds);
        // Right before the gate one would see no more than that.
        var forRoof = MathF.Min(1, _closeness * frame.ForRoof(_side.Heading, _toRoof + Up - lens.Pitch));
        _closeness += (MathF.Max(closeness, forRoof) - _closeness) * share;
        var overGround = PitchOverGround(frame, camera);
        _pitch += (MathF.Max(lens.Pitch, overGround) - _pitch)
            * (overGround > _pitch ? Eases.Follow(Clock.UnscaledDelta, RiseSeconds) : share);
    }

    /// <returns>Degrees by which it has to look down at least, or a slope behind the hero would hide him.</returns>
    private float PitchOverGround(in FightFrame frame, VirtualCamera camera)
    {
        var way = camera.Offset with { Y = 0 };
        return MathF.Min(lens.PitchAt(frame.OverGround(_side.Heading, way, Loop), way.Length()), Steepest);
    }

    private void LookUp(in FightFrame frame)
    {
        var up = Math.Clamp(_pitch + frame.ToRoof(_side.Heading) - _toRoof, 0, Up);
        _up += (up - _up) * Eases.Follow(Clock.UnscaledDelta, ApproachSeconds);
        Transform.LocalRotation = Rotations.Euler(_pitch - _up, 0, 0);
    }
}
