namespace Content.Levels;

/// <summary>
/// Finds the direction from which a fight looks best, and slowly turns the camera there. During the battle, it doesn't
/// turn while the hero is walking, since his direction depends on the camera.
/// </summary>
internal sealed class FightHeadingFinder
{
    /// <summary>Maximum heading to either side, in degrees from north.</summary>
    private const int MaxHeading = 60;

    /// <summary>Difference between two candidates, in degrees.</summary>
    private const int HeadingStep = 12;

    /// <summary>
    /// Minimum difference in flaws for which the camera turns. Without it, the camera would swing to and fro.
    /// </summary>
    private const float MinImprovement = 0.6f;

    /// <summary>Seconds between two searches.</summary>
    private const float SearchInterval = 0.5f;

    /// <summary>
    /// Seconds for which another heading has to be better before the camera turns, since enemies come from all sides.
    /// </summary>
    private const float TurnDelay = 1.4f;

    /// <summary>Seconds for which the camera keeps a heading before it searches again.</summary>
    private const float MinHoldSeconds = 6;

    /// <summary>In degrees per second.</summary>
    private const float MaxTurnSpeed = 20;

    /// <summary>Seconds in which a turn accelerates and slows down.</summary>
    private const float EaseSeconds = 0.6f;

    private float _speed;
    private float _targetHeading;
    private float _secondsToSearch;
    private float _secondsOffTarget;

    /// <summary>The candidate heading to be checked next. It is -MaxHeading while no search is running.</summary>
    private int _candidate = -MaxHeading;

    private float _bestHeading;
    private float _leastFlaws;

    /// <summary>Current rotation around the hero, in degrees from north.</summary>
    public float Heading { get; private set; }

    /// <param name="isPaused">Whether the camera has to keep its heading for now.</param>
    /// <param name="seconds">Time since the last call.</param>
    public void Turn(in FightFraming frame, GameLoop loop, bool isPaused, float seconds)
    {
        _secondsToSearch -= seconds;
        if (isPaused)
            _candidate = -MaxHeading;
        else if (loop.Clock.EveryThirtieths(1) && (_secondsToSearch <= 0 || _candidate > -MaxHeading))
            CheckNextHeading(frame, loop);

        var targetSpeed = isPaused ? 0 : Math.Clamp((_targetHeading - Heading) / EaseSeconds, -MaxTurnSpeed, MaxTurnSpeed);
        _speed += (targetSpeed - _speed) * Eases.SmoothingFactor(seconds, EaseSeconds / 2);
        Heading += _speed * seconds;
    }

    /// <summary>
    /// Rates the next candidate. PERF: rating all at once would take as long as the rest of the frame.
    /// </summary>
    private void CheckNextHeading(in FightFraming frame, GameLoop loop)
    {
        if (_candidate == -MaxHeading)
        {
            _bestHeading = _targetHeading;
            _leastFlaws = frame.GetFlaws(_targetHeading) + frame.GetCoverPenalty(_targetHeading, loop) - MinImprovement;
            _secondsToSearch = SearchInterval;
        }

        var flaws = frame.GetFlaws(_candidate);
        if (flaws < _leastFlaws)
            flaws += frame.GetCoverPenalty(_candidate, loop);
        if (flaws < _leastFlaws)
        {
            _bestHeading = _candidate;
            _leastFlaws = flaws;
        }

        _candidate += HeadingStep;
        if (_candidate <= MaxHeading)
            return;

        _candidate = -MaxHeading;
        _secondsOffTarget = _bestHeading == _targetHeading ? 0 : _secondsOffTarget + SearchInterval;
        if (_secondsOffTarget > TurnDelay)
        {
            _targetHeading = _bestHeading;
            _secondsOffTarget = 0;
            _secondsToSearch = MinHoldSeconds;
        }
    }
}
