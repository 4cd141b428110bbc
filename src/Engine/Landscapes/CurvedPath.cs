namespace Engine.Landscapes;

/// <summary>A path as a line through points, which can be smoother than one drawn with letters.</summary>
public sealed record CurvedPath(float HalfWidth, params Vector2[] Corners)
{
    private const float StepLength = 0.7f;

    private readonly Vector2[] _line = [.. Curve(Corners)];

    /// <summary>The smoothed line.</summary>
    public IReadOnlyList<Vector2> Line => _line;

    /// <summary>Returns a parallel line, without the points that aren't wanted.</summary>
    /// <param name="aside">Distance to the right, in world units. Negative for a line on the left.</param>
    public Vector2[] GetParallelLine(float aside, Func<Vector2, bool> isWanted)
    {
        var line = new List<Vector2>();
        for (var i = 0; i < _line.Length; i++)
        {
            var direction = Vector2.Normalize(_line[Math.Min(i + 1, _line.Length - 1)] - _line[Math.Max(i - 1, 0)]);
            if (isWanted(_line[i]))
                line.Add(_line[i] + new Vector2(direction.Y, -direction.X) * aside);
        }

        return [.. line];
    }

    /// <summary>Distance from the edge; positive on the path.</summary>
    public float DistanceInside(Vector2 point) => HalfWidth - Polyline.Distance(_line, point);

    /// <summary>A Catmull-Rom spline through all corners.</summary>
    private static IEnumerable<Vector2> Curve(Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var a = corners[Math.Max(i - 1, 0)];
            var b = corners[i];
            var c = corners[i + 1];
            var d = corners[Math.Min(i + 2, corners.Length - 1)];
            var steps = Math.Max(1, (int)(Vector2.Distance(b, c) / StepLength));
            for (var step = 0; step < steps; step++)
            {
                var t = step / (float)steps;
                yield return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t
                    + (3 * b - a - 3 * c + d) * t * t * t);
            }
        }

        yield return corners[^1];
    }
}
