using Game.Units;

namespace Content.Units;

/// <summary>
/// Whoever works on the holm takes his tool in the hand that is farther from the player: it never lies over his face. All
/// that he does is done as in a mirror then.
/// </summary>
internal sealed class FarHand : SceneComponent
{
    private const float ChangeSeconds = 0.18f;

    /// <summary>Degrees: who is seen from in front or from behind keeps the hand that he has.</summary>
    private const float Front = 25, Back = 160;

    private StateAnimator _animator = null!;
    private Posture _posture = null!;
    private SceneObject _hand = null!, _otherHand = null!, _left = null!, _right = null!;
    private CharacterView? _unit;
    private bool _isLeft;

    protected override void OnStart()
    {
        (_animator, _posture) = (Get<StateAnimator>()!, Get<Posture>()!);
        (_hand, _otherHand) = (Figure.PartOf(Object, Figure.Hand), Figure.PartOf(Object, Figure.OtherHand));
        _unit = Object.GetInParents<CharacterView>();
        (_left, _right) = (Figure.PartOf(Object, Figure.ArmLeft), Figure.PartOf(Object, Figure.ArmRight));
    }

    protected override void OnUpdate()
    {
        if (!_animator.IsSeen || Object.Layer == RenderLayers.Portrait)
            return;
        if (_unit is { IsAbroad: false } && HoldsTool())
            Choose();
        var wanted = _isLeft ? 1 : 0;
        if (_animator.Mirrored == wanted)
            return;
        var step = Clock.Delta / ChangeSeconds;
        _animator.Mirrored = Math.Clamp(_animator.Mirrored + (_isLeft ? step : -step), 0, 1);
        // Both hands meet before his belt.
        if (_animator.Mirrored >= 0.5f != (_hand.Parent == _left))
            Swap();
    }

    private void Choose()
    {
        var away = MathF.IEEERemainder(_posture.ToPlayer - _posture.Turn, 360);
        if (MathF.Abs(away) is > Front and < Back)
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
