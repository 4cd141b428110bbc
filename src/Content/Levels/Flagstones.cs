namespace Content.Levels;

/// <summary>Flat paving stones that follow uneven ground. Each has only two triangles.</summary>
/// <param name="isPaved">Whether a stone with its centre at this position is laid.</param>
internal sealed class Flagstones(Landscape land, Func<Vector2, bool> isPaved)
{
    private const float Width = 0.98f;
    private const float Depth = 0.66f;
    private const float Gap = 0.055f;
    private const int Seed = 11;

    /// <summary>Height of the stones above the ground, in world units.</summary>
    private const float Lift = 0.05f;

    /// <summary>Distance to the edge of the path, in world units, below which a stone may extend onto the lawn.</summary>
    private const float LawnEdgeDistance = 0.6f;

    /// <summary>Height of the bed under these stones, in world units. Without the bed, grass would show between them.</summary>
    private const float BedLift = 0.065f;

    /// <summary>Height of the stones' upper side above the bed, in world units.</summary>
    private const float Thickness = 0.025f;

    private static readonly Color[] Tones =
    [
        Color.Hex("#F3E3C0"), Color.Hex("#EAD6AE"), Color.Hex("#E0CBA6"), Color.Hex("#F0DCC0"), Color.Hex("#D9C8B0"),
    ];

    private static readonly Color Bed = Color.Hex("#E2C596");

    private readonly Shape _shape = new();

    public Mesh ToMesh(string name) => land.Light(_shape.ToMesh(name, Finish.Bright));

    public static Color Tone(int row, int column) => Tones[(int)(SeededRandom.At(row, column, 0, 5) * (Tones.Length - 0.01f))]
        .Shade(0.95f + 0.08f * SeededRandom.At(column, row, 2, 5));

    /// <summary>Adds a ring of stones. The stones of a ring without a hole are wedges.</summary>
    /// <param name="inner">Inner radius.</param>
    /// <param name="outer">Outer radius.</param>
    /// <param name="color">Called with the index of the stone.</param>
    public void AddRing(Vector2 middle, float inner, float outer, int count, Func<int, Color> color)
    {
        var shift = count % 2 * 0.5f;

        // Half the gap between two stones, as an angle in radians.
        var halfGapAngle = 0.028f / MathF.Max(0.4f, (inner + outer) / 2);
        for (var i = 0; i < count; i++)
        {
            var start = (i + shift) / count * MathF.Tau + halfGapAngle;
            var end = (i + 1 + shift) / count * MathF.Tau - halfGapAngle;
            var position = PointOnRing((start + end) / 2, (inner + outer) / 2);
            if (!isPaved(position))
                continue;

            var lift = Lift;
            if (land.DistanceInsidePath(position) < LawnEdgeDistance)
            {
                lift = BedLift + Thickness;
                var bedStart = start - halfGapAngle;
                var bedEnd = end + halfGapAngle;
                AddStone(Bed, BedLift, PointOnRing(bedStart, inner - Gap), PointOnRing(bedStart, outer),
                    PointOnRing(bedEnd, outer), PointOnRing(bedEnd, inner - Gap));
            }

            if (inner == 0)
            {
                AddStone(color(i), lift, PointOnRing(start, 0.04f), PointOnRing(start, outer), PointOnRing(end, outer));
            }
            else
            {
                AddStone(color(i), lift, PointOnRing(start, inner), PointOnRing(start, outer), PointOnRing(end, outer),
                    PointOnRing(end, inner));
            }
        }

        Vector2 PointOnRing(float angle, float radius) => PointOnCircle(middle, angle, radius);
    }

    /// <summary>Adds irregular rows of stones, each shifted against the previous one.</summary>
    /// <param name="density">The fraction of stones that are laid at a position, from 0 to 1.</param>
    public void AddRows(Vector2 from, Vector2 to, Func<Vector2, float> density)
    {
        for (var row = (int)MathF.Floor(from.Y / Depth); row * Depth < to.Y; row++)
        {
            for (var column = (int)MathF.Floor(from.X / Width); column * Width < to.X; column++)
            {
                var corners = Corners(column, row);
                var middle = (corners[0] + corners[1] + corners[2] + corners[3]) / 4;
                if (!isPaved(middle) || SeededRandom.At(column, row, 1, Seed) > density(middle))
                    continue;

                for (var i = 0; i < corners.Length; i++)
                    corners[i] += Vector2.Normalize(middle - corners[i]) * Gap;

                AddStone(Tone(row, column), corners);
            }
        }
    }

    public void AddStone(Color color, params ReadOnlySpan<Vector2> corners) => AddStone(color, Lift, corners);

    private void AddStone(Color color, float lift, params ReadOnlySpan<Vector2> corners)
    {
        var stone = new Shape();
        var middle = Vector2.Zero;
        var height = 0f;
        foreach (var corner in corners)
        {
            middle += corner / corners.Length;
            height += land.OnGround(corner).Y / corners.Length;
        }

        // The ground may rise between the corners.
        lift += MathF.Max(0, land.OnGround(middle).Y - height);
        foreach (var corner in corners)
            stone.AddPoint(land.OnGround(corner) + new Vector3(0, lift, 0));

        stone.AddTriangle(0, 1, 2, crease: 20);
        if (corners.Length > 3)
            stone.AddTriangle(0, 2, 3, crease: 20);

        _shape.Add(stone.Paint(color));
    }

    /// <param name="angle">In radians, clockwise from north.</param>
    public static Vector2 PointOnCircle(Vector2 middle, float angle, float radius) =>
        middle + radius * new Vector2(MathF.Sin(angle), MathF.Cos(angle));

    private static Vector2[] Corners(int column, int row)
    {
        var left = GetJointX(column);
        var right = GetJointX(column + 1);
        var near = GetJointZ(row);
        var far = GetJointZ(row + 1);
        return [new(left, near), new(left, far), new(right, far), new(right, near)];

        float GetJointX(int column)
        {
            var shift = row % 2 == 0 ? 0.5f : 0;
            return (column + shift + 0.22f * (SeededRandom.At(column, row, 5, Seed) - 0.5f)) * Width;
        }

        static float GetJointZ(int row) => (row + 0.16f * (SeededRandom.At(0, row, 6, Seed) - 0.5f)) * Depth;
    }
}
