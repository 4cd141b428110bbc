using Game.Units;

namespace Content.Units;

/// <summary>Repeats an animation at regular intervals.</summary>
/// <param name="clip">The attack clip of the body.</param>
/// <param name="interval">Interval in seconds. If it is shorter than the clip, the length of that is used.</param>
internal sealed class RepeatedAnimation(Clip clip, float interval) : SceneComponent
{
    private float _secondsLeft;

    protected override void OnUpdate()
    {
        if (_secondsLeft > 0)
        {
            _secondsLeft -= Clock.Delta;
            return;
        }

        _secondsLeft = clip.Loops ? float.PositiveInfinity : MathF.Max(interval, clip.Seconds);
        Get<StateAnimator>()!.SetTrigger(UnitAnimations.Attack);
    }
}
