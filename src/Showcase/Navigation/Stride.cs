using Content.Units;

namespace Showcase.Navigation;

/// <summary>Adapts the animation to the speed of the unit.</summary>
internal sealed class Stride(float maxSpeed) : ActionTask<StateAnimator>
{
    private Vector3 _lastPosition;
    private float _speed;

    protected override void OnExecute() => _lastPosition = Transform.Position;

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0)
            return;

        var speed = Vector3.Distance(_lastPosition, Transform.Position) / Clock.Delta / maxSpeed;
        _lastPosition = Transform.Position;
        _speed += (Math.Min(speed, 1) - _speed) * MathF.Min(1, Clock.Delta * 12);
        Agent.SetFloat(FigureAnimator.Speed, _speed);
    }
}
