using Content.Units;

namespace Showcase.Navigation;

/// <summary>Adapts the animation to the speed of the unit.</summary>
internal sealed class Stride(float maxSpeed) : ActionTask<StateAnimator>
{
    private Vector3 _lastPosition;

    /// <summary>Fraction of the maximum speed. It changes gradually, so that the animation doesn't jump.</summary>
    private float _smoothedSpeed;

    protected override void OnExecute() => _lastPosition = Transform.Position;

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0)
            return;

        var speedFraction = Vector3.Distance(_lastPosition, Transform.Position) / Clock.Delta / maxSpeed;
        _lastPosition = Transform.Position;
        _smoothedSpeed += (Math.Min(speedFraction, 1) - _smoothedSpeed) * MathF.Min(1, Clock.Delta * 12);
        Agent.SetFloat(FigureAnimator.Speed, _smoothedSpeed);
    }
}
