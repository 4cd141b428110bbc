namespace Content.Units;

/// <summary>
/// Lets people in a queue look around, so that the player sees faces and not only backs. Only the visible body turns, as
/// with <see cref="LooksAtPlayer"/>.
/// </summary>
/// <param name="number">Different for each person, so that they turn at different times and angles.</param>
internal sealed class LooksAbout(int number) : SceneComponent
{
    /// <summary>Time between two looks at the counter in seconds, and the fraction of it that a look takes.</summary>
    private const float LookInterval = 9, CounterFraction = 0.25f;

    private const float TurnSeconds = 0.6f;

    /// <summary>Range of the angle between the body and the direction to the player, in degrees.</summary>
    private const float MinAngle = 25, MaxAngle = 70;

    private readonly float _fraction = GetFraction(number);
    private Activity? _activity;
    private float _turned;

    /// <returns>A value from 0 to 1, which is very different for consecutive numbers.</returns>
    public static float GetFraction(int number) => number * 0.618f % 1;

    protected override void OnUpdate()
    {
        var isTurned = (_activity ??= new Activity(Object)).IsIdle && (Clock.Time / LookInterval + _fraction) % 1 > CounterFraction;
        if (!isTurned && _turned <= 0)
            return;

        _turned = Math.Clamp(_turned + Clock.Delta / (isTurned ? TurnSeconds : -TurnSeconds), 0, 1);
        var angle = float.Lerp(MinAngle, MaxAngle, _fraction) * (number % 2 == 0 ? 1 : -1);
        var posture = Get<Posture>()!;
        posture.Turn = MathF.IEEERemainder(posture.ToPlayer + angle, 360) * Eases.Smooth(_turned);
    }
}
