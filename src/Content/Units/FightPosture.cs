using Game.Units;

namespace Content.Units;

/// <summary>
/// Turns people who fight or work, so that the player sees them from the side at least, and never from behind. Only the
/// visible body turns, as with <see cref="LooksAtPlayer"/>.
/// </summary>
/// <param name="maxAngle">
/// Maximum angle between the body and the target, in degrees. With a large one, archers would seem to miss.
/// </param>
internal sealed class FightPosture(float maxAngle) : SceneComponent
{
    private const float TurnSeconds = 0.3f;

    /// <summary>
    /// Maximum angle between the body and the target for units that the hero attacks, in degrees. They clearly have to fight
    /// him.
    /// </summary>
    private const float MaxDuelAngle = 50;

    /// <summary>Angle to the player in degrees, beyond which the body stays on the side to which it has turned.</summary>
    private const float BackAngle = 170;

    /// <summary>Speed above which workers look ahead, as a fraction of their maximum speed.</summary>
    private const float MaxWorkSpeed = 0.05f;

    /// <summary>The same for fighters, who still face their opponent while they take a few steps.</summary>
    private const float MaxFightSpeed = 0.5f;

    /// <summary>
    /// Maximum angle between the body and the direction to the player, in degrees: for units that the hero attacks, for
    /// other fighters, whose shoulders turn farther with each blow, and for workers, who don't have to face a tree exactly.
    /// </summary>
    private const float DuelAngle = 80, FightAngle = 74, WorkAngle = 62;

    /// <summary>The same for units that attack a building. It is wide, and the player has to see that they hit it.</summary>
    private const float WallAngle = 85;

    /// <summary>Longest time between two blows of a worker, in seconds.</summary>
    private const float MaxWorkPause = 1.2f;

    private CharacterView? _unit;
    private Activity? _activity;
    private RaisesWeapon? _guard;
    private float _turned, _side = 1;
    private float _toOpponent, _playerAngle;
    private float _working;

    public bool IsTurned => _turned > 0;

    /// <summary>Where the person looks during work or a fight, including the time between two blows. Otherwise null.</summary>
    public Gaze? Gaze => !IsTurned ? null : _working > 0 ? Units.Gaze.FromWork : Units.Gaze.FromFight;

    protected override void OnUpdate()
    {
        _unit ??= Object.GetInParents<CharacterView>();
        _activity ??= new Activity(Object);
        _guard ??= Get<RaisesWeapon>();
        _working = _activity.IsHarvesting ? MaxWorkPause : _working - Clock.Delta;
        var isInDuel = _guard is { IsStruckByHero: true };
        var isStriking = (isInDuel || _activity.IsFighting || _working > 0)
            && _unit?.CurrentNormalizedSpeed < (_working > 0 ? MaxWorkSpeed : MaxFightSpeed);
        if (!isStriking && _turned <= 0)
            return;

        _turned = Math.Clamp(_turned + Clock.Delta / (isStriking ? TurnSeconds : -TurnSeconds), 0, 1);
        var toOpponent = _guard?.ToOpponent is { } direction ? Turning.SignedAngle(Transform.Forward, direction) : 0;
        _toOpponent = MathF.IEEERemainder(
            _toOpponent + MathF.IEEERemainder(toOpponent - _toOpponent, 360) * Eases.SmoothingFactor(Clock.Delta, TurnSeconds), 360);
        var posture = Get<Posture>()!;
        var away = MathF.IEEERemainder(posture.ToPlayer - _toOpponent, 360);
        if (MathF.Abs(away) < BackAngle)
            _side = MathF.Sign(away);
        if (isStriking)
        {
            _playerAngle = _working > 0 ? WorkAngle : isInDuel ? DuelAngle
                : _guard is { IsAtWall: true } ? WallAngle : FightAngle;
        }

        var past = Math.Clamp(MathF.Abs(away) - _playerAngle, 0, isInDuel ? MathF.Min(maxAngle, MaxDuelAngle) : maxAngle);
        posture.Turn = (_toOpponent + _side * past) * Eases.Smooth(_turned);
    }
}
