namespace Engine.Navigation;

/// <summary>Nodes from (X0, Z0) up to, but not including, (X1, Z1).</summary>
internal readonly record struct GridRect(int X0, int Z0, int X1, int Z1)
{
    public bool IsEmpty => X0 >= X1 || Z0 >= Z1;

    public GridRect Grown(int by) => new(X0 - by, Z0 - by, X1 + by, Z1 + by);

    public GridRect Within(GridRect other) => new(Math.Max(X0, other.X0), Math.Max(Z0, other.Z0),
        Math.Min(X1, other.X1), Math.Min(Z1, other.Z1));
}

/// <summary>The grid on which the ground is measured. Points on the ground are (x, z).</summary>
internal sealed class GroundGrid
{
    /// <summary>Distance between two neighbouring nodes, in world units.</summary>
    public const float Step = 0.25f;

    /// <summary>Nodes on each side that lie outside the ground, so that searches needn't check for the end of the grid.</summary>
    private const int Border = 4;

    public GroundGrid(Vector2 min, Vector2 max)
    {
        Origin = min - new Vector2(Border * Step);
        Width = Even((int)MathF.Ceiling((max.X - min.X) / Step) + 2 * Border + 1);
        Depth = Even((int)MathF.Ceiling((max.Y - min.Y) / Step) + 2 * Border + 1);

        // The blocks of a WalkGraph are two nodes wide.
        static int Even(int count) => count + (count & 1);
    }

    public Vector2 Origin { get; }

    public int Width { get; }

    public int Depth { get; }

    public int Count => Width * Depth;

    public GridRect All => new(0, 0, Width, Depth);

    public Vector2 PointAt(int x, int z) => Origin + new Vector2(x, z) * Step;

    /// <summary>The nodes within a rectangle on the ground, and one more on each side.</summary>
    public GridRect Cover(Vector2 min, Vector2 max)
    {
        var from = (min - Origin) / Step;
        var to = (max - Origin) / Step;
        var rect = new GridRect(
            (int)MathF.Floor(from.X), (int)MathF.Floor(from.Y),
            (int)MathF.Ceiling(to.X) + 1, (int)MathF.Ceiling(to.Y) + 1);
        return rect.Within(All);
    }

    public bool Contains(Vector2 min, Vector2 max)
    {
        const int minBorder = Border - 1;
        var end = PointAt(Width - 1 - minBorder, Depth - 1 - minBorder);
        return min.X >= Origin.X + minBorder * Step && min.Y >= Origin.Y + minBorder * Step
            && max.X <= end.X && max.Y <= end.Y;
    }
}
