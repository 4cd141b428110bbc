namespace TweenUtils;

public static class ScalePulse
{
    /// <summary>Scales an object by a curve, once within the duration in seconds. The scale of its depth is set to 1.</summary>
    public static Tween Pulse(this Transform transform, Curve scaleCurve, float duration) =>
        Change.Value(0f, 1f, duration, progress =>
        {
            var scale = scaleCurve.At(progress);
            transform.LocalScale = new Vector3(scale, scale, 1);
        }).For(transform);
}
