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
    private const float MaxDuelTurn = 50;

    /// <summary>Angle to the player in degrees, beyond which the body stays on the side to which it has turned.</summary>
    private const float BackAngle = 170;

    /// <summary>Speed above which workers look ahead, as a fraction of their maximum speed.</summary>
    private const float MaxWorkSpeed = 0.05f;

    /// <summary>
    /// Speed above which fighters look ahead, as a fraction of their maximum speed. They still face their opponent while they
    /// take a few steps.
    /// </summary>
    private const float MaxFightSpeed = 0.5f;

    /// <summary>
    /// Maximum angle between the body and the direction to the player for units that the hero attacks, in degrees.
    /// </summary>
    private const float DuelAngle = 80;

    /// <summary>
    /// Maximum angle between the body and the direction to the player for other fighters, in degrees. Their shoulders turn
    /// farther with each blow.
    /// </summary>
    private const float FightAngle = 74;

    /// <summary>
    /// Maximum angle between the body and the direction to the player for workers, in degrees. They don't have to face a tree
    /// exactly.
    /// </summary>
    private const float WorkAngle = 62;

    /// <summary>
    /// Maximum angle between the body and the direction to the player for units that attack a building, in degrees. Buildings
    /// are wide, and the player has to see that they are hit.
    /// </summary>
    private const float WallAngle = 85;

    /// <summary>Longest time between two blows of a worker, in seconds.</summary>
    private const float MaxWorkPause = 1.2f;

    private CharacterView? _unit;
    private Activity? _activity;
    private RaisesWeapon? _raisesWeapon;

    /// <summary>How far the body has turned, from 0 to 1.</summary>
    private float _turnedFraction;

    /// <summary>Side to which the body turns: -1 or 1.</summary>
    private float _side = 1;

    /// <summary>Angle from the front of the unit to its opponent, in degrees.</summary>
    private float _opponentAngle;

    /// <summary>Maximum angle between the body and the direction to the player, in degrees.</summary>
    private float _maxPlayerAngle;

    private float _workSecondsLeft;

    public bool IsTurned => _turnedFraction > 0;

    /// <summary>Where the person looks during work or a fight, including the time between two blows. Otherwise null.</summary>
    public Gaze? Gaze
    {
        get
        {
            if (!IsTurned)
                return null;

            return IsWorking ? Units.Gaze.FromWork : Units.Gaze.FromFight;
        }
    }

    private bool IsWorking => _workSecondsLeft > 0;

    protected override void OnUpdate()
    {
        _unit ??= Object.GetInParents<CharacterView>();
        _activity ??= new Activity(Object);
        _raisesWeapon ??= Get<RaisesWeapon>();
        _workSecondsLeft = _activity.IsHarvesting ? MaxWorkPause : _workSecondsLeft - Clock.Delta;

        var isInDuel = _raisesWeapon is { IsAttackedByHero: true };
        var isBusy = isInDuel || _activity.IsFighting || IsWorking;
        var shouldTurn = isBusy && _unit?.CurrentNormalizedSpeed < (IsWorking ? MaxWorkSpeed : MaxFightSpeed);
        if (!shouldTurn && _turnedFraction <= 0)
            return;

        _turnedFraction = Math.Clamp(_turnedFraction + Clock.Delta / (shouldTurn ? TurnSeconds : -TurnSeconds), 0, 1);
        FollowOpponent();

        var posture = Get<Posture>()!;
        var playerAngle = MathF.IEEERemainder(posture.PlayerAngle - _opponentAngle, 360);
        if (MathF.Abs(playerAngle) < BackAngle)
            _side = MathF.Sign(playerAngle);
        if (shouldTurn)
            _maxPlayerAngle = GetMaxPlayerAngle(isInDuel);

        var maxTurn = isInDuel ? MathF.Min(maxAngle, MaxDuelTurn) : maxAngle;
        var turn = Math.Clamp(MathF.Abs(playerAngle) - _maxPlayerAngle, 0, maxTurn);
        posture.Turn = (_opponentAngle + _side * turn) * Eases.Smooth(_turnedFraction);
    }

    private void FollowOpponent()
    {
        var targetAngle = _raisesWeapon?.ToOpponent is { } direction ? Turning.SignedAngle(Transform.Forward, direction) : 0;
        var difference = MathF.IEEERemainder(targetAngle - _opponentAngle, 360);
        _opponentAngle = MathF.IEEERemainder(
            _opponentAngle + difference * Eases.SmoothingFactor(Clock.Delta, TurnSeconds), 360);
    }

    private float GetMaxPlayerAngle(bool isInDuel)
    {
        if (IsWorking)
            return WorkAngle;
        if (isInDuel)
            return DuelAngle;

        return _raisesWeapon is { IsAttackingBuilding: true } ? WallAngle : FightAngle;
    }
}
