using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Tweens;
using Game.Battle;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// Moves a camera a little towards the nearest enemy, and when all have fallen towards their keep: one of them is in the
/// picture until the island is won. To a fight it comes nearer, from the side and from lower, and shows faces and not hats.
/// Wherever it is, it looks up as far as the roof of the keep needs.
/// </summary>
internal sealed class LeansToFoes(PlayLens lens, float distance) : SceneComponent
{
    /// <summary>Of the way to them and to their keep: beside the shore one sees the island and not the open sea.</summary>
    private const float ToFoe = 0.35f, ToKeep = 0.35f;

    /// <summary>
    /// Units at most: the hero stays in the middle third, and nearer to the middle when he fights. To the south there is
    /// less to see.
    /// </summary>
    private const float Aside = 4.5f, AsideInFight = 1.8f, Back = 8;

    /// <summary>Seconds in which two thirds of the way aside are done, and of the way nearer.</summary>
    private const float Calm = 0.8f, ApproachSeconds = 1.5f;

    /// <summary>Of its distance: how near it comes to a duel, to a battle of so many, and to those who cheer.</summary>
    private const float ToDuel = 0.58f, ToBattle = 0.76f, Many = 16, ToVictory = 0.75f;

    /// <summary>Degrees by which it looks down on them.</summary>
    private const float Low = 7;

    /// <summary>Units above the ground: the eye and all that it sees of the hero.</summary>
    private const float OverGround = 0.8f, Chest = 1.1f;

    /// <summary>Between the hero and the eye the ground is looked at so often.</summary>
    private const int StepsBehind = 5;

    /// <summary>Degrees by which it looks down at most, and seconds in which it rises before a slope.</summary>
    private const float Steepest = 45, RiseSeconds = 0.3f;

    /// <summary>Where the roof is seen, from 0 in the middle of the picture to 1 at its upper edge.</summary>
    private const float RoofAt = 0.93f;

    /// <summary>Degrees by which it looks up at most: below there is the hero.</summary>
    private const float Up = 4;

    /// <summary>Units to the side of the keep, for each unit before it: from there on it is out of the picture.</summary>
    private const float OutOfSight = 0.9f;

    /// <summary>Units a second.</summary>
    private const float Walking = 1;

    private readonly FoesAround _foes = new();
    private readonly SideOfFight _side = new();
    private CompleteLevelTriggerZone? _keep;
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
        if (_foes.Update(Object.Stage, hero, seconds))
            _keep ??= Object.Stage.Find<CompleteLevelTriggerZone>();
        var keep = (_keep?.TriggerZone?.Transform.Position ?? hero) - hero;
        var foe = _foes.Nearest.Exists() ? _foes.Nearest.Transform.Position - hero : (Vector3?)null;
        var fighter = Loop.Module<HeroOnStage>().Hero?.Get<CharacterView>();
        var blow = BlowAt(foe, fighter);
        Lean(blow ?? foe ?? keep, keep, blow is null ? Aside : AsideInFight);
        // Of a gate one would see its tower from the side, and nothing else.
        var rival = fighter?.Rival is { } person ? person.Transform.Position - hero : (Vector3?)null;
        // Who has won is shown his way to the castle at once.
        _side.Turn(rival, keep, new Vector2(camera.Offset.X, camera.Offset.Z).Length(), isWalking && !IsWon, seconds);
        Approach(blow is not null, camera);
        // The hero stays where he is in the picture.
        camera.Offset = lens.Offset(distance * _closeness, _pitch)
            + Vector3.Transform(_lean * _closeness, Rotations.Euler(0, -_side.Heading, 0));
        LookUp(camera);
    }

    /// <param name="foe">The way to the nearest enemy.</param>
    /// <returns>The way to whom or what he strikes, or soon will; null if there is no fight.</returns>
    private static Vector3? BlowAt(Vector3? foe, CharacterView? fighter) =>
        // Tents and gates are struck, too.
        fighter is { IsFighting: true } ? fighter.Transform.Forward : foe?.Length() < FoesAround.Near ? foe : null;

    private void Lean(Vector3 way, Vector3 keep, float most)
    {
        var aside = way.X * ToFoe + keep.X * ToKeep;
        var wanted = new Vector3(Math.Clamp(aside, -most, most), 0, Math.Clamp(way.Z, -Back, 0));
        _lean += (wanted - _lean) * Eases.Follow(Clock.UnscaledDelta, Calm);
    }

    private void Approach(bool isFight, VirtualCamera camera)
    {
        var closeness = IsWon ? ToVictory : isFight ? float.Lerp(ToDuel, ToBattle, MathF.Min(1, _foes.Crowd / Many)) : 1;
        var share = Eases.Follow(Clock.UnscaledDelta, ApproachSeconds);
        _closeness += (closeness - _closeness) * share;
        var (pitch, overGround) = (isFight || IsWon ? Low : lens.Pitch, PitchOverGround(camera));
        _pitch += (MathF.Max(pitch, overGround) - _pitch)
            * (overGround > _pitch ? Eases.Follow(Clock.UnscaledDelta, RiseSeconds) : share);
    }

    /// <returns>Degrees by which it has to look down at least, or a slope behind the hero would hide him.</returns>
    private float PitchOverGround(VirtualCamera camera)
    {
        var way = Vector3.Transform(camera.Offset with { Y = 0 }, Rotations.Euler(0, _side.Heading, 0));
        var (ground, behind, above) = (Loop.Module<WalkableGround>(), way.Length(), 0f);
        for (var step = 1; step <= StepsBehind; step++)
        {
            var share = (float)step / StepsBehind;
            var rise = ground.HeightAt(_hero + way * share) + OverGround - _hero.Y;
            above = MathF.Max(above, Chest + (rise - Chest) / share);
        }

        return MathF.Min(lens.PitchAt(above, behind), Steepest);
    }

    private void LookUp(VirtualCamera camera)
    {
        var up = Math.Clamp(_pitch + ToRoof(camera), 0, Up);
        _up += (up - _up) * Eases.Follow(Clock.UnscaledDelta, ApproachSeconds);
        Transform.LocalRotation = Rotations.Euler(_pitch - _up, 0, 0);
    }

    /// <returns>Degrees: how far up it would have to look to have the roof at the edge.</returns>
    private float ToRoof(VirtualCamera camera)
    {
        if (_keep?.LevelView.Object.GetInChildren<MeshRenderer>() is not { } house)
            return float.MinValue;
        var roof = house.Transform.Position + new Vector3(0, house.Mesh.Bounds.Max.Y * house.Transform.WorldScale.Y, 0);
        var way = Vector3.Transform(roof - _hero, Rotations.Euler(0, -_side.Heading, 0)) - camera.Offset;
        if (way.Z <= 0 || MathF.Abs(way.X) > OutOfSight * way.Z)
            return float.MinValue;
        var edge = MathF.Atan(RoofAt * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)));
        return float.RadiansToDegrees(MathF.Atan(way.Y / way.Z) - edge);
    }
}
