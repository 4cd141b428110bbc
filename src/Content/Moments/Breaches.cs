namespace Content.Moments;

/// <summary>Creates jagged holes in the walls of a building, with rubble below them.</summary>
/// <param name="building">The whole building, with its loose parts in their current positions.</param>
/// <param name="walls">Only the walls, without anything attached to them.</param>
internal sealed class Breaches(Mesh building, Mesh walls)
{
    /// <summary>Number of corners of a hole.</summary>
    private const int Corners = 9;

    /// <summary>Number of stones below a hole.</summary>
    private const int Stones = 4;

    /// <summary>Distance in front of the wall at which a hole is drawn, in world units.</summary>
    private const float HoleOffset = 0.1f;

    /// <summary>Distance in front of the wall beyond which other parts would hide a hole, in world units.</summary>
    private const float MaxCoverDistance = 0.2f;

    /// <summary>Number of angles that are tried for each hole.</summary>
    private const int MaxAttempts = 4;

    /// <summary>Degrees to the next attempt, if there is no space for a hole.</summary>
    private const float AngleStep = 13;

    /// <summary>Brightness at the lower end of a hole, relative to the wall. The light only reaches the floor.</summary>
    private const float LowerBrightness = 0.68f;

    /// <summary>Brightness at the upper end of a hole, relative to the wall.</summary>
    private const float UpperBrightness = 0.3f;

    /// <summary>
    /// The holes in the order in which they appear: angle from the front in degrees, height as a fraction of the
    /// building's height, and radius in world units.
    /// </summary>
    private static readonly (float Turn, float Height, float Radius)[] Holes =
    [
        (40, 0.34f, 0.5f), (-62, 0.5f, 0.42f), (165, 0.4f, 0.5f), (-33, 0.3f, 0.46f), (78, 0.5f, 0.5f), (-128, 0.55f, 0.5f),
    ];

    private readonly Bounds _bounds = building.Bounds;
    private readonly List<Vector3> _holeCenters = [];

    /// <param name="stage">From 1 to <see cref="DamagedModels.Stages"/>.</param>
    public Shape CreateHoles(int stage)
    {
        var shape = new Shape();
        var sizeFactor = 0.8f + 0.2f * stage;
        foreach (var (turn, height, radius) in Holes.AsSpan(0, Holes.Length / DamagedModels.Stages * stage))
        {
            for (var attempt = 0; attempt < MaxAttempts; attempt++)
            {
                var angle = (turn + MathF.CopySign(AngleStep, turn) * attempt) * MathF.PI / 180;
                if (CreateHole(angle, height, radius * sizeFactor) is not { } hole)
                    continue;

                shape.Add(hole);
                break;
            }
        }

        return shape;
    }

    /// <param name="angle">Angle from the front, in radians.</param>
    /// <param name="height">Fraction of the building's height.</param>
    /// <returns>Null if there is no wall, or not enough of it.</returns>
    private Shape? CreateHole(float angle, float height, float radius)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var outwards = new Vector3(sin, 0, cos);
        var along = new Vector3(cos, 0, -sin);

        // The ray leads from outside to the middle of the building.
        var ray = -outwards * new Vector2(_bounds.Size.X, _bounds.Size.Z).Length() / 2;
        var target = _bounds.Center with { Y = MathF.Max(0, _bounds.Min.Y) + _bounds.Max.Y * height };
        var start = target - ray;

        // Distance to the wall, as a fraction of the length of the ray.
        var depth = walls.Raycast(start, ray);
        if (depth >= 1 || (depth - building.Raycast(start, ray)) * ray.Length() > MaxCoverDistance)
            return null;

        var middle = start + ray * depth + outwards * HoleOffset;

        // Overlapping holes look like scraps of paper.
        if (_holeCenters.Exists(other => Vector3.Distance(other, middle) < 2 * radius))
            return null;

        var outerEdge = new List<Vector3>();
        var innerEdge = new List<Vector3>();
        for (var i = 0; i < Corners; i++)
        {
            var (x, y) = MathF.SinCos(MathF.Tau * (i + 0.3f * SeededRandom.Signed(middle, i)) / Corners);
            var corner = (along * x + Vector3.UnitY * y) * radius * (0.82f + 0.22f * SeededRandom.Signed(middle, i + Corners));

            // The inner edge is a little higher, so that the thickness of the wall is visible from above.
            var innerCorner = corner * 0.8f + Vector3.UnitY * radius * 0.1f;
            if (PointOnWall(corner, HoleOffset / 2) is not { } outer || PointOnWall(innerCorner, HoleOffset) is not { } inner)
                return null;

            outerEdge.Add(outer);
            innerEdge.Add(inner);
        }

        _holeCenters.Add(middle);
        var color = ColorAt(middle);
        return new Shape
        {
            CreateRing(outerEdge, innerEdge).Paint(color.Shade(1.3f)),
            CreateRing(innerEdge, [middle]).Paint(color.Shade(LowerBrightness), color.Shade(UpperBrightness)),
            Enumerable.Range(0, Stones).Select(i => CreateStone(i).Paint(color.Shade(0.8f), color.Shade(1.1f))),
        };

        Shape CreateStone(int number)
        {
            var position =
                middle + outwards * (0.3f + 0.5f * SeededRandom.At(number, 1, 1, 1)) + along * radius * (number - 1.5f);
            return Shapes.Box(0.24f + 0.14f * SeededRandom.At(number, 1, 1, 2), 0.16f, 0.14f, 0).Turn(10, number * 50, 12)
                .At(position with { Y = 0.05f });
        }

        // Null beyond the edge of the wall, and in gaps, where the ray hits something far behind.
        Vector3? PointOnWall(Vector3 offset, float lift)
        {
            var pointDepth = walls.Raycast(start + offset, ray);
            var isOnWall = pointDepth < 1 && MathF.Abs(pointDepth - depth) * ray.Length() < 1.5f * radius;
            return isOnWall ? start + offset + ray * pointDepth + outwards * lift : null;
        }
    }

    private Color ColorAt(Vector3 position)
    {
        var nearestVertex = walls.Indices.Select(index => walls.Vertices[index])
            .MinBy(vertex => Vector3.DistanceSquared(vertex.Position, position));
        return Color.FromRgba8(nearestVertex.Rgba8);
    }

    /// <param name="inner">As many corners as the outer edge, or a single one to fill the shape.</param>
    private static Shape CreateRing(List<Vector3> outer, List<Vector3> inner)
    {
        var ring = new Shape();
        outer.ForEach(corner => ring.AddPoint(corner));
        inner.ForEach(corner => ring.AddPoint(corner));
        for (var i = 0; i < Corners; i++)
        {
            var next = (i + 1) % Corners;
            ring.AddQuad(i, Corners + i % inner.Count, Corners + next % inner.Count, next);
        }

        return ring;
    }
}
