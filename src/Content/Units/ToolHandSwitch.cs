using Game.Units;

namespace Content.Units;

/// <summary>
/// Moves the tool of the hero and of workers at home to the hand that is farther from the camera, so that it never covers
/// the face. Their animations are mirrored then.
/// </summary>
internal sealed class ToolHandSwitch : SceneComponent
{
    private const float ChangeSeconds = 0.18f;

    /// <summary>
    /// Angle to the camera below which a person is seen from the front, in degrees. The tool stays in the same hand then.
    /// </summary>
    private const float FrontAngle = 25;

    /// <summary>
    /// Angle to the camera above which a person is seen from behind, in degrees. The tool stays in the same hand then.
    /// </summary>
    private const float BackAngle = 160;

    private StateAnimator _animator = null!;
    private Posture _posture = null!;
    private SceneObject _hand = null!;
    private SceneObject _otherHand = null!;
    private SceneObject _leftArm = null!;
    private SceneObject _rightArm = null!;
    private CharacterView? _unit;
    private bool _prefersLeftHand;

    protected override void OnStart()
    {
        _animator = Get<StateAnimator>()!;
        _posture = Get<Posture>()!;
        _hand = Figure.PartOf(Object, Figure.Hand);
        _otherHand = Figure.PartOf(Object, Figure.OtherHand);
        _unit = Object.GetInParents<CharacterView>();
        _leftArm = Figure.PartOf(Object, Figure.ArmLeft);
        _rightArm = Figure.PartOf(Object, Figure.ArmRight);
    }

    protected override void OnUpdate()
    {
        if (!_animator.IsVisible || Object.Layer == RenderLayers.Portrait)
            return;

        if (_unit is { IsOnEnemyIsland: false } && HoldsTool())
            ChooseHand();
        var target = _prefersLeftHand ? 1 : 0;
        if (_animator.MirrorFraction == target)
            return;

        var step = Clock.Delta / ChangeSeconds;
        _animator.MirrorFraction = Math.Clamp(_animator.MirrorFraction + (_prefersLeftHand ? step : -step), 0, 1);

        // Halfway through, both hands meet in front of the belt.
        var shouldBeLeft = _animator.MirrorFraction >= 0.5f;
        var isLeft = _hand.Parent == _leftArm;
        if (shouldBeLeft != isLeft)
            SwapHands();
    }

    private void ChooseHand()
    {
        var playerAngle = MathF.IEEERemainder(_posture.PlayerAngle - _posture.Turn, 360);
        if (MathF.Abs(playerAngle) is > FrontAngle and < BackAngle)
            _prefersLeftHand = playerAngle > 0;
    }

    private void SwapHands()
    {
        var wasRight = _hand.Parent == _rightArm;
        MoveHand(_hand, wasRight ? _leftArm : _rightArm);
        MoveHand(_otherHand, wasRight ? _rightArm : _leftArm);
    }

    private static void MoveHand(SceneObject hand, SceneObject arm)
    {
        hand.SetParent(arm, keepWorldPlace: false);
        hand.Transform.LocalPosition *= new Vector3(-1, 1, 1);
    }

    private bool HoldsTool() => _hand.GetInChildren<MeshRenderer>() is not null;
}
