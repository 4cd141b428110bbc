namespace Content.Units;

/// <summary>
/// Lets people in a queue look around, so that the player sees faces and not only backs. Only the visible body turns, as
/// with <see cref="LooksAtPlayer"/>.
/// </summary>
/// <param name="number">Different for each person, so that they turn at different times and angles.</param>
internal sealed class LooksAbout(int number) : SceneComponent
{
    /// <summary>Time between the starts of two looks at the counter, in seconds.</summary>
    private const float LookInterval = 9;

    /// <summary>Fraction of this time that a look at the counter takes.</summary>
    private const float CounterFraction = 0.25f;

    private const float TurnSeconds = 0.6f;

    /// <summary>Minimum angle between the body and the direction to the player, in degrees.</summary>
    private const float MinAngle = 25;

    /// <summary>Maximum angle between the body and the direction to the player, in degrees.</summary>
    private const float MaxAngle = 70;

    private readonly float _variation = GetFraction(number);
    private Activity? _activity;
    private float _turnedFraction;

    /// <returns>A value from 0 to 1, which is very different for consecutive numbers.</returns>
    public static float GetFraction(int number) => number * 0.618f % 1;

    protected override void OnUpdate()
    {
        _activity ??= new Activity(Object);
        var isLookingAtCounter = (Clock.Time / LookInterval + _variation) % 1 <= CounterFraction;
        var shouldTurn = _activity.IsIdle && !isLookingAtCounter;
        if (!shouldTurn && _turnedFraction <= 0)
            return;

        _turnedFraction = Math.Clamp(_turnedFraction + Clock.Delta / (shouldTurn ? TurnSeconds : -TurnSeconds), 0, 1);
        var side = number % 2 == 0 ? 1 : -1;
        var angle = float.Lerp(MinAngle, MaxAngle, _variation) * side;
        var posture = Get<Posture>()!;
        posture.Turn = MathF.IEEERemainder(posture.PlayerAngle + angle, 360) * Eases.Smooth(_turnedFraction);
    }
}
