namespace Content.Units;

/// <summary>Where a person looks, independent of the body.</summary>
internal enum Gaze
{
    Ahead,

    /// <summary>Mostly towards the player, and ahead now and then. For people who are walking.</summary>
    NowAndThen,

    /// <summary>At the player, as far as the neck allows. The body will follow.</summary>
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
internal sealed class HeadTurn(float start, float maxAngle = HeadTurn.WithShoulders)
{
    /// <summary>Fraction of the angle by which the shoulders turn as well.</summary>
    public const float Waist = 0.38f;

    /// <summary>
    /// Maximum angles in degrees, for people whose shoulders turn as well, and for those who only turn the head.
    /// </summary>
    public const float WithShoulders = 110, Alone = 74;

    /// <summary>
    /// Angle to the player in degrees beyond which the face isn't visible, and beyond which people can look over either
    /// shoulder.
    /// </summary>
    private const float HiddenAngle = 75, BehindAngle = 150;

    /// <summary>Maximum angle by which a person looks up from work, in degrees.</summary>
    private const float MaxWorkAngle = 42;

    /// <summary>
    /// Angle between the face and the direction to the player, in degrees: for walking people, of whom both eyes are seen
    /// then, and for fighters, who still have to seem to look at their enemy.
    /// </summary>
    private const float WalkingFaceAngle = 40, FightingFaceAngle = 50;

    /// <summary>Maximum angle by which the head turns away from an enemy, in degrees.</summary>
    private const float MaxFightAngle = 50;

    /// <summary>Time between two glances in seconds, and the fraction of it that a glance takes.</summary>
    private const float GlanceInterval = 2.8f, GlanceFraction = 0.85f;

    /// <summary>How quickly the head turns. Higher is faster.</summary>
    private const float TurnSpeed = 9;

    private float _walkedSeconds;
    private float _turn;
    private int _side;

    /// <param name="away">Angle between the direction of the chest and the player, in degrees.</param>
    /// <returns>Angle between the head and the direction of the legs, in degrees.</returns>
    public float Turn(float away, Gaze gaze, float seconds)
    {
        _walkedSeconds = gaze == Gaze.NowAndThen ? _walkedSeconds + seconds : 0;
        var round = _walkedSeconds / GlanceInterval + start;
        var hidden = MathF.Abs(away);
        var isLooking = gaze switch
        {
            Gaze.Ahead => false,
            Gaze.NowAndThen => round % 1 < GlanceFraction,
            Gaze.AtPlayer => hidden > HiddenAngle,
            _ => true,
        };
        if (hidden < BehindAngle)
            _side = MathF.Sign(away);
        else if (!isLooking || _side == 0)
            _side = (int)(round + 1) % 2 * 2 - 1;
        var wanted = !isLooking ? 0 : _side * gaze switch
        {
            Gaze.FromWork => MathF.Min(MaxWorkAngle, hidden),
            Gaze.FromFight => Math.Clamp(hidden - FightingFaceAngle, 0, MaxFightAngle),
            Gaze.NowAndThen => Math.Clamp(hidden - WalkingFaceAngle, 0, maxAngle),
            _ => MathF.Min(maxAngle, hidden),
        };
        return _turn += (wanted - _turn) * MathF.Min(1, seconds * TurnSpeed);
    }
}
