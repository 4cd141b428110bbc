using Game.Units;

namespace Content.Units;

/// <summary>
/// Who fights or works looks at his rival or at his work, but never away from the player, who sees him from the side at
/// least. Only his body turns, as with <see cref="LooksAtPlayer"/>.
/// </summary>
/// <param name="most">Degrees by which he looks past it then. Archers would be seen to miss.</param>
internal sealed class FightsInProfile(float most) : SceneComponent
{
    private const float TurnSeconds = 0.3f;

    /// <summary>Degrees by which he looks past a hero who strikes him: one sees whom he means.</summary>
    private const float MostInDuel = 50;

    /// <summary>Degrees from which on he has his back to the player, and stays on the side to which he has turned.</summary>
    private const float Back = 170;

    /// <summary>Share of his speed from which on he looks where he goes.</summary>
    private const float Walking = 0.05f;

    /// <summary>The same in a fight: a few steps to the side, and he still faces his rival.</summary>
    private const float Shuffling = 0.5f;

    /// <summary>
    /// Degrees from the player for whom the hero strikes, for others who fight, whose shoulders turn farther with a blow, and
    /// for who works: a tree doesn't strike back, and one needn't look straight at it.
    /// </summary>
    private const float Side = 80, SideInFight = 74, SideAtWork = 62;

    /// <summary>The same for who beats down a wall: it is broad, and one has to see that he strikes it.</summary>
    private const float SideAtWall = 85;

    /// <summary>Seconds between two blows of one who works.</summary>
    private const float LongestPause = 1.2f;

    private CharacterView? _unit;
    private Activity? _activity;
    private OnGuard? _guard;
    private float _turned, _side = 1;
    private float _toRival, _seenFrom;
    private float _working;

    public bool IsTurned => _turned > 0;

    /// <summary>Where he looks while he works or fights, and between two blows. Null while he does neither.</summary>
    public Gaze? Gaze => !IsTurned ? null : _working > 0 ? Units.Gaze.FromWork : Units.Gaze.FromFight;

    protected override void OnUpdate()
    {
        _unit ??= Object.GetInParents<CharacterView>();
        _activity ??= new Activity(Object);
        _guard ??= Get<OnGuard>();
        _working = _activity.IsHarvesting ? LongestPause : _working - Clock.Delta;
        var isInDuel = _guard is { IsStruckByHero: true };
        var isStriking = (isInDuel || _activity.IsFighting || _working > 0)
            && _unit?.CurrentNormalizedSpeed < (_working > 0 ? Walking : Shuffling);
        if (!isStriking && _turned <= 0)
            return;
        _turned = Math.Clamp(_turned + Clock.Delta / (isStriking ? TurnSeconds : -TurnSeconds), 0, 1);
        var toRival = _guard?.ToRival is { } way ? Turning.SignedAngle(Transform.Forward, way) : 0;
        _toRival = MathF.IEEERemainder(
            _toRival + MathF.IEEERemainder(toRival - _toRival, 360) * Eases.Follow(Clock.Delta, TurnSeconds), 360);
        var posture = Get<Posture>()!;
        var away = MathF.IEEERemainder(posture.ToPlayer - _toRival, 360);
        if (MathF.Abs(away) < Back)
            _side = MathF.Sign(away);
        if (isStriking)
            _seenFrom = _working > 0 ? SideAtWork : isInDuel ? Side
                : _guard is { IsAtWall: true } ? SideAtWall : SideInFight;
        var past = Math.Clamp(MathF.Abs(away) - _seenFrom, 0, isInDuel ? MathF.Min(most, MostInDuel) : most);
        posture.Turn = (_toRival + _side * past) * Eases.Smooth(_turned);
    }
}
