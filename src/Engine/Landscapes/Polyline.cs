/*
 * Measures from a point to the nearest segment of an open line.
 */
namespace Engine.Landscapes;

public static class Polyline
{
    public static float Distance(ReadOnlySpan<Vector2> line, Vector2 point)
    {
        var nearest = float.MaxValue;
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var direction = line[i + 1] - line[i];
            // Clamped, so that beyond an end the distance is to that end.
            var t = Math.Clamp(Vector2.Dot(point - line[i], direction) / direction.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(point, line[i] + direction * t));
        }

        // Squares were compared, so one root suffices; fewer than two points give about 1.8e19.
        return MathF.Sqrt(nearest);
    }
}
