namespace Engine.Modelling;

/// <summary>
/// Random values that depend only on a position and a seed, so that a model always looks the same, whatever is built
/// before it.
/// </summary>
public static class SeededRandom
{
    /// <summary>From 0 to 1.</summary>
    public static float At(int x, int y, int z, int seed)
    {
        var hash = (uint)x * 0x8DA6B343u ^ (uint)y * 0xD8163841u ^ (uint)z * 0xCB1AB31Fu ^ (uint)seed * 0x9E3779B9u;
        hash = (hash ^ (hash >> 15)) * 0x2C1B3C6Du;
        hash = (hash ^ (hash >> 12)) * 0x297A2D39u;
        return ((hash ^ (hash >> 15)) & 0xFFFFFF) / (float)0xFFFFFF;
    }

    /// <summary>From -1 to 1.</summary>
    public static float Signed(Vector3 position, int seed)
    {
        // Rounded, so that corners at nearly the same position get the same value.
        var cell = position * 500;
        return 2 * At((int)MathF.Round(cell.X), (int)MathF.Round(cell.Y), (int)MathF.Round(cell.Z), seed) - 1;
    }

    public static Vector3 Offset(Vector3 position, int seed) =>
        new(Signed(position, seed), Signed(position, seed + 7919), Signed(position, seed + 15859));

    /// <summary>
    /// Random positions on a disc that keep apart from each other: the best of a few
    /// candidates is the farthest from its neighbours.
    /// </summary>
    public static IEnumerable<Vector2> Scatter(int count, float radius, int seed)
    {
        var random = new Random(seed);
        var positions = new List<Vector2>();
        for (var i = 0; i < count; i++)
        {
            var best = Vector2.Zero;
            var bestDistance = -1f;
            for (var attempt = 0; attempt < 8; attempt++)
            {
                var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
                var candidate = new Vector2(sin, cos) * radius * MathF.Sqrt(random.NextSingle());
                var distance = positions.Count == 0 ? 1 : positions.Min(other => Vector2.DistanceSquared(other, candidate));
                if (distance > bestDistance)
                {
                    best = candidate;
                    bestDistance = distance;
                }
            }

            positions.Add(best);
            yield return best;
        }
    }
}
