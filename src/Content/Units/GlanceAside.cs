namespace Content.Units;

/// <summary>Where somebody looks while his body has something else to do.</summary>
internal enum Gaze
{
    Ahead,

    /// <summary>Towards the player, but now and then ahead: he is on his way.</summary>
    NowAndThen,

    /// <summary>At the player, as far as his neck allows; the rest of him will follow.</summary>
    AtPlayer,

    /// <summary>Half at his work.</summary>
    FromWork,

    /// <summary>Past his foe, until the player sees who strikes.</summary>
    FromFight,
}

/// <summary>
/// Of whoever walks away from the player one sees the face, now over one shoulder, now over the other. When he stops, his head
/// turns before the rest of him, and his shoulders a little.
/// </summary>
/// <param name="start">Where in a round he begins, as a share of it.</param>
/// <param name="most">Degrees: no neck turns farther than the rest of it.</param>
internal sealed class GlanceAside(float start, float most = GlanceAside.WithShoulders)
{
    /// <summary>The share of a turn that his shoulders take part in.</summary>
    public const float Waist = 0.38f;

    /// <summary>Degrees, for those whose shoulders take part and for those whose head turns alone.</summary>
    public const float WithShoulders = 110, Alone = 74;

    /// <summary>Degrees from the player from which on his face isn't seen, and from which on both shoulders serve.</summary>
    private const float Hidden = 75, Behind = 150;

    /// <summary>Degrees by which he looks up from his work.</summary>
    private const float Up = 42;

    /// <summary>
    /// Degrees from the player at which one sees both eyes of who walks, and a foe's face and yet whom he looks at.
    /// </summary>
    private const float BothEyes = 40, AtFoe = 50;

    /// <summary>Degrees by which a head turns away from a foe.</summary>
    private const float Past = 50;

    /// <summary>Seconds from one glance to the next, and the share of them that it takes.</summary>
    private const float Round = 2.8f, Share = 0.85f;

    /// <summary>How soon the head follows.</summary>
    private const float Swiftness = 9;

    private float _walked;
    private float _turn;
    private int _side;

    /// <param name="away">Degrees from where his chest points to the player.</param>
    /// <returns>Degrees by which his head is turned from where his legs go.</returns>
    public float Turn(float away, Gaze gaze, float seconds)
    {
        _walked = gaze == Gaze.NowAndThen ? _walked + seconds : 0;
        var (round, hidden) = (_walked / Round + start, MathF.Abs(away));
        var isLooking = gaze switch
        {
            Gaze.Ahead => false,
            Gaze.NowAndThen => round % 1 < Share,
            Gaze.AtPlayer => hidden > Hidden,
            _ => true,
        };
        if (hidden < Behind)
            _side = MathF.Sign(away);
        else if (!isLooking || _side == 0)
            _side = (int)(round + 1) % 2 * 2 - 1;
        var wanted = !isLooking ? 0 : _side * gaze switch
        {
            Gaze.FromWork => MathF.Min(Up, hidden),
            Gaze.FromFight => Math.Clamp(hidden - AtFoe, 0, Past),
            Gaze.NowAndThen => Math.Clamp(hidden - BothEyes, 0, most),
            _ => MathF.Min(most, hidden),
        };
        return _turn += (wanted - _turn) * MathF.Min(1, seconds * Swiftness);
    }
}
