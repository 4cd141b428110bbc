namespace Engine.Tweens;

/// <summary>
/// Moves to the end and back to the start in turn; the amplitude is the number of moves. With a period above 0 they
/// grow weaker towards the end, below 0 towards the start.
/// </summary>
internal static class Flash
{
    public static float Ease(float t, float d, float amplitude, float period) =>
        WeightedEase(t, d, amplitude, period, static r => r);

    public static float EaseIn(float t, float d, float amplitude, float period) =>
        WeightedEase(t, d, amplitude, period, static r => r * r);

    public static float EaseOut(float t, float d, float amplitude, float period) =>
        WeightedEase(t, d, amplitude, period, Eases.OutQuad);

    public static float EaseInOut(float t, float d, float amplitude, float period) =>
        WeightedEase(t, d, amplitude, period, static r =>
        {
            var q = 2 * r;
            return q < 1 ? 0.5f * q * q : -0.5f * ((q - 1) * (q - 3) - 1);
        });

    private static float WeightedEase(float t, float d, float flashes, float weight, Func<float, float> shape)
    {
        var step = (int)MathF.Ceiling(t / d * flashes);
        var length = d / flashes;
        var rises = step % 2 != 0;
        var progress = t - length * (step - 1);
        var x = shape(rises ? progress / length : (length - progress) / length);

        var wholeFlashes = (int)flashes;
        var isEven = wholeFlashes % 2 == 0;
        var counted = rises == isEven ? step + 1 : step;
        var full = 0f;
        var rest = 0f;
        if (weight > 0)
        {
            rest = flashes - wholeFlashes;
            if (!isEven)
                rest = 1 - rest;
            rest = rest * counted / flashes;
            full = x * (flashes - counted) / flashes;
        }
        else if (weight < 0)
        {
            weight = -weight;
            full = x * counted / flashes;
        }

        return Math.Min(1, x + (full - x) * weight + rest);
    }
}
