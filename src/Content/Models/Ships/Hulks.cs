using static Content.Models.Baked;
using static Content.Models.Ships.Hulls;
using static Engine.Modelling.Shapes;

namespace Content.Models.Ships;

/// <summary>Parts of large wrecked ships, some of which are still in use.</summary>
public static class Hulks
{
    public static readonly Color Wood = Color.Hex("#A8694A");
    public static readonly Color Worn = Color.Hex("#E0B888");
    private static readonly Color Dark = Color.Hex("#5A3A40");
    private static readonly Color Weed = Color.Hex("#4F9478");
    private static readonly Color Canvas = Color.Hex("#F2E8CE");

    public static readonly Color Patina = Color.Hex("#3F9088");

    /// <summary>Number of planks on each side of the ship that lies keel up.</summary>
    private const int TunnelRows = 8;

    /// <summary>The ribs of the ship that lies keel up. Its four parts overlap by one rib.</summary>
    private static readonly Rib[] TunnelRibs =
    [
        new(-5.2f, 2.95f, -4.3f, 0.5f), new(-3.9f, 3.1f, -4.55f, 0.5f), new(-2.6f, 3.2f, -4.7f, 0.5f),
        new(-1.3f, 3.2f, -4.8f, 0.5f), new(0, 3.2f, -4.8f, 0.5f), new(1.3f, 3.15f, -4.75f, 0.5f),
        new(2.6f, 3.05f, -4.6f, 0.5f), new(3.9f, 2.9f, -4.35f, 0.5f), new(5.2f, 2.7f, -4, 0.5f),
    ];

    private static Color PlankColor(int row, float shade) => Wood.Shade(row % 2 == 0 ? shade : shade * 0.83f);

    /// <summary>
    /// A quarter of a ship that lies keel up along Z. People can walk through it. The first part is in the south.
    /// </summary>
    public static Mesh Tunnel(int part) => Once($"Keel-up hull {part}", () =>
    {
        var ribs = TunnelRibs[(part * 2)..(part * 2 + 3)];
        var gapProbability = part is 1 or 2 ? 0.4f : 0.1f;

        // Missing planks let light in.
        var hull = Planked(ribs, TunnelRows, (rib, row, side) =>
        {
            if (row is > 0 and < 6 && SeededRandom.At(rib + part * 2, row, side, 6) < gapProbability)
                return null;
            if (row == TunnelRows - 1)
                return Palette.Crimson;
            if (row < 2 && SeededRandom.At(rib, row, side, 2) > 0.4f)
                return Weed;

            return PlankColor(row, 0.94f + 0.34f * SeededRandom.At(rib + part, row, side, 4));
        });

        // The first rib of a part is the last one of the part before.
        foreach (var rib in ribs[(part == 0 ? 0 : 1)..])
        {
            foreach (var side in (int[])[-1, 1])
            {
                hull.Add(Tube(6, [.. Enumerable.Range(0, 7).Select(step => (PointAt(rib, step / 6f, -0.16f, side), 0.2f))])
                    .Paint(Dark, Worn));
            }
        }

        // The keel.
        hull.Add(Tube(6, [.. ribs.Select(static rib => (new Vector3(rib.X, rib.Keel - 0.1f, 0), 0.42f))]).Paint(Worn, Dark));

        // Barnacles on the planks.
        for (var barnacle = 0; barnacle < 14; barnacle++)
        {
            var side = barnacle % 2 == 0 ? -1 : 1;
            var previousRib = ribs[barnacle % 2];
            var rib = previousRib with { X = previousRib.X + 1.3f * SeededRandom.At(barnacle, part, 1, 3) };
            var position = PointAt(rib, 0.15f + 0.6f * SeededRandom.At(barnacle, part, 2, 3), 0.03f, side);
            hull.Add(Lathe(5, (0.13f, 0), (0.07f, 0.12f), (0.04f, 0.06f)).Turn(barnacle % 3 == 0 ? 180 : 0).Scale(1, -1, 1)
                .At(position).Paint(Color.Hex("#FFF6E4")));
        }

        return hull.Scale(1, -1, 1).Turn(-90);
    });

    /// <summary>A huge steering wheel in front of a bulkhead. It closes the entrance of the hull.</summary>
    public static Mesh Wheel => Once("Wheel gate", static () =>
    {
        var gate = new Shape();

        // The boards of the bulkhead, which is highest in the middle.
        for (var board = 0; board < 9; board++)
        {
            var x = -2.48f + board * 0.62f;
            gate.Add(Box(0.6f, 4.1f * MathF.Sqrt(1 - x * x / 9.4f), 0.3f, 0.04f).At(x, 0, -0.25f)
                .Paint(Dark.Shade(0.9f + 0.3f * SeededRandom.At(board, 0, 0, 3)), Wood.Shade(0.75f)));
        }

        // Four spokes that reach from one side to the other, with golden handles.
        for (var spoke = 0; spoke < 4; spoke++)
        {
            gate.Add(new Shape
            {
                Tube(6, (new(0, -2.15f, 0), 0.1f), (new(0, -1.6f, 0), 0.15f), (new(0, 1.6f, 0), 0.15f),
                    (new(0, 2.15f, 0), 0.1f)).Paint(Worn),
                Icosphere(0.17f).At(0, 2.15f, 0).Paint(Palette.Gold), Icosphere(0.17f).At(0, -2.15f, 0).Paint(Palette.Gold),
            }.Turn(0, 0, 22.5f + spoke * 45).At(0, 1.95f, 0.16f));
        }

        // The rim and the hub.
        gate.Add(Ring(1.5f, 0.2f, 16, 6).At(0, 1.95f, 0.16f).Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson));
        gate.Add(Ring(1.16f, 0.07f, 16, 5).At(0, 1.95f, 0.24f).Paint(Palette.Gold));
        gate.Add(Cylinder(0.5f, 0.34f, 12, 0.06f).Turn(90, 0, 0).At(0, 1.95f, 0.12f).Paint(Palette.Gold));
        return gate;
    });

    /// <summary>A mast that still stands, with the remains of its sails, which hang along X.</summary>
    public static Mesh Mast(int kind) => Once($"Old mast {kind}", () =>
    {
        var mast = new Shape
        {
            Tube(7, (new(0, -1, 0), 0.3f), (new(0, 3, 0), 0.24f), (new(0, 7.6f, 0), 0.13f)).Paint(Dark, Worn),
            Nest().Up(5.9f),
        };

        foreach (var (height, halfWidth, drop) in (ReadOnlySpan<(float, float, float)>)[(5.5f, 1.8f, 2), (3, 2.5f, 2.2f)])
        {
            var lean = 9 * (SeededRandom.At(kind, (int)height, 0, 3) - 0.5f);
            var yard = new Shape
            {
                Tube(5, (new(-halfWidth, 0, 0.2f), 0.07f), (new(0, 0, 0.24f), 0.12f), (new(halfWidth, 0, 0.2f), 0.07f))
                    .Paint(Dark, Worn),
                TornSail(halfWidth, drop, kind, (int)height),
            };
            mast.Add(yard.Turn(0, 0, lean).Up(height));
        }

        return mast;
    });

    /// <summary>Strips of canvas that hang from a yard. Some are missing.</summary>
    /// <param name="drop">Average length of the strips.</param>
    private static Shape TornSail(float halfWidth, float drop, int kind, int yard)
    {
        const int strips = 6;
        var sail = new Shape();
        for (var strip = 0; strip < strips; strip++)
        {
            if (SeededRandom.At(strip, kind, yard, 9) > 0.85f)
                continue;

            var length = drop * (0.62f + 0.5f * SeededRandom.At(strip, kind, yard, 8));
            var left = halfWidth * (strip * 2f / strips - 1) * 0.94f;
            var right = halfWidth * ((strip + 1) * 2f / strips - 1) * 0.94f;
            var cloth = new Shape();
            for (var row = 0; row < 4; row++)
            {
                var y = -length * row / 3;
                var belly = 0.3f + 0.42f * MathF.Sin(row * 0.95f);

                // The lower edge is slanted.
                var tear = row == 3 ? 0.3f * (SeededRandom.At(strip, kind, 5, 8) - 0.5f) : 0;
                cloth.AddPoint(new(left, y, belly));
                cloth.AddPoint(new(right, y - tear, belly));
            }

            // Both sides are visible.
            for (var row = 0; row < 3; row++)
            {
                cloth.AddQuad(row * 2 + 2, row * 2 + 3, row * 2 + 1, row * 2, crease: 80);
                cloth.AddQuad(row * 2, row * 2 + 1, row * 2 + 3, row * 2 + 2, crease: 80);
            }

            sail.Add(cloth.Soft().Paint(Canvas.Shade(0.93f + 0.07f * SeededRandom.At(strip, kind, 1, 8))));
        }

        return sail;
    }

    private static readonly Rib[] BowRibs =
    [
        new(-4, 2.1f, -1.6f, 2), new(-2.4f, 2.2f, -1.6f, 2), new(-0.6f, 2.1f, -1.5f, 2.1f), new(1.2f, 1.75f, -1.2f, 2.3f),
        new(2.8f, 1.1f, -0.6f, 2.7f), new(4.2f, 0.15f, 0.6f, 3.2f),
    ];

    /// <summary>The front half of a ship, along X. Some of them stand upright in the sea.</summary>
    public static Mesh Bow => Once("Old bow", static () =>
    {
        var bow = Planked(BowRibs, 7, static (rib, row, side) =>
        {
            if (rib == 0 && SeededRandom.At(row, side, 0, 3) < 0.5f)
                return null;

            var random = SeededRandom.At(rib, row, side, 4);
            return row switch
            {
                6 => Patina,
                5 => Worn,
                < 2 => Weed.Shade(0.9f + 0.2f * random),
                _ => PlankColor(row, 0.92f + 0.24f * random),
            };
        });

        // The rails, the stem and the bowsprit.
        foreach (var side in (int[])[-1, 1])
            bow.Add(Tube(5, [.. BowRibs.Select(rib => (PointAt(rib, 1, 0, side), 0.13f))]).Paint(Worn));
        bow.Add(Tube(7, (new(-4, -1.6f, 0), 0.2f), (new(1.2f, -1.3f, 0), 0.24f), (new(3.4f, -0.3f, 0), 0.25f),
            (new(4.4f, 1.6f, 0), 0.24f), (new(4.6f, 3.4f, 0), 0.22f)).Paint(Dark, Worn));
        bow.Add(Tube(6, (new(2.4f, 2.9f, 0), 0.2f), (new(7.4f, 4.4f, 0), 0.07f)).Paint(Dark, Worn));
        bow.Add(Figurehead().Scale(0.5f).Turn(90).At(4.9f, 1.7f, 0));
        return bow;
    }, Finish.Loose);

    /// <summary>A sea horse of painted wood with its chin on its chest. It faces Z.</summary>
    public static Shape Figurehead()
    {
        var pale = Color.Hex("#FFF0D6");
        var deep = Color.Hex("#2F9C98");
        var horse = new Shape
        {
            // Body and neck, then the head with its snout.
            Tube(9, (new(0, -0.8f, -1.3f), 0.5f), (new(0, 0.3f, -0.9f), 0.72f), (new(0, 1.4f, -0.1f), 0.84f),
                (new(0, 2.4f, 0.1f), 0.66f), (new(0, 3.2f, -0.3f), 0.48f), (new(0, 3.9f, -0.3f), 0.44f),
                (new(0, 4.35f, 0.1f), 0.5f)).Smooth(60).Paint((_, normal) => normal.Z > 0.3f ? pale : deep),
            Tube(8, (new(0, 4.35f, 0), 0.52f), (new(0, 4.2f, 0.65f), 0.42f), (new(0, 3.85f, 1.25f), 0.21f),
                (new(0, 3.6f, 1.65f), 0.2f), (new(0, 3.52f, 1.8f), 0.27f)).Smooth(60).Paint(pale.Shade(0.92f), pale),
            // The eyes, a crown and a collar.
            Ball(0.17f).At(0.42f, 4.42f, 0.5f).BothSides().Paint(Palette.Ink),
            Lathe(5, (0.13f, 0), (0, 0.7f)).Turn(0, 0, -24).At(0.16f, 4.75f, 0).Around(3).Paint(Palette.Gold),
            Ring(0.56f, 0.12f, 12, 5).Turn(82, 0, 0).At(0, 3.5f, -0.3f).Paint(Palette.Gold),
        };

        // Fins from the back to the head.
        for (var fin = 0; fin < 8; fin++)
        {
            horse.Add(Lathe(4, (0.3f, 0), (0, 0.85f)).Scale(0.35f, 1, 1).Turn(-60 - 6 * (fin % 2), 0, 0)
                .At(0, 0.5f + fin * 0.54f, -0.95f + 0.1f * MathF.Min(fin, 4)).Paint(deep, Color.Hex("#8FE0CC")));
        }

        return horse;
    }

    /// <summary>A crow's nest for one person.</summary>
    public static Shape Nest() =>
    [
        Lathe(8, (0.35f, -0.25f), (0.72f, 0), (0.82f, 0.62f), (0.7f, 0.62f), (0.62f, 0.08f)).Paint(Dark, Worn),
        Lathe(8, (0.84f, 0.34f), (0.85f, 0.5f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
    ];

    /// <summary>
    /// The stern of a large ship, which stands upright like a house. It widens towards the top and faces Z.
    /// </summary>
    public static Shape Stern(float width, float height, Color wood, Color trim)
    {
        const int courses = 9;
        var stern = new Shape();
        for (var row = 0; row < courses; row++)
        {
            var low = row / (float)courses;
            var high = (row + 1f) / courses;

            // Each course reaches behind the one above, or people would see through the seam.
            var isHighest = row == courses - 1;
            var top = isHighest ? high : high + 0.5f / courses;
            var inset = isHighest ? 0 : 0.05f;
            var course = Loft(0.3f, (WidthAt(low) + 0.1f, DepthAt(low) + 0.1f, height * low),
                (WidthAt(top) - inset, DepthAt(top) - inset, height * top));
            if (!isHighest)
                course.Open(0, 1, 0);
            stern.Add(course.Open(0, -1, 0).Paint(row is 3 or 6 ? trim : wood.Shade(row % 2 == 0 ? 1 : 0.82f)));
        }

        stern.Warp(point => point with { Z = point.Z + 0.16f * height * MathF.Pow(MathF.Max(0, point.Y / height), 2) });

        // Two rows of windows above golden ledges.
        foreach (var t in (ReadOnlySpan<float>)[0.47f, 0.8f])
        {
            var count = (int)(WidthAt(t) / 0.78f);
            var step = WidthAt(t) * 0.88f / count;
            stern.Add(Parts.Window(step * 0.58f, height * 0.125f)
                .At(-step * (count - 1) / 2, height * (t - 0.07f), FrontAt(t) + 0.03f).Repeat(count, step, 0, 0));
            stern.Add(Box(WidthAt(t) * 1.06f, 0.16f, 0.42f, 0.04f).At(0, height * (t - 0.12f), FrontAt(t) + 0.05f)
                .Paint(Palette.Gold));
        }

        // The board above them, with a golden boss and a lantern at each end.
        var half = WidthAt(1) / 2;
        stern.Add(Extrude([new(-half * 1.08f, -0.1f), new(half * 1.08f, -0.1f), new(half * 1.16f, 0.42f),
            new(half * 0.5f, 0.62f), new(0, 0.95f), new(-half * 0.5f, 0.62f), new(-half * 1.16f, 0.42f)], 0.22f, 0.05f)
            .At(0, height, FrontAt(1) - 0.1f).Paint(trim.Shade(0.86f), trim));
        stern.Add(Cylinder(0.26f, 0.12f, 10, 0.02f).Turn(90, 0, 0).At(0, height + 0.4f, FrontAt(1)).Paint(Palette.Gold));
        foreach (var side in (int[])[-1, 1])
        {
            stern.Add(new Shape
            {
                Lathe(6, (0.07f, 0), (0.05f, 0.4f)).Paint(Palette.DarkIron),
                Lathe(6, (0.13f, 0.38f), (0.22f, 0.72f), (0.14f, 0.8f)).Paint(Color.Hex("#FFB84A"), Color.Hex("#FFF0B0")),
                Lathe(6, (0.26f, 0.78f), (0, 1.04f)).Paint(Palette.Gold),
            }.At(side * half * 0.98f, height + 0.3f, FrontAt(1) - 0.1f));
        }

        return stern;

        // The parameter t is 0 at the bottom of the stern, and 1 at its top.
        float WidthAt(float t) => width * (0.52f + 0.5f * MathF.Sin(t * 2.1f));
        float DepthAt(float t) => width * (0.5f + 0.16f * t);
        float FrontAt(float t) => DepthAt(t) / 2 + 0.16f * height * t * t;
    }

    private static readonly Rib[] BargeRibs =
    [
        new(-4.6f, 2.2f, -1.2f, 1.5f), new(-3.2f, 2.55f, -1.3f, 1.4f), new(-1.6f, 2.7f, -1.4f, 1.34f), new(0, 2.75f, -1.4f, 1.3f),
        new(1.6f, 2.7f, -1.4f, 1.34f), new(3.2f, 2.55f, -1.3f, 1.4f), new(4.6f, 2.2f, -1.2f, 1.5f),
    ];

    /// <summary>A barge along X that stands on the bottom of the sea. Both of its ends are missing.</summary>
    public static Mesh Barge => Once("Sunken barge", static () =>
    {
        var hull = Planked(BargeRibs, 6, static (rib, row, side) => row == 5
            ? Weed.Shade(1.1f)
            : PlankColor(row, 0.9f + 0.2f * SeededRandom.At(rib, row, side, 4)));
        foreach (var side in (int[])[-1, 1])
            hull.Add(Tube(5, [.. BargeRibs.Select(rib => (PointAt(rib, 1, -0.02f, side), 0.14f))]).Paint(Worn));
        return hull;
    }, Finish.Loose);
}
