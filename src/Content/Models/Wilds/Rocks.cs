/*
 * Builds stones, salt and flat marks on the ground. Crag and Boulders only assemble a form and
 * leave the colouring to Stony, which tells tops from sides by their normals. Mossy lays a
 * cushion, built point by point, over a ball and sends both through the same bumps; MossyGroup
 * joins three of these. Ripples and Crack draw closed outlines, lay them down with Turn and lift
 * them slightly off the ground.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>Natural rocks, with or without moss, crystals of salt, and details that lie flat on the ground.</summary>
public static class Rocks
{
    public static readonly Color Salt = Color.Hex("#FFF8F4");
    public static readonly Color SaltShade = Color.Hex("#C9B8D0");

    /// <summary>A group of leaning columns. Faces that look up are covered with moss, ash or bird droppings.</summary>
    public static Shape Crag(float height, Color low, Color high, Color cap, int seed, int columns = 5)
    {
        var crag = new Shape();
        var index = 0;
        foreach (var spot in SeededRandom.Scatter(columns, 0.95f, seed))
        {
            // One value sets the thickness, the turn and the lean of a column, so they change
            // together: at 0.5 it stands straight, and towards 0 or 1 it leans by a few degrees.
            var random = SeededRandom.At(index, 1, 2, seed);
            var radius = 0.62f + 0.35f * random;
            var columnHeight = height * (index == 0 ? 1 : 0.42f + 0.45f * SeededRandom.At(index, 3, 4, seed));
            // The foot reaches 0.9 below the ground, so that leaning does not lift its edge into
            // view. The last ring has a width above 0, which leaves a flat top for Stony to cover.
            crag.Add(Lathe(6, (radius * 1.12f, -0.9f), (radius, columnHeight * 0.45f), (radius * 0.88f, columnHeight * 0.9f),
                (radius * 0.62f, columnHeight))
                .Turn(0, random * 300, 0).Turn(6 * (random - 0.5f), 0, 7 * (0.5f - random)).At(spot.X, 0, spot.Y)
                .Jitter(0.09f, seed + index));
            index++;
        }

        // Flat comes first, since Stony picks the colour by the normal.
        return Stony(crag.Flat(), low, high, cap, seed);
    }

    /// <summary>
    /// A large boulder with two smaller ones beside it. Radii, offsets and jitter all scale with
    /// size, so the group keeps its proportions, and each stone is sunk 0.2 to 0.3 sizes into the
    /// ground.
    /// </summary>
    public static Shape Boulders(float size, Color low, Color high, Color cap, int seed) => Stony(new Shape
    {
        Icosphere(0.8f * size, fine: true).Scale(1.1f, 0.8f, 0.95f).Jitter(0.09f * size, seed).Turn(seed * 47)
            .Up(0.34f * size),
        Icosphere(0.46f * size).Scale(1.1f, 0.8f, 1).Jitter(0.06f * size, seed + 1).Turn(seed * 20)
            .At(0.74f * size, 0.16f * size, 0.3f * size),
        Icosphere(0.3f * size).Jitter(0.04f * size, seed + 2).At(-0.62f * size, 0.1f * size, 0.5f * size),
    }, low, high, cap, seed);

    /// <param name="cap">
    /// Colour of what covers faces that look up. The lower its alpha, the more of the stone is visible.
    /// </param>
    private static Shape Stony(Shape shape, Color low, Color high, Color cap, int seed)
    {
        // The gradient runs from low at the ground to high at this height, and what lies below the
        // ground stays low. The shape must reach above 0, because the height is divided by this. A
        // normal above 0.72 means a face within about 44 degrees of level.
        var top = shape.Bounds.Max.Y;
        return shape.Paint((point, normal) => normal.Y > 0.72f
            ? Color.Lerp(high, cap, cap.A).WithAlpha(1)
            : Color.Lerp(low, high, Math.Clamp(point.Y / top, 0, 1)))
            .Mottle(0.07f, seed);
    }

    /// <summary>A round boulder below a cushion of moss with an uneven edge.</summary>
    /// <param name="cover">Factor for how far down the moss reaches.</param>
    public static Shape Mossy(float size, Color low, Color high, Color moss, int seed, float cover = 1)
    {
        var stone = Ball(size, 11, 7).Warp(AddBumps).Scale(1.1f, 0.84f, 1).Smooth(40)
            .Paint((point, _) => Color.Lerp(low, high, Math.Clamp(0.35f + 0.6f * point.Y / size, 0, 1)));

        // The cushion: a point at the top, and rings around it. The last one is tucked under the edge.
        const int sides = 13;
        var cap = new Shape();
        // Each ring is a fraction of the angle from the top to the edge of the moss. The last goes
        // slightly past the edge and, with a radius of 0.98, inside the stone, which hides the
        // rim.
        float[] rings = [0.16f, 0.48f, 0.8f, 0.97f, 1.02f];
        cap.AddPoint(new(0, 1.07f * size, 0));
        foreach (var ring in rings)
        {
            for (var side = 0; side < sides; side++)
            {
                var angle = side * MathF.Tau / sides;
                // With a cover of 1 the edge lies between 0.76 and 1.48 radians from the top. The
                // factors of angle must be whole numbers, or the waves would not meet where the
                // last side joins the first.
                var edgeAngle = cover * (1.12f + 0.2f * MathF.Sin(angle * 3 + seed)
                    + 0.16f * MathF.Sin(angle * 5 + seed * 3));
                var (sin, cos) = MathF.SinCos(edgeAngle * ring);
                var radius = size * (ring > 1 ? 0.98f : 1.075f + 0.02f * MathF.Sin(angle * 4 + ring * 9 + seed));
                var (x, z) = MathF.SinCos(angle);
                cap.AddPoint(new(x * sin * radius, cos * radius, z * sin * radius));
            }
        }

        for (var side = 0; side < sides; side++)
        {
            var next = (side + 1) % sides;
            // The top is point 0, and side s of ring r is point 1 + 13r + s, in the order in which
            // they were added. Triangles and quads run round in the same direction, so that their
            // faces point outwards.
            cap.AddTriangle(0, 1 + side, 1 + next, crease: 70);
            for (var ring = 0; ring + 1 < rings.Length; ring++)
            {
                var inner = 1 + ring * sides;
                var outer = inner + sides;
                cap.AddQuad(inner + side, outer + side, outer + next, inner + next, crease: 70);
            }
        }

        // Same warp and scale as the stone, in the same order, so that the cushion follows its
        // bumps.
        cap.Warp(AddBumps).Scale(1.1f, 0.84f, 1)
            .Paint((point, _) => Color.Lerp(moss.Shade(0.56f), moss.Shade(1.06f),
                Math.Clamp(0.1f + point.Y / size, 0, 1))).Mottle(0.07f, seed);
        // Turned only when joined, so that stone and cushion stay aligned.
        return new Shape { stone, cap }.Turn(seed * 53);

        // Moves a point by at most 11 percent towards or away from the centre. Dividing by size
        // makes the pattern the same at every size.
        Vector3 AddBumps(Vector3 point) =>
            point * (1 + 0.11f * MathF.Sin(point.X * 2.3f / size + seed) * MathF.Cos(point.Z * 2.1f / size + seed * 2));
    }

    /// <summary>Three mossy boulders that have grown together.</summary>
    public static Shape MossyGroup(float size, Color low, Color high, Color moss, int seed) =>
    [
        Mossy(size, low, high, moss, seed).Up(size * 0.42f),
        Mossy(size * 0.62f, low, high, moss.Shade(1.05f), seed + 1).At(size * 1.05f, size * 0.24f, size * 0.42f),
        Mossy(size * 0.4f, low, high, moss.Shade(0.95f), seed + 2).At(-size * 0.85f, size * 0.14f, size * 0.68f),
    ];

    /// <summary>Prisms of salt with cut tips.</summary>
    public static Shape Crystals(float size, int seed)
    {
        var group = new Shape();

        // The first crystal is the largest and stands in the middle. The others lean outwards.
        for (var crystal = 0; crystal < 6; crystal++)
        {
            var (sin, cos) = MathF.SinCos(crystal * Spiral.GoldenAngle + seed);
            var distance = crystal == 0 ? 0 : 0.62f + 0.16f * (crystal % 3);
            var height = crystal == 0 ? 2.1f : 0.8f + 0.7f * SeededRandom.At(crystal, 0, 0, seed);
            var width = crystal == 0 ? 0.42f : 0.3f;
            var lean = crystal == 0 ? 4 : 24;
            // The top ring keeps 0.12 of the width, which gives the cut tip.
            group.Add(Lathe(5, (width, -0.2f), (width * 0.95f, height * 0.75f), (width * 0.12f, height)).Flat()
                .Turn(cos * lean, crystal * 40, -sin * lean).At(sin * distance, 0, cos * distance));
        }

        // Painted after scaling, so the height is divided by size again to get the same gradient
        // at every size.
        return group.Scale(size).Paint((point, normal) =>
            Color.Lerp(Color.Hex("#C79FC8"), Salt, Math.Clamp(0.25f + point.Y / size / 1.5f + 0.3f * normal.Y, 0, 1)));
    }

    /// <summary>A crust of salt that has broken into plates with raised edges.</summary>
    public static Shape Crust()
    {
        var crust = new Shape();
        ReadOnlySpan<(float X, float Z, float Size)> plates = [(0, 0, 0.5f), (0.86f, 0.2f, 0.42f), (0.3f, 0.82f, 0.4f)];
        foreach (var (x, z, size) in plates)
        {
            // The rim is at 0.05 and the middle at 0.02, so the limit of 0.035 gives only the rim
            // the bright colour. The seeds for the jitter come from x and are 0, 8 and 3, so the
            // plates differ.
            crust.Add(Lathe(6, (size, 0), (size * 0.9f, 0.05f), (0, 0.02f)).Open(0, -1, 0)
                .Jitter(0.05f, (int)(x * 10)).At(x, 0, z)
                .Paint((point, _) => point.Y > 0.035f ? Salt : Color.Hex("#E6D8DC")));
        }

        return crust;
    }

    /// <summary>
    /// The jitter has a fixed seed, so only the colours vary between calls.
    /// </summary>
    public static Shape Pebbles(Color low, Color high) =>
    [
        Lathe(5, (0.17f, 0), (0.11f, 0.1f), (0, 0.12f)).Open(0, -1, 0).Jitter(0.03f, 4).Flat().Paint(low, high),
        Lathe(4, (0.1f, 0), (0, 0.08f)).Open(0, -1, 0).At(0.22f, 0, 0.06f).Flat().Paint(low, high),
    ];

    /// <summary>The marks of the wind on sand: flat crescents, slightly darker than the sand.</summary>
    public static Shape Ripples(Color color)
    {
        var ripples = new Shape();
        for (var line = 0; line < 3; line++)
        {
            var sickle = new List<Vector2>();
            var halfWidth = 0.95f - 0.22f * line;
            for (var step = 0; step <= 5; step++)
                sickle.Add(new(halfWidth * (step * 0.4f - 1), 0.2f * MathF.Sin(step * MathF.PI / 5)));
            // Goes back 0.11 lower and leaves out both ends, which the first loop has already
            // added. The crescent thus closes in two sharp points.
            for (var step = 4; step > 0; step--)
                sickle.Add(new(halfWidth * (step * 0.4f - 1), 0.2f * MathF.Sin(step * MathF.PI / 5) - 0.11f));
            ripples.Add(Card(sickle).Turn(-90, 0, 0).At(0.16f * line, 0.025f, 0.36f * line));
        }

        return ripples.Paint(color);
    }

    /// <summary>A flat stone in a path.</summary>
    public static Shape Slab(Color color, float size, int seed) =>
        Lathe(6, (size, 0), (size * 0.92f, 0.045f), (0, 0.055f)).Open(0, -1, 0)
        .Scale(1.15f, 1, 0.85f).Jitter(0.05f * size, seed).Paint(color.Shade(0.86f), color);

    /// <summary>A crack in the ground, which glows inside.</summary>
    public static Shape Crack()
    {
        Vector2[] line = [new(-0.9f, 0.1f), new(-0.5f, -0.12f), new(-0.15f, 0.1f), new(0.3f, -0.08f), new(0.6f, 0.14f),
            new(1, 0)];
        // One value for each point of the line. The zeros at both ends make the crack run out in
        // points.
        float[] halfWidths = [0, 0.06f, 0.09f, 0.08f, 0.06f, 0];
        Shape Strip(float width, float y, Color color)
        {
            var outline = new List<Vector2>();
            for (var corner = 0; corner < line.Length; corner++)
                outline.Add(line[corner] + new Vector2(0, halfWidths[corner] * width));
            // Returns along the other side without the two end points, where the width is 0 and
            // both sides meet.
            for (var corner = line.Length - 2; corner > 0; corner--)
                outline.Add(line[corner] - new Vector2(0, halfWidths[corner] * width));
            return Card(outline).Turn(-90, 0, 0).Up(y).Paint(color);
        }

        // The yellow strip is narrower and lies 0.012 higher, so the red one shows as a border
        // around it.
        return [Strip(1.9f, 0.022f, Color.Hex("#C93A22")), Strip(0.9f, 0.034f, Color.Hex("#FFC24A"))];
    }
}
