namespace Engine.Landscapes;

/// <summary>A road that was hewn into a slope: across all its width the ground is as high as its line.</summary>
/// <param name="Half">Half its width.</param>
/// <param name="Line">Places on the ground, Y their height over the sea.</param>
public sealed record Ledge(float Half, params Vector3[] Line)
{
    /// <summary>Units beside it in which the ground gets back to what it was.</summary>
    private const float Bank = 0.9f;

    /// <param name="height">Of the ground without it.</param>
    public float Cut(Vector2 point, float height)
    {
        var (nearest, level) = (float.MaxValue, 0f);
        for (var i = 0; i + 1 < Line.Length; i++)
        {
            var (from, to) = (new Vector2(Line[i].X, Line[i].Z), new Vector2(Line[i + 1].X, Line[i + 1].Z));
            var t = Math.Clamp(Vector2.Dot(point - from, to - from) / (to - from).LengthSquared(), 0, 1);
            var distance = Vector2.Distance(point, Vector2.Lerp(from, to, t));
            if (distance < nearest)
                (nearest, level) = (distance, float.Lerp(Line[i].Y, Line[i + 1].Y, t));
        }

        return float.Lerp(level, height, Blend.Smooth(Half, Half + Bank, nearest));
    }
}
