namespace Content.Units;

/// <summary>Does the same thing again and again.</summary>
/// <param name="clip">The one that the body was built with.</param>
/// <param name="every">Seconds from one time to the next; at least as long as it takes.</param>
internal sealed class Pastime(Clip clip, float every) : SceneComponent
{
    private float _left;

    protected override void OnUpdate()
    {
        if (_left > 0)
        {
            _left -= Clock.Delta;
            return;
        }

        _left = clip.Loops ? float.PositiveInfinity : MathF.Max(every, clip.Seconds);
        Get<StateAnimator>()!.SetTrigger("attack");
    }
}
