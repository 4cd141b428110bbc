namespace TweenUtils;

public static class ScalePulse
{
    /// <summary>Scales across and up by the curve, once in so many seconds.</summary>
    public static Tween Pulse(this Transform transform, Curve scaleCurve, float duration) =>
        Change.Value(0f, 1f, duration, progress =>
        {
            var scale = scaleCurve.At(progress);
            transform.LocalScale = new Vector3(scale, scale, 1);
        }).For(transform);
}
