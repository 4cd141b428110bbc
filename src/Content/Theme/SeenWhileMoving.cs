namespace Content.Theme;

/// <summary>Comes when the pointer moves, and goes when it has lain still for a while.</summary>
internal sealed class SeenWhileMoving(FadeGroup look) : SceneComponent
{
    private const float Seconds = 2;
    private const float Fade = 0.3f;

    private Vector2 _pointer;
    private float _left;

    protected override void OnEnabled() => (_pointer, _left, look.Alpha) = (Loop.Module<Pointers>().Position, 0, 0);

    protected override void OnUpdate()
    {
        var pointer = Loop.Module<Pointers>().Position;
        _left = pointer == _pointer ? Math.Max(0, _left - Clock.UnscaledDelta) : Seconds;
        _pointer = pointer;
        look.Alpha = Math.Clamp(_left / Fade, 0, 1);
    }
}
