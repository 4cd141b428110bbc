using Content.Units;

namespace Showcase.Navigation;

/// <summary>Tells the body how fast the unit moves, whoever moves it.</summary>
internal sealed class Stride(float fastest) : ActionTask<StateAnimator>
{
    private Vector3 _place;
    private float _speed;

    protected override void OnExecute() => _place = Transform.Position;

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0)
            return;
        var speed = Vector3.Distance(_place, Transform.Position) / Clock.Delta / fastest;
        _place = Transform.Position;
        _speed += (Math.Min(speed, 1) - _speed) * MathF.Min(1, Clock.Delta * 12);
        Agent.SetFloat(FigureAnimator.Speed, _speed);
    }
}
