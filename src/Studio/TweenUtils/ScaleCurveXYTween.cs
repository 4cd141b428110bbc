/*
 * Starts a pulse when enabled, and when disabled stops it and restores the scale that the
 * transform had at the start.
 */
namespace TweenUtils;

/// <summary>Pulses while it is enabled.</summary>
public sealed class ScaleCurveXYTween : SceneComponent
{
    private Vector3 _defaultScale;
    private Tween? _tween;

    public bool LoopEnabled { get; init; } = true;

    public int Loops { get; init; } = Tween.Endless;

    public required Transform AnimatedTransform { get; init; }

    /// <summary>Seconds per pulse.</summary>
    public float Duration { get; init; }

    public Curve ScaleCurve { get; init; } = Curve.Line(1, 1);

    public void Restart()
    {
        if (!Object.IsActiveInHierarchy)
            return;

        // The scale must be restored first, or OnEnabled would store one from the middle of a
        // pulse as the default.
        OnDisabled();
        OnEnabled();
    }

    protected override void OnEnabled()
    {
        _defaultScale = AnimatedTransform.LocalScale;
        // Without LoopEnabled, Loops is ignored and the pulse runs once.
        _tween = AnimatedTransform.Pulse(ScaleCurve, Duration).Looped(LoopEnabled ? Loops : 1);
    }

    protected override void OnDisabled()
    {
        _tween?.Kill();
        _tween = null;
        AnimatedTransform.LocalScale = _defaultScale;
    }
}
