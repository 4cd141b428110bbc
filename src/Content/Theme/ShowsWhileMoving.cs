/*
 * Each update compares the pointer's position with the previous one, restarts or runs down a
 * countdown, and derives the opacity from it.
 */
namespace Content.Theme;

/// <summary>Appears when the pointer moves, and fades out when it hasn't moved for a while.</summary>
internal sealed class ShowsWhileMoving(FadeGroup fadeGroup) : SceneComponent
{
    private const float VisibleSeconds = 2;
    private const float FadeSeconds = 0.3f;

    private Vector2 _lastPosition;
    private float _secondsLeft;

    protected override void OnEnabled()
    {
        // A stale position would count as movement in the first update.
        _lastPosition = Loop.Module<Pointers>().Position;
        _secondsLeft = 0;
        fadeGroup.Alpha = 0;
    }

    protected override void OnUpdate()
    {
        var pointer = Loop.Module<Pointers>().Position;
        _secondsLeft = pointer == _lastPosition ? Math.Max(0, _secondsLeft - Clock.UnscaledDelta) : VisibleSeconds;
        _lastPosition = pointer;
        // Stays 1 until 0.3 seconds are left; 0.15 gives 0.5.
        fadeGroup.Alpha = Math.Clamp(_secondsLeft / FadeSeconds, 0, 1);
    }
}
