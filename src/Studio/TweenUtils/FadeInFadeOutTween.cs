/*
 * Keeps its current animation in _tween, be it the fade-in, the pulse that follows or the
 * fade-out, and stops it before another begins or when the component is disabled.
 */
namespace TweenUtils;

/// <summary>Fades in and then pulses until it is hidden. Draws attention to a button.</summary>
public sealed class FadeInFadeOutTween : AShowHideTween
{
    private Vector3 _defaultScale = Vector3.One;
    private Tween? _tween;

    public required FadeGroup CanvasGroup { get; init; }

    public required Transform AnimatedTransform { get; init; }

    public float FadeInDuration { get; init; }

    public float FadeOutDuration { get; init; }

    /// <summary>Seconds per pulse.</summary>
    public float Duration { get; init; }

    public Curve ScaleCurve { get; init; } = Curve.Line(1, 1);

    public override void Show()
    {
        KillTween();
        CanvasGroup.Alpha = 0;
        _tween = CanvasGroup.FadeTo(1, FadeInDuration).OnComplete(StartPulsing);
    }

    public override void Hide()
    {
        KillTween();
        // The pulse can be stopped anywhere on its curve, so the scale has to be put back.
        AnimatedTransform.LocalScale = _defaultScale;
        CanvasGroup.Alpha = 1;
        _tween = CanvasGroup.FadeTo(0, FadeOutDuration);
    }

    protected override void OnCreated() => _defaultScale = AnimatedTransform.LocalScale;

    protected override void OnEnabled() => Show();

    protected override void OnDisabled() => KillTween();

    /// <summary>
    /// Takes the place of the completed fade in _tween, so that KillTween reaches the pulse.
    /// </summary>
    private void StartPulsing() => _tween = AnimatedTransform.Pulse(ScaleCurve, Duration).Looped();

    private void KillTween()
    {
        _tween?.Kill();
        _tween = null;
    }
}
