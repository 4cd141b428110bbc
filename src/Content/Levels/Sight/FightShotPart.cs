using Content.Units;
using Game.Battle;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Controls the camera on islands so that the hero, his opponent and the enemy keep are visible. In a fight it moves closer
/// and looks from the side. It tilts up as far as needed for the roof of the keep.
/// </summary>
internal sealed class FightShotPart(FollowCameraSettings lens) : IShotPart
{
    /// <summary>Distance to an enemy, in world units, at which the hero counts as fighting.</summary>
    private const float FightDistance = 9;

    /// <summary>
    /// Maximum distance that the camera moves back for an enemy or a keep between it and the hero, in world units.
    /// </summary>
    private const float MaxStepBack = 8;

    /// <summary>Time constant of the camera's sideways movement, in seconds.</summary>
    private const float OffsetTimeConstant = 1.2f;

    /// <summary>Time constant of the camera's approach, in seconds.</summary>
    private const float ApproachTimeConstant = 1.5f;

    /// <summary>Factor for the camera's distance in a fight. The hero's soldiers are still visible.</summary>
    private const float FightDistanceFactor = 0.7f;

    /// <summary>In degrees.</summary>
    private const float MaxPitch = 45;

    /// <summary>Time constant with which the camera rises over a slope, in seconds.</summary>
    private const float RiseTimeConstant = 0.3f;

    /// <summary>
    /// Maximum angle by which the camera tilts up, in degrees. More would push the hero off the lower edge of the screen.
    /// </summary>
    private const float MaxTiltUp = 5;

    /// <summary>Seconds between two searches for the keep and for guards.</summary>
    private const float SearchInterval = 0.7f;

    /// <summary>Vector from a unit's feet to the top of its head.</summary>
    private static readonly Vector3 ToHead = new(0, 2, 0);

    /// <summary>
    /// Angle from the middle of the screen to the roof of the keep, which is near the upper edge, in degrees.
    /// </summary>
    private readonly float _roofAngle = 0.93f * lens.FieldOfView / 2;

    private readonly FightHeadingFinder _headingFinder = new();
    private CompleteLevelTriggerZone? _keep;
    private MeshRenderer? _keepMesh;
    private RaisesWeapon? _heroStance;
    private SceneComponent? _guard;
    private Vector3 _offset;
    private float _pitch = lens.Pitch;
    private float _distanceFactor = 1;
    private float _tiltUp;
    private float _secondsToSearch;

    private bool IsWon => _keep is { TriggerZone.Object.IsActiveInHierarchy: true };

    public float HeadingAt(Vector3 position) => _headingFinder.Heading;

    public Shot Compose(Shot shot, in ShotMoment now)
    {
        _secondsToSearch -= now.Seconds;
        if (_secondsToSearch <= 0)
            FindKeepAndGuard(now.Loop.Stage, now.Hero);
        if (_keepMesh is null)
            return shot;

        if (!_heroStance.Exists())
            _heroStance = now.Loop.Module<HeroLocator>().Hero?.GetInChildren<RaisesWeapon>();

        var distance = shot.Offset.Length();
        var toEnemy = _heroStance.Exists() ? _heroStance.ToOpponent : null;
        var toOpponent = toEnemy?.Length() < FightDistance ? toEnemy : null;
        var frame = CreateFrame(distance, toOpponent ?? default, _keepMesh, now);

        // After a victory, the camera turns even while the hero walks, to show him the way to the keep.
        _headingFinder.Turn(frame, now.Loop, now.IsWalking && !IsWon, now.Seconds);
        var forward = Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, _headingFinder.Heading, 0));
        var stepBack = Math.Clamp(-Vector3.Dot(toEnemy ?? frame.Roof, forward), 0, MaxStepBack);
        var targetOffset = new Vector3(frame.GetSideOffset(_headingFinder.Heading), 0, -stepBack * _distanceFactor);
        _offset += (targetOffset - _offset) * Eases.SmoothingFactor(now.Seconds, OffsetTimeConstant);
        Approach(toOpponent is not null || IsWon ? FightDistanceFactor : 1, frame, shot.Offset, now);

        // This offset keeps the hero at the same height on the screen when the pitch changes. Only the upward tilt moves him
        // down.
        return shot with { Offset = lens.Offset(distance * _distanceFactor, _pitch) + _offset, Pitch = _pitch - _tiltUp };
    }

    private void FindKeepAndGuard(Stage stage, Vector3 hero)
    {
        _secondsToSearch = SearchInterval;
        _keep ??= stage.Find<CompleteLevelTriggerZone>();
        _keepMesh ??= _keep?.LevelView.Object.GetInChildren<MeshRenderer>();
        IEnumerable<SceneComponent> guards =
        [
            .. stage.FindAll<WallGuard>().Where(static guard => !guard.HasFallen),
            .. stage.FindAll<CharacterView>().Where(static unit => unit is { IsTowerCharacter: true, IsDeath: false }),
        ];
        _guard = guards.Where(guard => Vector3.Distance(guard.Transform.Position, hero) < FightDistance)
            .MinBy(guard => Vector3.Distance(guard.Transform.Position, hero));
    }

    private FightFraming CreateFrame(float distance, Vector3 toOpponent, MeshRenderer keepRenderer, in ShotMoment now)
    {
        var keepCorner = keepRenderer.Mesh.Bounds.Max * keepRenderer.Transform.WorldScale;
        var screenSize = now.Loop.Module<Screen>().Size;
        var toRoof = keepRenderer.Transform.Position + Vector3.UnitY * keepCorner.Y - now.Hero;
        var toCamera = lens.Offset(distance * _distanceFactor, _pitch);
        var halfWidthPerDistance = MathF.Tan(float.DegreesToRadians(lens.FieldOfView / 2)) * screenSize.X / screenSize.Y;

        return new FightFraming(now.Hero, toOpponent, toRoof, keepCorner.X, toCamera, halfWidthPerDistance)
        {
            IsSiege = toOpponent != default && _heroStance is { IsAttackingBuilding: true },
            Guard = _guard.Exists() ? _guard.Transform.Position + ToHead - now.Hero : null,
        };
    }

    private void Approach(float distanceFactor, in FightFraming frame, Vector3 offset, in ShotMoment now)
    {
        var fraction = Eases.SmoothingFactor(now.Seconds, ApproachTimeConstant);

        // Close to the gate, the camera keeps its distance. Otherwise only the gate would be visible.
        var maxRoofAngle = _roofAngle + MaxTiltUp - lens.Pitch;
        var roofFactor = MathF.Min(1, _distanceFactor * frame.GetDistanceFactor(_headingFinder.Heading, maxRoofAngle));
        _distanceFactor += (MathF.Max(distanceFactor, roofFactor) - _distanceFactor) * fraction;

        // The camera rises if a slope behind the hero would hide him.
        var toCamera = (lens.Offset(offset.Length() * _distanceFactor, _pitch) + _offset) with { Y = 0 };
        var heightOverGround = frame.GetHeightOverGround(_headingFinder.Heading, toCamera, now.Loop);
        var pitchOverGround = MathF.Min(lens.PitchAt(heightOverGround, toCamera.Length()), MaxPitch);
        var pitchFraction = pitchOverGround > _pitch ? Eases.SmoothingFactor(now.Seconds, RiseTimeConstant) : fraction;
        _pitch += (MathF.Max(lens.Pitch, pitchOverGround) - _pitch) * pitchFraction;

        var tiltUp = Math.Clamp(_pitch + frame.GetAngleToRoof(_headingFinder.Heading) - _roofAngle, 0, MaxTiltUp);
        _tiltUp += (tiltUp - _tiltUp) * fraction;
    }
}
