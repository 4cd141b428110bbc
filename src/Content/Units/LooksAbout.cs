namespace Content.Units;

/// <summary>
/// Who waits in a queue looks round, away from the counter and back: the player sees faces, not a row of backs. Only the
/// body turns, as with <see cref="LooksAtPlayer"/>.
/// </summary>
/// <param name="number">Neighbours differ if theirs do: no two turn at the same time or as far.</param>
internal sealed class LooksAbout(int number) : SceneComponent
{
    /// <summary>Seconds from one look at the counter to the next, and the share of them that it takes.</summary>
    private const float Round = 9, AtCounter = 0.25f;

    private const float TurnSeconds = 0.6f;

    /// <summary>Degrees from the player.</summary>
    private const float Least = 25, Most = 70;

    private readonly float _share = ShareOf(number);
    private Activity? _activity;
    private float _turned;

    /// <returns>From 0 to 1, for neighbours far apart.</returns>
    public static float ShareOf(int number) => number * 0.618f % 1;

    protected override void OnUpdate()
    {
        var isTurned = (_activity ??= new Activity(Object)).IsIdle && (Clock.Time / Round + _share) % 1 > AtCounter;
        if (!isTurned && _turned <= 0)
            return;
        _turned = Math.Clamp(_turned + Clock.Delta / (isTurned ? TurnSeconds : -TurnSeconds), 0, 1);
        var aside = float.Lerp(Least, Most, _share) * (number % 2 == 0 ? 1 : -1);
        var posture = Get<Posture>()!;
        posture.Turn = MathF.IEEERemainder(posture.ToPlayer + aside, 360) * Eases.Smooth(_turned);
    }
}
