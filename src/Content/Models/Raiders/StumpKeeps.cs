/*
 * Models a castle in a hollow tree stump. StumpKeep joins the results of the private methods into
 * a new shape on each call, and they share no state except the colours. All parts use the same
 * coordinates, with the trunk around the vertical axis and the gate towards positive Z. They fit
 * together only through the numbers written in them, so a change to the profile of the trunk has
 * to be repeated in the rings, roots, splinters, lodgings and mushrooms.
 */
using static Content.Models.Wilds.Greenery;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Thornwood: the stump of a giant tree.</summary>
public static class StumpKeeps
{
    public static readonly Color Rust = Color.Hex("#D9552B");
    public static readonly Color Amber = Color.Hex("#FFB23C");
    public static readonly Color Moss = Color.Hex("#8FA548");
    public static readonly Color Thorn = Color.Hex("#5A3550");

    private static readonly Color Bark = Color.Hex("#7D5748");
    private static readonly Color Cut = Color.Hex("#EDBE80");

    /// <summary>The stump of a tree as wide as a house. Raiders have hollowed it out and built on it.</summary>
    public static Shape StumpKeep() =>
    [
        Trunk(), Rings(), Roots(), Splinters(), Lodgings(), Gate(), Mushrooms(), Bramble(-1), Bramble(1),
    ];

    /// <summary>
    /// The profile climbs the outside to the rim, then turns inwards and down to 2.9, which gives
    /// the rim a thickness. The top stays open, and Rings covers it at a height of 2.98.
    /// </summary>
    private static Shape Trunk()
    {
        return Lathe(28, (5.2f, -0.5f), (4.4f, 0.25f), (3.85f, 1), (3.6f, 1.9f), (3.62f, 2.7f), (3.8f, 3.15f),
            (3.5f, 3.2f), (3.45f, 2.9f)).Open(0, 1, 0)
            .Warp(point =>
            {
                var angle = MathF.Atan2(point.X, point.Z);
                var ridge = Ridge(angle);
                // Only the last three points of the profile are above 2.8, so the rim and its
                // inner edge rise and fall together by up to 0.16, while the bark below keeps its
                // height.
                var rise = point.Y > 2.8f ? 0.16f * MathF.Sin(angle * 7) : 0;
                return new Vector3(point.X * ridge, point.Y + rise, point.Z * ridge);
            })
            .Smooth(28).Paint((point, _) =>
            {
                // Below 0.9 the dark end of the blend is green instead of brown.
                var low = point.Y < 0.9f ? Color.Hex("#5C6238") : Bark.Shade(0.7f);
                // Height and ridges both add light. At a height of 1.9 the value is 0.63 on
                // average bark, 0.21 in the deepest furrow (0.915) and over 1 on the highest ridge
                // (1.085), hence the clamp. The warp doesn't change the angle of a point, so the
                // light matches the ridges exactly.
                var light = point.Y / 3 + 5 * (Ridge(MathF.Atan2(point.X, point.Z)) - 1);
                return Color.Lerp(low, Bark.Shade(1.15f), Math.Clamp(light, 0, 1));
            });

        // The factors of the angle have to be whole numbers, so that the bark closes without a
        // step at the back.
        static float Ridge(float angle) => 1 + 0.05f * MathF.Sin(angle * 9) + 0.035f * MathF.Sin(angle * 5 + 1);
    }

    /// <summary>The cut surface with its growth rings.</summary>
    private static Shape Rings()
    {
        var top = new Shape();
        // From the outside in, each ring starts where the one before it ended. The first has a
        // radius of 3.75, just beyond the largest radius of the trunk's inner edge, 3.45 * 1.085 =
        // 3.74.
        for (var ring = 0; ring < 6; ring++)
        {
            // Made of single faces, since a flat ring can't be made in another way.
            var outer = 3.75f - ring * 0.62f;
            // The last ring runs from 0.65 to 0.03. With more or wider rings, the limit would keep
            // the inner edge from reaching zero or turning negative.
            var inner = MathF.Max(0.02f, outer - 0.62f);
            var circle = new Shape();
            // Points are added in pairs, so the outer one of a corner has the index corner * 2 and
            // the inner one follows it.
            for (var corner = 0; corner < 24; corner++)
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.Tau / 24);
                circle.AddPoint(new(sin * outer, 2.98f, cos * outer));
                circle.AddPoint(new(sin * inner, 2.98f, cos * inner));
            }

            // The remainder joins the last corner to the first: corner 23 uses the points 46, 0, 1
            // and 47. This order runs counter-clockwise seen from above, and reversing it would
            // turn the face over.
            for (var corner = 0; corner < 24; corner++)
                circle.AddQuad(corner * 2, (corner * 2 + 2) % 48, (corner * 2 + 3) % 48, corner * 2 + 1, crease: 80);
            // Each ring is painted before it is added, since painting the whole surface would give
            // all rings one colour.
            top.Add(circle.Paint(ring % 2 == 0 ? Cut : Cut.Shade(0.83f)));
        }

        return top;
    }

    private static Shape Roots()
    {
        var roots = new Shape();
        // The angles run from 24 to 336 degrees in steps of 39, which leaves 48 degrees free
        // around the gate.
        for (var root = 0; root < 9; root++)
        {
            // None at the front, where the gate is.
            var angle = 24 + root * 39f;
            var length = 2.4f + 0.9f * SeededRandom.At(root, 1, 0, 5);
            // Each root starts inside the bark and ends below the ground, so neither end is
            // visible. The length moves only the three outer points, and the thick part at the
            // trunk stays the same.
            roots.Add(Tube(7, (new(0, 1.5f, 3.3f), 0.5f), (new(0, 0.75f, 4.1f), 0.62f),
                (new(0.3f, 0.25f, 4.6f + length * 0.35f), 0.48f), (new(0.7f, 0, 4.6f + length * 0.7f), 0.3f),
                (new(0.9f, -0.3f, 4.6f + length), 0.12f))
                .Paint(Bark.Shade(0.7f), Bark.Shade(1.12f)).Turn(angle));
        }

        return roots;
    }

    /// <summary>The place where the tree broke off, at the back.</summary>
    private static Shape Splinters()
    {
        var splinters = new Shape();
        // Placed at negative Z and then turned by -68 to 68 degrees, the splinters form an arc
        // along the back. They start at 2.9, a little below the cut surface, which hides their
        // bases.
        for (var number = 0; number < 9; number++)
        {
            var height = 1 + 1.3f * SeededRandom.At(number, 2, 0, 6);
            splinters.Add(Lathe(4, (0.55f, 0), (0.4f, height * 0.5f), (0, height)).Scale(1.1f, 1, 0.6f).Flat()
                .At(0, 2.9f, -3.45f).Turn((number - 4) * 17).Paint(Bark, Cut));
        }

        return splinters;
    }

    /// <summary>The hall and two turrets.</summary>
    private static Shape Lodgings() =>
    [
        // The hall.
        Box(3.2f, 1.05f, 2.3f, 0.05f).At(0, 3, -0.9f).Paint(Bark, Cut.Shade(0.95f)),
        Roofs.HipRoof(3.2f, 1.3f, 2.3f, 0.42f, 3).At(0, 4.05f, -0.9f).Shingled(Palette.Crimson),
        Parts.Window(0.5f, 0.5f).At(-0.95f, 3.25f, 0.26f).Repeat(3, 0.95f, 0, 0),
        Lathe(4, (0.05f, 0), (0.16f, 0.18f), (0, 0.7f)).At(-0.45f, 5.25f, -0.9f).Repeat(2, 0.9f, 0, 0)
            .Paint(Palette.Gold),
        // The turrets.
        new Shape
        {
            Lathe(9, (0.85f, 2.7f), (0.72f, 3.1f), (0.74f, 3.9f), (0.95f, 4.05f))
                .Paint(Bark.Shade(0.8f), Cut.Shade(0.9f)),
            Coverings.ConeRoof(1.08f, 1.4f, Palette.Crimson).Up(4),
            Parts.Slit(0.5f, Bark.Shade(0.7f), Palette.Glass).At(0, 3.3f, 0.74f),
        }.At(2.55f, 0, 1.35f).BothSides(),
        // A row of stakes at the front.
        Lathe(5, (0.2f, 2.9f), (0.19f, 3.5f), (0, 3.85f)).At(-1.35f, 0, 3.2f).Repeat(7, 0.45f, 0, 0)
            .Paint((point, _) => point.Y > 3.45f ? Cut : Bark),
    ];

    /// <summary>The gate between the roots.</summary>
    private static Shape Gate() =>
    [
        Extrude(Parts.Arch(1.35f, 2.45f), 1.1f).At(0, -0.1f, 3.75f).Paint(Bark.Shade(0.75f), Bark.Shade(1.3f)),
        KeepParts.Portcullis(Color.Hex("#FFA24A"), 1.1f).At(0, -0.1f, 4.32f),
        KeepParts.Skull(1.25f).At(0, 2.2f, 4.35f),
        Parts.Banner(Palette.Crimson, 0.9f, 1.5f).At(0, 2.75f, 3.72f).Turn(33).BothSides(),
        Box(2.8f, 0.2f, 0.9f, 0.04f).At(0, -0.1f, 4.75f).Paint(Cut.Shade(0.8f), Cut),
    ];

    /// <summary>Mushrooms on the bark, arranged like steps.</summary>
    private static Shape Mushrooms()
    {
        var mushrooms = new Shape();
        // The first three climb one side and the next three the other, getting smaller as they
        // rise. All are at least 52 degrees from the front, clear of the gate and its banners.
        ReadOnlySpan<(float Angle, float Y, float Size)> placements =
        [
            (62, 1.1f, 0.75f), (70, 1.75f, 0.6f), (58, 2.3f, 0.45f), (-60, 1.3f, 0.7f), (-70, 1.95f, 0.55f),
            (-52, 2.45f, 0.4f), (95, 1.5f, 0.7f), (-98, 1.6f, 0.7f),
        ];
        foreach (var (angle, y, size) in placements)
        {
            // Painted before scaling, so the pale underside and the blend don't depend on the
            // size.
            mushrooms.Add(Lathe(10, (0.35f, -0.16f), (1, 0), (0.92f, 0.14f), (0.4f, 0.26f), (0, 0.28f)).Smooth(60)
                .Paint((point, _) => point.Y < 0.02f
                    ? Color.Hex("#FFF0D4")
                    : Color.Lerp(Color.Hex("#F08A3C"), Color.Hex("#FFC46A"), point.Y * 4))
                .Scale(size).At(0, y, 3.75f).Turn(angle));
        }

        return mushrooms;
    }

    /// <summary>Thorny branches around the trunk, with leaves at their ends.</summary>
    /// <param name="side">-1 or 1.</param>
    private static Shape Bramble(int side)
    {
        var bramble = new Shape();
        // The path of the branch for t from 0 to 1. It climbs from -0.1 to 3.2 while it turns from
        // 28 to 123 degrees, and moves in from 4.15 to 3.6 during the first half only. Halfway it
        // is at a height of 1.55 and an angle of 75.5 degrees. The side only changes the direction
        // of the turn.
        Vector3 PointAt(float t) => Vector3.Transform(new Vector3(0, -0.1f + 3.3f * t,
            4.15f - 0.55f * MathF.Min(1, 2 * t)), Rotations.Euler(0, side * (28 + 95 * t), 0));
        // The branch tapers from 0.24 to 0.108 over its 13 points.
        bramble.Add(Tube(6, [.. Enumerable.Range(0, 13).Select(i => (PointAt(i / 12f), 0.24f - 0.011f * i))])
            .Paint(Thorn.Shade(0.9f), Thorn.Shade(1.5f)));
        // Thorns sit at the inner points of the branch and leave out both ends. They start on its
        // centre line, so their open bases are hidden inside it.
        for (var thorn = 1; thorn < 12; thorn++)
        {
            bramble.Add(Lathe(4, (0.09f, 0), (0, 0.46f)).Open(0, -1, 0).Turn(60, thorn * 95, 0).At(PointAt(thorn / 12f))
                .Paint(Thorn.Shade(1.5f), Color.Hex("#F6DFBB")));
        }

        // The first two tufts follow the branch if its path changes. The other three have fixed
        // places, two behind the rim and one near the ground at the front, and side mirrors them.
        AddTuft(bramble, PointAt(1) + new Vector3(0, 0.15f, 0), 0.6f, Amber, 3);
        AddTuft(bramble, PointAt(0.86f) + new Vector3(0, 0.1f, 0.1f), 0.42f, Rust, 4);
        AddTuft(bramble, new Vector3(side * 3.3f, 3.3f, -1.2f), 0.7f, Rust, 5);
        AddTuft(bramble, new Vector3(side * 2.6f, 3.4f, -2.3f), 0.8f, Amber, 6);
        AddTuft(bramble, new Vector3(side * 3.9f, 0.4f, 3.5f), 0.55f, Moss, 7);
        return bramble;
    }
}
