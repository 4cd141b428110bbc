namespace Content.Units;

/// <summary>Where a person looks, independent of the body.</summary>
internal enum Gaze
{
    Ahead,

    /// <summary>
    /// Mostly towards the player, and ahead now and then. For people who are walking, or whose body never turns to the
    /// player.
    /// </summary>
    NowAndThen,

    /// <summary>
    /// At the player, as far as the neck allows, while he wouldn't see the face otherwise. The body will follow.
    /// </summary>
    AtPlayer,

    /// <summary>Between the work and the player.</summary>
    FromWork,

    /// <summary>Past the enemy, until the player sees the face.</summary>
    FromFight,
}

/// <summary>
/// Calculates how far a person turns the head to the player. People who walk away from the camera look over one shoulder and
/// then over the other.
/// </summary>
/// <param name="start">Offset of the first glance, as a fraction of the time between two glances.</param>
/// <param name="maxAngle">Maximum angle of the head, in degrees.</param>
internal sealed class HeadTurn(float start, float maxAngle = HeadTurn.MaxAngleWithShoulders)
{
    /// <summary>Fraction of the angle by which the shoulders turn as well.</summary>
    public const float WaistFraction = 0.38f;

    /// <summary>Maximum angle of the head for people whose shoulders turn as well, in degrees.</summary>
    public const float MaxAngleWithShoulders = 110;

    /// <summary>Maximum angle of the head for people who only turn the head, in degrees.</summary>
    public const float MaxAngleWithoutShoulders = 74;

    /// <summary>Angle to the player beyond which the face isn't visible, in degrees.</summary>
    private const float HiddenAngle = 75;

    /// <summary>Angle to the player beyond which people can look over either shoulder, in degrees.</summary>
    private const float BehindAngle = 150;

    /// <summary>Maximum angle by which a person looks up from work, in degrees.</summary>
    private const float MaxWorkAngle = 42;

    /// <summary>
    /// Angle between the face of a walking person and the direction to the player, in degrees. Both eyes are visible then.
    /// </summary>
    private const float WalkingFaceAngle = 40;

    /// <summary>
    /// Angle between the face of a fighter and the direction to the player, in degrees. Fighters still have to seem to look at
    /// their enemy.
    /// </summary>
    private const float FightingFaceAngle = 50;

    /// <summary>Maximum angle by which the head turns away from an enemy, in degrees.</summary>
    private const float MaxFightAngle = 50;

    /// <summary>Time between the starts of two glances, in seconds.</summary>
    private const float GlanceInterval = 2.8f;

    /// <summary>Fraction of this time that a glance takes.</summary>
    private const float GlanceFraction = 0.85f;

    /// <summary>How quickly the head turns. Higher is faster.</summary>
    private const float TurnSpeed = 9;

    private float _walkedSeconds;
    private float _headAngle;

    /// <summary>Side to which the head turns: -1 or 1, and 0 at first.</summary>
    private int _side;

    /// <param name="playerAngle">Angle between the direction of the chest and the player, in degrees.</param>
    /// <returns>Angle between the head and the direction of the legs, in degrees.</returns>
    public float Turn(float playerAngle, Gaze gaze, float seconds)
    {
        _walkedSeconds = gaze == Gaze.NowAndThen ? _walkedSeconds + seconds : 0;
        var glances = _walkedSeconds / GlanceInterval + start;
        var absoluteAngle = MathF.Abs(playerAngle);
        var isLooking = gaze switch
        {
            Gaze.Ahead => false,
            Gaze.NowAndThen => glances % 1 < GlanceFraction,
            Gaze.AtPlayer => absoluteAngle > HiddenAngle,
            _ => true,
        };
        if (absoluteAngle < BehindAngle)
        {
            _side = MathF.Sign(playerAngle);
        }
        else if (!isLooking || _side == 0)
        {
            // The sides alternate with each glance.
            _side = (int)(glances + 1) % 2 * 2 - 1;
        }

        var targetAngle = isLooking ? _side * AngleFor(gaze, absoluteAngle) : 0;
        _headAngle += (targetAngle - _headAngle) * MathF.Min(1, seconds * TurnSpeed);
        return _headAngle;
    }

    private float AngleFor(Gaze gaze, float playerAngle) => gaze switch
    {
        Gaze.FromWork => MathF.Min(MaxWorkAngle, playerAngle),
        Gaze.FromFight => Math.Clamp(playerAngle - FightingFaceAngle, 0, MaxFightAngle),
        Gaze.NowAndThen => Math.Clamp(playerAngle - WalkingFaceAngle, 0, maxAngle),
        _ => MathF.Min(maxAngle, playerAngle),
    };
}
