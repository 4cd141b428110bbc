namespace Content.Units;

/// <summary>
/// Lets people who have their back to the player turn the head to him now and then, so that he sees faces and not only hats.
/// Only the visible head turns, as with <see cref="LooksAtPlayer"/>.
/// </summary>
/// <param name="number">Different for each person, so that they look up at different times.</param>
internal sealed class TurnsHeadToPlayer(int number) : SceneComponent
{
    /// <summary>Changes below this angle, in degrees, aren't worth updating the head.</summary>
    private const float MinChange = 0.2f;

    private readonly HeadTurn _headTurn = new(LooksAbout.GetFraction(number), HeadTurn.MaxAngleWithoutShoulders);
    private StateAnimator _animator = null!;
    private Posture _posture = null!;
    private Transform _neck = null!;
    private FightPosture? _fightPosture;
    private float _shownAngle;

    protected override void OnStart()
    {
        _animator = Get<StateAnimator>()!;
        _posture = Get<Posture>()!;
        _neck = Figure.PartOf(Object, Figure.Neck).Transform;
        _fightPosture = Get<FightPosture>();
    }

    protected override void OnUpdate()
    {
        if (!_animator.IsVisible)
            return;

        var playerAngle = MathF.IEEERemainder(_posture.PlayerAngle - _posture.Turn, 360);
        var headAngle = _headTurn.Turn(playerAngle, _fightPosture?.Gaze ?? Gaze.NowAndThen, Clock.Delta);
        if (MathF.Abs(headAngle - _shownAngle) <= MinChange)
            return;

        _shownAngle = headAngle;
        _neck.LocalRotation = Rotations.Euler(0, headAngle, 0);
    }
}
