namespace Content.Levels;

/// <summary>Paths and floors of single stones. They don't change where units can walk.</summary>
public static class Paving
{
    /// <summary>Number of rows of cut stones in one mesh.</summary>
    private const int RowsPerMesh = 14;

    /// <summary>Depth of a row of cut stones, as a fraction of the length of a stone.</summary>
    private const float RowDepthFraction = 0.84f;

    /// <summary>Distance between two plates in a row, as a multiple of their radius. Most of them are hexagons.</summary>
    private const float PlateDistance = 1.8f;

    /// <summary>Distance between two rows of plates, in the same unit.</summary>
    private const float PlateRowDistance = 1.56f;

    /// <summary>Number of rows of plates in one mesh.</summary>
    private const int PlateRowsPerMesh = 12;

    /// <summary>Paves a horizontal deck.</summary>
    public static void PaveDeck(this LevelBuilder level, Color color, Deck deck, float stoneLength = 1.2f, int seed = 1)
    {
        var middle = (deck.From + deck.To) / 2;
        var size = new Vector2(2 * deck.HalfWidth, deck.To.Y - deck.From.Y);
        var min = middle - size / 2;
        var max = middle + size / 2;
        var height = deck.Level!.Value;

        // Without mortar below the stones, the ground would shine through the joints.
        var mortar = Shapes.Box(size.X, 0.5f, size.Y, 0).Paint(color.Shade(0.62f))
            .ToMesh("Mortar", Finish.Bright);
        level.Scene.Add(new SceneObject("Mortar")
        {
            Transform = { LocalPosition = new Vector3(middle.X, height - 0.56f, middle.Y) },
            Components = { new MeshRenderer(mortar) { CastsShadow = false, Ground = GroundPart.Land } },
        });

        var pattern = new Course(color)
        {
            HalfWidth = MathF.Min(size.X, size.Y) / 2,
            MissingFraction = 0,
            StoneLength = stoneLength,
            Lift = 0,
            Seed = seed,
            Level = height,
        };

        // The rows run along the longer side. The line is longer than the deck, so that there is no gap at its end.
        if (size.Y > size.X)
            level.Pave(pattern, [new(middle.X, min.Y), new(middle.X, max.Y + stoneLength * 0.4f)]);
        else
            level.Pave(pattern, [new(min.X, middle.Y), new(max.X + stoneLength * 0.4f, middle.Y)]);
    }

    public static void PaveRing(this LevelBuilder level, Course course, Vector2 middle, float radius)
    {
        const int CornerCount = 40;
        level.Pave(course, [.. Enumerable.Range(0, CornerCount + 1).Select(GetCorner)]);

        Vector2 GetCorner(int number)
        {
            var (sin, cos) = MathF.SinCos(number * MathF.Tau / CornerCount);
            return middle + new Vector2(sin, cos) * radius;
        }
    }

    /// <summary>Lays rows of cut stones along a line. A few stones are missing.</summary>
    public static void Pave(this LevelBuilder level, Course course, IReadOnlyList<Vector2> line)
    {
        var rows = FindRows(line, course.StoneLength * RowDepthFraction);
        for (var from = 0; from + 1 < rows.Count; from += RowsPerMesh)
        {
            var paving = new Shape();
            for (var row = from; row < Math.Min(from + RowsPerMesh, rows.Count - 1); row++)
                AddRow(level, paving, course, rows, row);

            AddMesh(level, paving, "Paving");
        }
    }

    /// <summary>Lays flat stones along a winding path, next to each other like the plates of a tortoise shell.</summary>
    /// <param name="size">Radius of a stone.</param>
    /// <param name="color">Called with the row and the index of a stone.</param>
    /// <param name="gaps">Fraction of stones that are missing.</param>
    /// <param name="isShell">Whether the stones are hexagonal with inner rings. Otherwise they are irregular.</param>
    public static void LayPlates(this LevelBuilder level, IReadOnlyList<Vector2> line, float halfWidth, float size,
        Func<int, int, Color> color, float gaps = 0.1f, bool isShell = true)
    {
        var row = 0;

        // Distance of the next row from the last point. What is left over at a point continues behind it.
        var distance = 0f;
        var plates = new Shape();
        for (var i = 0; i + 1 < line.Count; i++)
        {
            var direction = line[i + 1] - line[i];
            var length = direction.Length();
            direction /= length;
            for (; distance < length; distance += size * PlateRowDistance, row++)
            {
                AddPlates(line[i] + direction * distance, direction);
                if (row % PlateRowsPerMesh != PlateRowsPerMesh - 1)
                    continue;

                AddMesh(level, plates, "Plates");
                plates = new Shape();
            }

            distance -= length;
        }

        AddMesh(level, plates, "Plates");

        void AddPlates(Vector2 middle, Vector2 direction)
        {
            var count = (int)(2 * halfWidth / (size * PlateDistance)) + (row % 2 == 0 ? 0 : 1);
            for (var stone = 0; stone < count; stone++)
            {
                if (SeededRandom.At(row, stone, 4, 2) < gaps)
                    continue;

                var offset = (stone - (count - 1) / 2f) * size * PlateDistance;
                var position = middle + new Vector2(direction.Y, -direction.X) * offset;
                var tone = color(row, stone).Shade(0.93f + 0.14f * SeededRandom.At(row, stone, 6, 2));
                var plate = isShell
                    ? CreateRingedPlate(size, row * 7 + stone, tone)
                    : CreateIrregularPlate(size, row, stone, tone);
                plates.Add(plate.Turn(Rotations.YawOf(direction) + 30).At(position.X, 0, position.Y)
                    .Warp(point => point with { Y = point.Y + level.Land.HeightAt(point.X, point.Z) }));
            }
        }
    }

    private static Shape CreateRingedPlate(float size, int seed, Color tone)
    {
        return Shapes.Lathe(6, (size * 0.99f, -0.06f), (size * 0.9f, 0.05f), (size * 0.55f, 0.062f), (size * 0.5f, 0.05f),
            (0, 0.05f)).Open(0, -1, 0).Jitter(0.03f, seed).Paint((point, _) => tone.Shade(GetBrightness(point)));

        // The lower edge and the middle are darker.
        float GetBrightness(Vector3 point)
        {
            if (point.Y < 0)
                return 0.7f;

            return new Vector2(point.X, point.Z).Length() < size * 0.52f ? 0.94f : 1;
        }
    }

    private static Shape CreateIrregularPlate(float size, int row, int stone, Color tone) =>
        Shapes.Lathe(7, (size, -0.06f), (size * 0.88f, 0.055f), (0, 0.06f)).Open(0, -1, 0)
            .Scale(1.12f - 0.3f * SeededRandom.At(row, stone, 8, 2), 1, 0.8f + 0.25f * SeededRandom.At(row, stone, 9, 2))
            .Turn(row * 50 + stone * 80).Paint((point, _) => tone.Shade(point.Y < 0 ? 0.7f : 1));

    /// <summary>Returns the middle of the edge at which each row begins, and the direction to the right.</summary>
    private static List<(Vector2 Position, Vector2 Right)> FindRows(IReadOnlyList<Vector2> line, float length)
    {
        var rows = new List<(Vector2 Position, Vector2 Right)>();

        // Distance of the next row from the last point. What is left over at a point continues behind it.
        var distance = 0f;
        for (var i = 0; i + 1 < line.Count; i++)
        {
            var direction = line[i + 1] - line[i];
            var previousDirection = i == 0 ? direction : line[i] - line[i - 1];
            for (; distance < direction.Length(); distance += length)
            {
                // The rows turn gradually along the path instead of only at its corners.
                var fraction = Math.Clamp(0.5f + distance / direction.Length(), 0, 1);
                var forward = Vector2.Normalize(
                    Vector2.Lerp(Vector2.Normalize(previousDirection), Vector2.Normalize(direction), fraction));
                rows.Add((line[i] + Vector2.Normalize(direction) * distance, new Vector2(forward.Y, -forward.X)));
            }

            distance -= direction.Length();
        }

        return rows;
    }

    private static void AddRow(LevelBuilder level, Shape paving, Course course,
        List<(Vector2 Position, Vector2 Right)> rows, int row)
    {
        var halfWidth = course.HalfWidth;
        var seed = course.Seed;
        var count = Math.Max(1, (int)MathF.Round(2 * halfWidth / course.StoneLength));
        for (var i = 0; i < count; i++)
        {
            if (SeededRandom.At(row, i, 3, seed) < course.MissingFraction)
                continue;

            var left = GetJointOffset(i);
            var right = GetJointOffset(i + 1);
            var top = course.Lift + 0.035f * SeededRandom.At(row, i, 5, seed);
            var tone = course.Color.Shade(0.9f + 0.17f * SeededRandom.At(row, i, 7, seed));
            var stone = new Shape();

            // The top is smaller than the base.
            foreach (var (inset, height) in (ReadOnlySpan<(float, float)>)[(0.02f, top - 0.12f), (0.085f, top)])
            {
                stone.AddPoint(GetCorner(row, left, inset, inset, height));
                stone.AddPoint(GetCorner(row, right, -inset, inset, height));
                stone.AddPoint(GetCorner(row + 1, right, -inset, -inset, height));
                stone.AddPoint(GetCorner(row + 1, left, inset, -inset, height));
            }

            AddSides(stone);
            paving.Add(stone.Paint((_, normal) => normal.Y > 0.9f ? tone : tone.Shade(0.8f)));
        }

        // Returns the position of a joint between two stones, to the right of the middle.
        float GetJointOffset(int joint)
        {
            if (joint == 0)
                return -halfWidth;
            if (joint == count)
                return halfWidth;

            return halfWidth * (2f * joint / count - 1) + 0.42f * course.StoneLength
                * (SeededRandom.At(row, joint, 1, seed) - 0.5f);
        }

        // The inset moves the corner to the right, and the distance "along" towards the next row, or back if it is negative.
        Vector3 GetCorner(int index, float offset, float inset, float along, float height)
        {
            var (position, right) = rows[index];
            var other = rows[Math.Clamp(index + MathF.Sign(along), 0, rows.Count - 1)].Position;
            var direction = other == position ? Vector2.Zero : Vector2.Normalize(other - position);
            position += right * (offset + inset) + direction * MathF.Abs(along);
            var groundHeight = course.Level ?? level.GroundPosition(position.X, position.Y).Y;
            return new Vector3(position.X, groundHeight + height, position.Y);
        }
    }

    /// <summary>
    /// Adds the top and the four sides. Points 0 to 3 are the lower corners, 4 to 7 the upper ones. They may be in either
    /// winding order.
    /// </summary>
    private static void AddSides(Shape stone)
    {
        var points = stone.Points;
        var isUpwards = Vector3.Cross(points[5] - points[4], points[6] - points[4]).Y > 0;
        AddSide(4, 5, 6, 7);
        for (var corner = 0; corner < 4; corner++)
        {
            var nextCorner = (corner + 1) % 4;
            AddSide(corner, nextCorner, nextCorner + 4, corner + 4);
        }

        void AddSide(int a, int b, int c, int d)
        {
            if (isUpwards)
                stone.AddQuad(a, b, c, d, crease: 15);
            else
                stone.AddQuad(d, c, b, a, crease: 15);
        }
    }

    private static void AddMesh(LevelBuilder level, Shape stones, string name)
    {
        if (stones.Faces.Count == 0)
            return;

        var mesh = stones.ToMesh(name, Finish.Bright);
        level.Scene.Add(new SceneObject(name)
        {
            Components = { new MeshRenderer(mesh) { CastsShadow = false, Ground = GroundPart.Land } },
        });
    }
}
