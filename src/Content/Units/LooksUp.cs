namespace Content.Units;

/// <summary>
/// Whoever works, trades, fights or walks about with his back to the player turns his head now and then: one sees people, not
/// hats. Only the head does, as with <see cref="LooksAtPlayer"/>.
/// </summary>
/// <param name="number">Neighbours differ if theirs do.</param>
internal sealed class LooksUp(int number) : SceneComponent
{
    /// <summary>Degrees: a smaller turn isn't worth placing a head anew.</summary>
    private const float Least = 0.2f;

    private readonly GlanceAside _glance = new(LooksAbout.ShareOf(number), GlanceAside.Alone);
    private StateAnimator _animator = null!;
    private Posture _posture = null!;
    private Transform _neck = null!;
    private FightsInProfile? _profile;
    private float _shown;

    protected override void OnStart() => (_animator, _posture, _neck, _profile) = (Get<StateAnimator>()!, Get<Posture>()!,
        Figure.PartOf(Object, Figure.Neck).Transform, Get<FightsInProfile>());

    protected override void OnUpdate()
    {
        if (!_animator.IsSeen)
            return;
        var away = MathF.IEEERemainder(_posture.ToPlayer - _posture.Turn, 360);
        var turn = _glance.Turn(away, _profile?.Gaze ?? Gaze.NowAndThen, Clock.Delta);
        if (MathF.Abs(turn - _shown) > Least)
            _neck.LocalRotation = Rotations.Euler(0, _shown = turn, 0);
    }
}
