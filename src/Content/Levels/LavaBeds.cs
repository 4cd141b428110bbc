using Content.Effects;
using Content.Models;

namespace Content.Levels;

/// <summary>Lava in the channels that a landscape has for it.</summary>
public static class LavaBeds
{
    /// <summary>Number of points from one edge of a stream to the other.</summary>
    private const int PointsAcross = 5;

    /// <summary>How far lava flows into the sea before it has solidified, in world units.</summary>
    private const float MaxSeaDistance = 2.3f;

    private static readonly Color Ember = Color.Hex("#F2501C");
    private static readonly Color HotColor = Color.Hex("#FFE88A");

    /// <summary>
    /// Position and colour of the points across a stream. Positions are fractions of half its width, from the middle.
    /// </summary>
    private static readonly (float Offset, Color Color)[] Strip =
    [
        (-1, Color.Hex("#8E1E1C")), (-0.62f, Color.Hex("#FF6A1A")), (0, Color.Hex("#FFC63A")),
        (0.62f, Color.Hex("#FF7A1E")), (1, Color.Hex("#8E1E1C")),
    ];

    /// <summary>The light of lava on the ground.</summary>
    public static GroundLight Warm(Vector2 position, float radius, float strength) =>
        new(position, radius, new Color(1.42f, 0.92f, 0.66f), strength);

    /// <summary>The light on the ground along a channel.</summary>
    public static IEnumerable<GroundLight> GetLights(Trench bed)
    {
        for (var i = 0; i + 1 < bed.Line.Length; i++)
        {
            for (var fraction = 0f; fraction < 1; fraction += 0.25f)
                yield return Warm(Vector2.Lerp(bed.Line[i], bed.Line[i + 1], fraction), 3.2f, 0.42f);
        }
    }

    /// <summary>Fills a channel with lava and solid plates of crust.</summary>
    /// <param name="isFall">Whether the lava follows each step of the channel instead of flowing evenly.</param>
    public static void AddLava(this LevelBuilder level, Trench bed, bool isFall = false)
    {
        var corners = bed.Line;
        if (isFall)
        {
            // A lava fall continues to where the ground below it begins.
            var direction = Vector2.Normalize(bed.Line[^1] - bed.Line[^2]);
            corners = [.. bed.Line, bed.Line[^1] + direction * bed.HalfWidth];
        }

        var line = Subdivide(corners);
        var stream = CreateStream(bed, line, level.Land, isFall);
        level.Scene.Add(new SceneObject("Lava")
        {
            Components =
            {
                new MeshRenderer(stream.ToMesh("Lava", Finish.Bright)) { Material = Surfaces.Glowing, CastsShadow = false },
            },
        });

        // Lava falls have no crust.
        if (!isFall)
        {
            var crust = CreateCrust(stream, line, level.Land).ToMesh("Crust", Finish.Bright);
            level.Scene.Add(new SceneObject("Crust") { Components = { new MeshRenderer(crust) { CastsShadow = false } } });
        }

        // A glow above every fourth point of the line.
        for (var i = 2; i < line.Count - 1; i += 4)
        {
            var middle = stream.Points[i * PointsAcross + PointsAcross / 2];
            level.AddGlow(middle + new Vector3(0, 0.35f, 0),
                new Halo(3.1f, 2.6f, Color.Hex("#FF7A2A").WithAlpha(0.26f)) { LiesFlat = true });
        }
    }

    /// <summary>
    /// Adds a round lake that is brightest in the middle. Its surface is level with the rim, since the ground isn't as
    /// round.
    /// </summary>
    public static void AddLavaLake(this LevelBuilder level, Vector2 middle, float radius)
    {
        var lake = Baked.Once($"Lava lake {radius}", () => Shapes
            .Lathe(22, (radius, 0), (radius * 0.8f, 0.02f), (radius * 0.45f, 0.05f), (0, 0.06f)).Open(0, -1, 0)
            .Paint((point, _) => Color.Lerp(HotColor, Ember, new Vector2(point.X, point.Z).Length() / radius)), Finish.Bright);
        level.Put(lake, middle.X, middle.Y, lift: 0.95f, material: Surfaces.Glowing);
        level.AddGlow(level.GroundPosition(middle.X, middle.Y) + new Vector3(0, 1.2f, 0),
            new Halo(3 * radius, 3 * radius, Color.Hex("#FF7A2A").WithAlpha(0.3f)) { LiesFlat = true, Flicker = 0.1f });
    }

    /// <returns>A strip of triangles with <see cref="PointsAcross"/> points for each point of the line.</returns>
    private static Shape CreateStream(Trench bed, List<Vector2> line, Landscape land, bool isFall)
    {
        var stream = new Shape();
        var colors = new Dictionary<Vector3, Color>();
        var groundHeights = GetGroundHeights(line, land, isFall);

        // How much of the channel's depth the lava fills.
        var fillFraction = isFall ? 0.95f : 0.5f;
        for (var i = 0; i < line.Count; i++)
        {
            var direction = Vector2.Normalize(line[Math.Min(i + 1, line.Count - 1)] - line[Math.Max(i - 1, 0)]);
            var height = MathF.Max(groundHeights[i] + bed.Depth * fillFraction, 0.2f);

            // 0 on land, 1 where the lava has solidified in the sea.
            var cooling = Math.Clamp(0.2f - land.Shore.At(line[i].X, line[i].Y) / MaxSeaDistance, 0, 1);
            var halfWidth = (bed.HalfWidth + 0.25f) * (1 - 0.5f * cooling * cooling);
            for (var j = 0; j < PointsAcross; j++)
            {
                var isEdge = j is 0 or PointsAcross - 1;
                var waver = isEdge ? 0 : 0.22f * MathF.Sin(i * 0.9f + j * 2.1f);
                var position = line[i] + new Vector2(direction.Y, -direction.X) * (Strip[j].Offset + waver) * halfWidth;

                // The edges sink below the water first.
                var sinkDepth = cooling * cooling * (isEdge ? 0.6f : 0.4f);
                var point = new Vector3(position.X, height - sinkDepth, position.Y);
                stream.AddPoint(point);
                var heat = isEdge ? 0 : 0.35f * SeededRandom.At(i, j, 0, 3);
                colors[point] = Color.Lerp(Color.Lerp(Strip[j].Color, HotColor, heat), Ember, MathF.Min(1, cooling * 1.6f));
            }
        }

        for (var i = 0; i + 1 < line.Count; i++)
        {
            for (var j = 0; j + 1 < PointsAcross; j++)
            {
                var corner = i * PointsAcross + j;
                stream.AddQuad(corner + PointsAcross, corner + PointsAcross + 1, corner + 1, corner, crease: 80);
            }
        }

        return stream.Paint((point, _) => colors[point]);
    }

    /// <summary>
    /// Returns the height of the ground below each point of a stream. Steps in the ground are smoothed, except for lava falls.
    /// </summary>
    private static float[] GetGroundHeights(List<Vector2> line, Landscape land, bool isFall)
    {
        // Number of points before and after each one that are included in its average height.
        var smoothing = isFall ? 0 : 2;
        var heights = Array.ConvertAll([.. Enumerable.Range(0, line.Count)], GetAverageHeight);

        // Lava falls never rise: where the ground does, the lava before it is raised to the same height.
        if (isFall)
        {
            for (var i = line.Count - 2; i >= 0; i--)
                heights[i] = MathF.Max(heights[i], heights[i + 1]);
        }

        return heights;

        float GetAverageHeight(int index)
        {
            var height = 0f;
            for (var offset = -smoothing; offset <= smoothing; offset++)
            {
                var position = line[Math.Clamp(index + offset, 0, line.Count - 1)];
                height += land.GroundHeightAt(position.X, position.Y) / (2 * smoothing + 1);
            }

            return height;
        }
    }

    private static List<Vector2> Subdivide(Vector2[] line)
    {
        var points = new List<Vector2>();
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var stepCount = Math.Max(1, (int)(Vector2.Distance(line[i], line[i + 1]) / 0.8f));
            for (var step = 0; step < stepCount; step++)
                points.Add(Vector2.Lerp(line[i], line[i + 1], step / (float)stepCount));
        }

        points.Add(line[^1]);
        return points;
    }

    /// <summary>
    /// Returns the solid plates on the lava. In the sea they are so dense that the glow is only visible between them.
    /// </summary>
    private static Shape CreateCrust(Shape stream, List<Vector2> line, Landscape land)
    {
        var crust = new Shape();
        for (var i = 1; i < line.Count; i++)
        {
            var isInSea = land.Shore.At(line[i].X, line[i].Y) < 0.3f;
            if (isInSea)
            {
                for (var j = 0; j < PointsAcross; j++)
                {
                    crust.Add(Shapes.Lathe(6, (0.5f, -0.3f), (0.42f, 0.1f), (0, 0.16f)).Flat().Scale(1.05f, 1, 0.95f)
                        .Jitter(0.07f, i * PointsAcross + j).Turn(i * 50 + j * 70)
                        .Paint(Color.Hex("#3A2A46"), Color.Hex("#5E4A6C")).At(stream.Points[i * PointsAcross + j]));
                }

                continue;
            }

            if (SeededRandom.At(i, 7, 7, 2) < 0.45f)
                continue;

            // One plate at a random point, but not at the edges.
            var position = stream.Points[i * PointsAcross + 1 + (int)(SeededRandom.At(i, 1, 1, 2) * 2.99f)];
            crust.Add(Shapes.Lathe(6, (0.34f, -0.05f), (0.3f, 0.06f), (0, 0.09f)).Scale(1.2f, 1, 0.8f).Jitter(0.08f, i)
                .Turn(i * 50).Paint(Color.Hex("#5E2A30"), Color.Hex("#6E3E42")).At(position));
        }

        return crust;
    }
}
