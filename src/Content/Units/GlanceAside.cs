namespace Content.Units;

/// <summary>
/// Of whoever walks away from the player one sees cheek and eye for a moment, now over one shoulder, now over the other. When
/// he stops, his head turns before the rest of him, and his shoulders a little.
/// </summary>
/// <param name="start">Where in a round he begins, as a share of it.</param>
internal sealed class GlanceAside(float start)
{
    /// <summary>The share of a turn that his shoulders take part in.</summary>
    public const float Waist = 0.38f;

    /// <summary>Degrees: no neck turns farther than the rest of it.</summary>
    private const float Most = 110;

    /// <summary>Degrees from the player from which on his face isn't seen, and from which on both shoulders serve.</summary>
    private const float Hidden = 75, Behind = 150;

    /// <summary>Seconds from one glance to the next, and the share of them that it takes.</summary>
    private const float Round = 2.8f, Share = 0.72f;

    /// <summary>How soon the head follows.</summary>
    private const float Swiftness = 9;

    private float _walked;
    private float _turn;
    private int _side;

    /// <param name="away">Degrees from where his chest points to the player.</param>
    /// <returns>Degrees by which his head is turned from where his legs go.</returns>
    public float Turn(float away, bool isWalking, bool isStopping, float seconds)
    {
        _walked = isWalking ? _walked + seconds : 0;
        var (round, hidden) = (_walked / Round + start, MathF.Abs(away));
        var isLooking = hidden > Hidden && (isStopping || (isWalking && round % 1 < Share));
        if (hidden < Behind)
            _side = MathF.Sign(away);
        else if (!isLooking || _side == 0)
            _side = (int)(round + 1) % 2 * 2 - 1;
        var wanted = isLooking ? _side * MathF.Min(Most, hidden) : 0;
        return _turn += (wanted - _turn) * MathF.Min(1, seconds * Swiftness);
    }
}
