using Game.Units;

namespace Content.Units;

/// <summary>
/// Moves the tool of people at home to the hand that is farther from the camera, so that it never covers the face. Their
/// animations are mirrored then.
/// </summary>
internal sealed class ToolHandSwitch : SceneComponent
{
    private const float ChangeSeconds = 0.18f;

    /// <summary>
    /// Angle to the camera in degrees, below and above which a person is seen from the front or from behind. The tool stays
    /// in the same hand then.
    /// </summary>
    private const float FrontAngle = 25, BackAngle = 160;

    private StateAnimator _animator = null!;
    private Posture _posture = null!;
    private SceneObject _hand = null!, _otherHand = null!, _left = null!, _right = null!;
    private CharacterView? _unit;
    private bool _isLeft;

    protected override void OnStart()
    {
        _animator = Get<StateAnimator>()!;
        _posture = Get<Posture>()!;
        _hand = Figure.PartOf(Object, Figure.Hand);
        _otherHand = Figure.PartOf(Object, Figure.OtherHand);
        _unit = Object.GetInParents<CharacterView>();
        _left = Figure.PartOf(Object, Figure.ArmLeft);
        _right = Figure.PartOf(Object, Figure.ArmRight);
    }

    protected override void OnUpdate()
    {
        if (!_animator.IsSeen || Object.Layer == RenderLayers.Portrait)
            return;

        if (_unit is { IsOnEnemyIsland: false } && HoldsTool())
            Choose();
        var target = _isLeft ? 1 : 0;
        if (_animator.Mirrored == target)
            return;

        var step = Clock.Delta / ChangeSeconds;
        _animator.Mirrored = Math.Clamp(_animator.Mirrored + (_isLeft ? step : -step), 0, 1);

        // Halfway through, both hands meet in front of the belt.
        if (_animator.Mirrored >= 0.5f != (_hand.Parent == _left))
            Swap();
    }

    private void Choose()
    {
        var away = MathF.IEEERemainder(_posture.ToPlayer - _posture.Turn, 360);
        if (MathF.Abs(away) is > FrontAngle and < BackAngle)
            _isLeft = away > 0;
    }

    private void Swap()
    {
        var isLeft = _hand.Parent == _right;
        Move(_hand, isLeft ? _left : _right);
        Move(_otherHand, isLeft ? _right : _left);
    }

    private static void Move(SceneObject grip, SceneObject arm)
    {
        grip.SetParent(arm, keepWorldPlace: false);
        grip.Transform.LocalPosition *= new Vector3(-1, 1, 1);
    }

    private bool HoldsTool() => _hand.GetInChildren<MeshRenderer>() is not null;
}
