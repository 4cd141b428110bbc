/*
 * Splits the duration into equal moves that alternately rise and fall. The four public curves
 * differ only in the shape that they pass to WeightedEase, which finds the current move, shapes
 * its progress and then applies the weight.
 */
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
            // Both halves give 0.5 at r = 0.5, where q is 1.
            var q = 2 * r;
            return q < 1 ? 0.5f * q * q : -0.5f * ((q - 1) * (q - 3) - 1);
        });

    private static float WeightedEase(float t, float d, float flashes, float weight, Func<float, float> shape)
    {
        // Moves count from 1. With 4 flashes and t / d = 0.3, this is move 2, which falls and is a
        // fifth done, so the shape gets 0.8. At t = 0 the move is 0, which counts as falling and
        // finished, so the shape gets 0.
        var move = (int)MathF.Ceiling(t / d * flashes);
        var length = d / flashes;
        var rises = move % 2 != 0;
        var progress = t - length * (move - 1);
        var value = shape(rises ? progress / length : (length - progress) / length);

        var wholeFlashes = (int)flashes;
        var isEven = wholeFlashes % 2 == 0;
        // Gives both moves around a turning point the same weight, so that the value doesn't jump
        // there. With 4 flashes, moves 1 to 4 count as 2, 2, 4, 4; with 3 flashes, moves 1 to 3
        // count as 1, 3, 3.
        var weightedMoves = rises == isEven ? move + 1 : move;
        var weightedValue = 0f;
        var offset = 0f;
        if (weight > 0)
        {
            offset = flashes - wholeFlashes;
            // An odd number of moves ends at 1, so the low side is lifted instead: for 3 flashes
            // and weight 1, the last move has a weighted value of 0 and an offset of 1.
            if (!isEven)
                offset = 1 - offset;
            offset = offset * weightedMoves / flashes;
            weightedValue = value * (flashes - weightedMoves) / flashes;
        }
        else if (weight < 0)
        {
            weight = -weight;
            weightedValue = value * weightedMoves / flashes;
        }

        // The offset isn't scaled by the weight, so 3 flashes with weight 0.5 would end at 1.5
        // without the limit.
        return Math.Min(1, value + (weightedValue - value) * weight + offset);
    }
}
