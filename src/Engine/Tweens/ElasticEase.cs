/*
 * Multiplies a sine wave from Swing by a power of two that grows towards the end (In), fades from
 * the start (Out), or does both around the middle (InOut). The power never reaches zero, so both
 * ends are returned as exact values.
 */
namespace Engine.Tweens;

/// <summary>Overshoots and swings back and forth with decreasing strength.</summary>
internal static class ElasticEase
{
    public static float In(float t, float d, float amplitude, float period)
    {
        if (t == 0)
            return 0;
        if (Eases.IsEnd(t / d - 1))
            return 1;

        var w = t / d - 1;
        return -MathF.Pow(2, 10 * w) * Swing(w, d, amplitude, period, defaultPeriod: 0.3f);
    }

    public static float Out(float t, float d, float amplitude, float period)
    {
        if (t == 0)
            return 0;

        var u = t / d;
        return Eases.IsEnd(u - 1) ? 1 : MathF.Pow(2, -10 * u) * Swing(u, d, amplitude, period, defaultPeriod: 0.3f) + 1;
    }

    public static float InOut(float t, float d, float amplitude, float period)
    {
        if (t == 0)
            return 0;

        // Runs from -1 to 1. At 0 the halved swing is -0.5, so both branches give 0.5 and the
        // halves meet.
        var w = t / (0.5f * d) - 1;
        if (Eases.IsEnd(w - 1))
            return 1;

        var swing = 0.5f * Swing(w, d, amplitude, period, defaultPeriod: 0.45f);
        return w < 0 ? -MathF.Pow(2, 10 * w) * swing : MathF.Pow(2, -10 * w) * swing + 1;
    }

    private static float Swing(float progress, float duration, float amplitude, float period, float defaultPeriod)
    {
        if (period == 0)
            period = duration * defaultPeriod;

        // The shift makes the sine -1 / amplitude at progress 0, so the swing is -1 there and In
        // arrives at 1. An amplitude below 1 has no arcsine here, so it becomes 1, with a quarter
        // period as its shift. For 1.70158 the shift is about a tenth of the period.
        var shift = period * 0.25f;
        if (amplitude < 1)
            amplitude = 1;
        else
            shift = period / MathF.Tau * MathF.Asin(1 / amplitude);

        return amplitude * MathF.Sin((duration * progress - shift) * MathF.Tau / period);
    }
}
