namespace Content.Moments;

/// <summary>Jagged holes in the walls of a building, and rubble at their foot.</summary>
/// <param name="building">With its loose parts where they are by now.</param>
/// <param name="walls">Of the building, without what hangs on them.</param>
internal sealed class Breaches(Mesh building, Mesh walls)
{
    private const int Corners = 9, Stones = 4;

    /// <summary>Units: a hole lies so much before the wall, and what stands farther before it hides it.</summary>
    private const float Lift = 0.1f, Cover = 0.2f;

    /// <summary>Degrees: a little to one side there may be room.</summary>
    private const float Step = 13;

    /// <summary>Of the wall's own color: within, light falls on the ground only.</summary>
    private const float Floor = 0.68f, Inside = 0.3f;

    /// <summary>
    /// Degrees from the front, height as a part of the building's, and half the width in units. The first come first.
    /// </summary>
    private static readonly (float Turn, float Height, float Radius)[] Places =
    [
        (40, 0.34f, 0.5f), (-62, 0.5f, 0.42f), (165, 0.4f, 0.5f), (-33, 0.3f, 0.46f), (78, 0.5f, 0.5f), (-128, 0.55f, 0.5f),
    ];

    private readonly Bounds _bounds = building.Bounds;
    private readonly List<Vector3> _middles = [];

    /// <param name="stage">How badly the building is hurt.</param>
    public Shape At(int stage)
    {
        var all = new Shape();
        foreach (var (turn, height, radius) in Places.AsSpan(0, Places.Length / Battered.Stages * stage))
        {
            for (var aside = 0; aside < 4; aside++)
            {
                var way = (turn + MathF.CopySign(Step, turn) * aside) * MathF.PI / 180;
                if (Hole(way, height, radius * (0.8f + 0.2f * stage)) is not { } hole)
                    continue;
                all.Add(hole);
                break;
            }
        }

        return all;
    }

    /// <returns>Null if there is no wall, or not enough of it.</returns>
    private Shape? Hole(float turn, float height, float radius)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var (outwards, along) = (new Vector3(sin, 0, cos), new Vector3(cos, 0, -sin));
        var far = outwards * new Vector2(_bounds.Size.X, _bounds.Size.Z).Length() / 2;
        var start = far + _bounds.Center with { Y = MathF.Max(0, _bounds.Min.Y) + _bounds.Max.Y * height };
        var depth = walls.Meet(start, -far);
        if (depth >= 1 || (depth - building.Meet(start, -far)) * far.Length() > Cover)
            return null;
        var middle = start - far * depth + outwards * Lift;
        // Two that run into each other look like scraps.
        if (_middles.Exists(other => Vector3.Distance(other, middle) < 2 * radius))
            return null;
        var (edge, inside) = (new List<Vector3>(), new List<Vector3>());
        for (var i = 0; i < Corners; i++)
        {
            var (x, y) = MathF.SinCos(MathF.Tau * (i + 0.3f * Chance.Signed(middle, i)) / Corners);
            var corner = (along * x + Vector3.UnitY * y) * radius * (0.82f + 0.22f * Chance.Signed(middle, i + Corners));
            // From above one sees that the wall is thick.
            if (OnWall(corner, Lift / 2) is not { } outer
                || OnWall(corner * 0.8f + Vector3.UnitY * radius * 0.1f, Lift) is not { } inner)
                return null;
            edge.Add(outer);
            inside.Add(inner);
        }

        _middles.Add(middle);
        var color = ColorAt(middle);
        return new Shape
        {
            Rim(edge, inside).Paint(color.Shade(1.3f)),
            Rim(inside, [middle]).Paint(color.Shade(Floor), color.Shade(Inside)),
            Enumerable.Range(0, Stones).Select(i => Stone(i).Paint(color.Shade(0.8f), color.Shade(1.1f))),
        };

        Shape Stone(int number)
        {
            var place = middle + outwards * (0.3f + 0.5f * Chance.At(number, 1, 1, 1)) + along * radius * (number - 1.5f);
            return Shapes.Box(0.24f + 0.14f * Chance.At(number, 1, 1, 2), 0.16f, 0.14f, 0).Turn(10, number * 50, 12)
                .At(place with { Y = 0.05f });
        }

        // Not past its edge, or between two ropes.
        Vector3? OnWall(Vector3 aside, float lift) => walls.Meet(start + aside, -far) is < 1 and var share
            && MathF.Abs(share - depth) * far.Length() < 1.5f * radius
                ? start + aside - far * share + outwards * lift : null;
    }

    private Color ColorAt(Vector3 place) => Color.FromRgba8(walls.Indices.Select(corner => walls.Vertices[corner])
        .MinBy(corner => Vector3.DistanceSquared(corner.Position, place)).Rgba8);

    /// <param name="inner">As many corners as outside, or one, and it is closed.</param>
    private static Shape Rim(List<Vector3> outer, List<Vector3> inner)
    {
        var rim = new Shape();
        outer.ForEach(corner => rim.Point(corner));
        inner.ForEach(corner => rim.Point(corner));
        for (var i = 0; i < Corners; i++)
        {
            var next = (i + 1) % Corners;
            rim.Quad(i, Corners + i % inner.Count, Corners + next % inner.Count, next);
        }

        return rim;
    }
}
