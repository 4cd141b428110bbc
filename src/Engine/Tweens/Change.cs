using Engine.Drawing;

namespace Engine.Tweens;

/// <summary>Tweens of plain values.</summary>
public static class Change
{
    public static Tween Value(float from, float to, float seconds, Action<float> write) =>
        new ValueTween<float>(() => from, to, seconds, Blend, write);

    /// <summary>Starts from the value at the time when the tween begins.</summary>
    public static Tween Value(Func<float> from, float to, float seconds, Action<float> write) =>
        new ValueTween<float>(from, to, seconds, Blend, write);

    public static Tween Value(long from, long to, float seconds, Action<long> write) =>
        new ValueTween<long>(() => from, to, seconds, static (a, b, x) => a + (long)((b - a) * (double)x), write);

    public static Tween Value(Func<Vector2> from, Vector2 to, float seconds, Action<Vector2> write) =>
        new ValueTween<Vector2>(from, to, seconds, Vector2.Lerp, write);

    public static Tween Value(Func<Vector3> from, Vector3 to, float seconds, Action<Vector3> write) =>
        new ValueTween<Vector3>(from, to, seconds, Vector3.Lerp, write);

    public static Tween Value(Func<Color> from, Color to, float seconds, Action<Color> write) =>
        new ValueTween<Color>(from, to, seconds, Color.Lerp, write);

    /// <summary>
    /// A pause for sequences. With a callback it is a delayed call that can be paused like any tween.
    /// </summary>
    public static Tween Wait(float seconds, Action? then = null) => new WaitTween(seconds) { Completed = then };

    private static float Blend(float from, float to, float fraction) => from + (to - from) * fraction;
}
