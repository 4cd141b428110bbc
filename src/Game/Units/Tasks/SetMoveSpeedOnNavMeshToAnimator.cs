namespace Game.Units;

/// <summary>Adjusts the walking animation to the actual speed of the unit, no matter what moves it.</summary>
public sealed class SetMoveSpeedOnNavMeshToAnimator : ActionTask
{
    /// <summary>
    /// How quickly the animation adapts to the actual speed. In each second, it changes by this multiple of the difference.
    /// </summary>
    private const float LerpNormalizeSpeed = 20;

    private Vector3 _lastPosition;
    private float _lastDelta;

    public Parameter<StateAnimator> Animator { get; init; } = Bound<StateAnimator>();

    public Parameter<float> SpeedMove { get; init; } = Bound<float>();

    public Parameter<float> CurrentNormalizedSpeed { get; init; } = Bound<float>();

    protected override void OnExecute() => _lastPosition = Transform.Position;

    protected override void OnUpdate()
    {
        // All units move after this task, so they have last moved in the last frame, which can have been much longer.
        var delta = _lastDelta;
        _lastDelta = Clock.Delta;
        var speed = delta > 0 && SpeedMove.Value > 0
            ? Vector3.Distance(Transform.Position, _lastPosition) / delta / SpeedMove.Value
            : 0;
        _lastPosition = Transform.Position;

        var shownSpeed = CurrentNormalizedSpeed.Value;
        var fraction = Math.Clamp(delta * LerpNormalizeSpeed, 0, 1);
        shownSpeed = Math.Clamp(shownSpeed + (speed - shownSpeed) * fraction, 0, 1);
        CurrentNormalizedSpeed.Value = shownSpeed;
        Animator.Value?.SetFloat(BlackBoardNames.CURRENT_NORMALIZED_SPEED, shownSpeed);
    }
}
