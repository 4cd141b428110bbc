namespace Engine.Landscapes;

/// <summary>A road cut into a slope: the ground is as high as the road's centre line across its whole width.</summary>
/// <param name="Line">Points of the centre line. Y is their height above the sea.</param>
public sealed record HillRoad(float HalfWidth, params Vector3[] Line)
{
    /// <summary>Width of the transition to the original ground on each side, in world units.</summary>
    private const float TransitionWidth = 0.9f;

    /// <param name="height">Original height of the ground.</param>
    /// <returns>Height of the ground with the road.</returns>
    public float Cut(Vector2 point, float height)
    {
        var nearest = float.MaxValue;
        var level = 0f;
        for (var i = 0; i + 1 < Line.Length; i++)
        {
            var from = new Vector2(Line[i].X, Line[i].Z);
            var to = new Vector2(Line[i + 1].X, Line[i + 1].Z);
            var t = Math.Clamp(Vector2.Dot(point - from, to - from) / (to - from).LengthSquared(), 0, 1);
            var distance = Vector2.Distance(point, Vector2.Lerp(from, to, t));
            if (distance < nearest)
            {
                nearest = distance;
                level = float.Lerp(Line[i].Y, Line[i + 1].Y, t);
            }
        }

        return float.Lerp(level, height, Blend.Smooth(HalfWidth, HalfWidth + TransitionWidth, nearest));
    }
}
