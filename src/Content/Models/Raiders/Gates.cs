using Content.Models.Ships;
using static Content.Models.Baked;
using static Content.Models.Wilds.Greenery;
using static Content.Models.Wilds.Rocks;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Gates in a wall, each in the style of its island.</summary>
public static class Gates
{
    private static readonly Color Wood = Color.Hex("#7A4B3F");
    private static readonly Color Reeds = Color.Hex("#E6D29A");
    private static readonly Color Quay = Color.Hex("#9A9AB2");
    private static readonly Color Brick = Color.Hex("#4C3B52");
    private static readonly Color Thorn = StumpKeeps.Thorn;
    private static readonly Color Sail = Color.Hex("#F6DFB4");

    /// <summary>The Twins: a pale post and a dark one.</summary>
    public static Mesh[] Brothers => InParts("Twin gate", 2.75f, static side =>
    {
        var wall = side > 0 ? Color.Hex("#F2E6DE") : Color.Hex("#6A5C84");
        return
        [
            // The tower, with stones that stick out and a golden band.
            Lathe(9, (1.4f, -0.3f), (1.1f, 0.5f), (0.98f, 2.6f), (1.24f, 2.9f), (1.24f, 3.2f))
                .Paint(wall.Shade(0.72f), wall),
            Parts.Slab(0.5f, 0.26f, 0.21f).At(0, 0.9f, 0.91f).Turn(20).Around(6).Paint(wall.Shade(1.15f)),
            Lathe(9, (1.05f, 1.7f), (1.03f, 1.92f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
            Coverings.ConeRoof(1.4f, 1.3f, Palette.Crimson, 2).Up(3.15f),
            Parts.Banner(Palette.Crimson, 0.9f, 1.3f).At(0, 2.65f, 1.08f),
        ];
    }, static () =>
    [
        // The bridge between them, with a roof.
        Box(4.4f, 0.34f, 1, 0.05f).Up(2.72f).Paint(Wood, Color.Hex("#D99A5C")),
        Box(3.6f, 0.4f, 0.16f, 0.03f).At(0, 2.98f, 0.5f).Paint(Palette.Crimson.Shade(0.8f), Palette.Crimson),
        Roofs.HipRoof(3.6f, 0.8f, 1.1f, 0.35f, 2).Up(3.05f).Shingled(Palette.Crimson),
        KeepParts.Skull(1.1f).At(0, 2.35f, 0.66f),
    ]);

    /// <summary>Two round reed huts on legs, with a beam between them.</summary>
    public static Mesh[] Reed => InParts("Marsh gate", 2.75f, static _ =>
    [
        // Four legs, and the hut with a crimson band.
        Lathe(6, (0.2f, -0.6f), (0.16f, 1.3f)).At(0.8f, 0, 0.8f).Around(4)
            .Paint((point, _) => point.Y < 0.1f ? Salt : Wood),
        Lathe(9, (1.2f, 1.2f), (1.28f, 1.35f), (1.1f, 2.3f)).Paint(Reeds.Shade(0.72f), Reeds),
        Lathe(9, (1.24f, 1.75f), (1.2f, 1.98f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
        // Reed in three thick layers; the lowest is dyed.
        Lathe(10, (1.1f, 2.25f), (1.75f, 2.1f), (1.7f, 2.35f), (1.15f, 2.85f))
            .Paint(Palette.Crimson.Shade(0.8f), Palette.Crimson),
        Lathe(10, (1.1f, 2.75f), (1.32f, 2.68f), (1.26f, 2.9f), (0.7f, 3.4f)).Paint(Reeds.Shade(0.8f), Reeds),
        Lathe(10, (0.6f, 3.3f), (0.82f, 3.24f), (0.76f, 3.45f), (0, 4.1f))
            .Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson.Shade(1.06f)),
        Parts.Banner(Palette.Crimson, 0.85f, 1.2f).At(0, 1.95f, 1.3f),
    ], static () =>
    [
        // The beam with a skull and two lanterns.
        Tube(7, (new(-2.2f, 2.4f, 0), 0.2f), (new(0, 2.75f, 0), 0.2f), (new(2.2f, 2.4f, 0), 0.2f))
            .Paint(Wood, Reeds.Shade(0.85f)),
        KeepParts.Skull(1.2f).At(0, 2.5f, 0.2f),
        Tube(3, (new(1.1f, 2.55f, 0), 0.03f), (new(1.1f, 1.95f, 0), 0.03f)).BothSides().Paint(Wood),
        Lathe(6, (0.1f, 1.6f), (0.2f, 1.75f), (0.12f, 1.98f)).At(1.1f, 0, 0).BothSides()
            .Paint(Color.Hex("#FFB84A"), Color.Hex("#FFF0B0")),
    ]);

    /// <summary>Two towers with a wall walk between them. The doors are a separate model.</summary>
    public static Mesh[] Harbour => InParts("Harbour gate", 3.35f, static _ =>
    [
        Loft(0.25f, (2.5f, 2.5f, -0.9f), (2.15f, 2.15f, 0.7f), (2, 2, 3.1f), (2.4f, 2.4f, 3.4f),
            (2.4f, 2.4f, 3.65f)).Paint(Quay.Shade(0.7f), Quay.Shade(1.12f)),
        Parts.Stones(1.5f, 2, Quay.Shade(1.26f), 8, 4).At(0, 0.6f, 1.07f),
        Parts.Battlements(2.4f, 2.4f, Quay.Shade(1.2f), 0.4f).Up(3.65f),
        Roofs.HipRoof(1.5f, 1, 1.5f, 0.2f, 2).Up(3.7f).Shingled(Palette.Crimson),
        Parts.Banner(Palette.Crimson, 1.05f, 1.7f).At(0, 3.15f, 1.16f),
        Parts.Slit(0.6f, Quay.Shade(0.8f), Palette.Glass).At(0, 0.65f, 1.12f),
    ], static () =>
    [
        Box(4.9f, 0.55f, 1.3f, 0.05f).Up(3.06f).Paint(Quay, Quay.Shade(1.22f)),
        Parts.Battlements(4.7f, 1.3f, Quay.Shade(1.22f), 0.4f).Up(3.62f),
        KeepParts.Skull(1.5f).At(0, 2.45f, 0.72f),
    ]);

    /// <summary>Driftwood Bay: two boats that stand upright, with a spar between them.</summary>
    public static Mesh[] Boats => InParts("Boat gate", 2.8f, static _ =>
    [
        Hulls.Planked([new(-0.4f, 0.9f, 0, 1), new(0.9f, 1.08f, -0.05f, 1.05f), new(2.1f, 1, 0, 1.1f),
                new(3.2f, 0.64f, 0.2f, 1.25f), new(4.1f, 0.05f, 0.75f, 1.6f)], 5,
                static (rib, row, side) =>
                {
                    var color = row switch { 4 => Palette.Crimson, 3 => Sail, _ => Wrecks.Bleached };
                    return color.Shade(0.86f + 0.14f * SeededRandom.At(rib, row, side, 5));
                })
            // Its keel to the back, its bow up.
            .Warp(static point => new Vector3(1.15f * point.Z, point.X, point.Y - 0.35f)),
        // The keel closes the gap between both sides.
        Tube(5, (new(0, -0.4f, -0.35f), 0.2f), (new(0, 2.1f, -0.35f), 0.2f), (new(0, 3.2f, -0.15f), 0.17f),
            (new(0, 4.1f, 0.4f), 0.1f)).Paint(Wood),
        Box(1.7f, 0.12f, 0.7f, 0.02f).At(0, 0.75f, 0.15f).Repeat(2, 0, 1.15f, 0).Paint(Wood, RaiderColors.Cut),
        Parts.Shield(Palette.Crimson, 1.05f).At(0, 1.15f, 0.7f),
        Icosphere(0.2f, fine: true).At(0, 2.45f, 0.3f).Paint(Color.Hex("#FFB84A"), Color.Hex("#FFF0B0")),
        // The sand in which it stands.
        Ball(1, 9, 5).Scale(1.55f, 0.42f, 1.15f).Paint(Color.Hex("#EBD3A0"), Color.Hex("#F4E0B2")),
    ], static () =>
    [
        Tube(6, (new(-2.9f, 3.2f, 0.2f), 0.1f), (new(0, 3.05f, 0.2f), 0.15f), (new(2.9f, 3.2f, 0.2f), 0.1f))
            .Paint(Wood, RaiderColors.Cut),
        Pennant().At(-1.8f, 3.05f, 0.2f).Repeat(2, 3.6f, 0, 0).Paint(Palette.Crimson),
        Pennant().At(-1.2f, 3.02f, 0.2f).Repeat(2, 2.4f, 0, 0).Paint(Sail),
        KeepParts.Skull(1.1f).At(0, 2.75f, 0.3f),
        Boards(),
    ]);

    /// <summary>Ember Cove: two burning furnaces.</summary>
    public static Mesh[] Furnaces => InParts("Furnace gate", 2.8f, static _ =>
    [
        // The furnace, with embers at the top.
        Lathe(10, (1.4f, -0.4f), (1.32f, 0.3f), (1.24f, 1.5f), (0.8f, 2.45f), (0.58f, 2.9f), (0.6f, 3.6f), (0.78f, 3.72f),
            (0.78f, 3.95f), (0.5f, 3.95f), (0.45f, 3.7f)).Paint(Brick.Shade(0.75f), Brick.Shade(1.45f)).Mottle(0.08f),
        Lathe(8, (0.48f, 3.78f), (0, 3.8f)).Paint(Color.Hex("#FF8A2C")),
        // Stones that stick out, a crimson band and a golden one.
        Parts.Slab(0.5f, 0.24f, 0.2f).At(0, 1.35f, 1.16f).Turn(30).Around(6).Paint(Brick.Shade(1.8f)),
        Lathe(10, (1.27f, 1.62f), (1.12f, 1.86f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
        Lathe(8, (0.66f, 3.05f), (0.66f, 3.25f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
        // The fire in its opening.
        Extrude(Parts.Arch(0.66f, 1.16f), 0.34f).At(0, 0.15f, 1.08f).Paint(Brick.Shade(1.7f)),
        Card(Parts.Arch(0.46f, 0.94f)).At(0, 0.2f, 1.43f).Paint(Color.Hex("#FFE27A"), Color.Hex("#FF5A24")),
    ], static () =>
    [
        Box(4.6f, 0.24f, 0.34f, 0.03f).At(0, 2.95f, 0).Paint(Palette.DarkIron, Palette.DarkIron.Shade(1.5f)),
        // Their sign: two hammers.
        Hammer().Turn(0, 0, 42).At(0, 3.3f, 0.26f), Hammer().Turn(0, 0, -42).At(0, 3.3f, 0.34f),
        KeepParts.Skull(1).At(0, 2.6f, 0.5f),
        Boards(),
    ]);

    /// <summary>Stormhold: two round towers of pale stone, with a bell between them.</summary>
    public static Mesh[] Bell => InParts("Bell gate", 2.85f, static _ =>
    [
        // The tower with its merlons, stones that stick out, and a crimson band.
        Lathe(10, (1.55f, -0.5f), (1.3f, 0.45f), (1.18f, 1.85f), (1.45f, 2.2f), (1.45f, 2.42f))
            .Paint(StormCastles.Low.Shade(0.85f), StormCastles.High),
        Parts.Slab(0.5f, 0.24f, 0.2f).At(0, 0.75f, 1.16f).Turn(18).Around(7).Paint(StormCastles.High.Shade(1.1f)),
        Box(0.46f, 0.42f, 0.26f, 0).Open(0, -1, 0).At(0, 2.42f, 1.28f).Around(8).Paint(StormCastles.High.Shade(1.08f)),
        Lathe(10, (1.24f, 1.45f), (1.22f, 1.7f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
        Parts.Banner(Palette.Crimson, 0.95f, 1.3f).At(0, 2.15f, 1.32f),
    ], static () =>
    [
        // The beam, and the bell with its clapper.
        Tube(7, (new(-2.7f, 2.2f, 0), 0.24f), (new(-2.2f, 3.2f, 0), 0.23f), (new(-1.2f, 3.95f, 0), 0.21f),
            (new(0, 4.2f, 0), 0.2f), (new(1.2f, 3.95f, 0), 0.21f), (new(2.2f, 3.2f, 0), 0.23f),
            (new(2.7f, 2.2f, 0), 0.24f)).Paint(Wood, RaiderColors.Cut.Shade(0.85f)),
        Lathe(12, (0.62f, 2.72f), (0.5f, 2.86f), (0.4f, 3.3f), (0.33f, 3.62f), (0.12f, 3.8f), (0.1f, 4.1f)).Smooth()
            .Paint(Palette.Gold.Shade(0.8f), Palette.Gold.Shade(1.1f)),
        Icosphere(0.15f).At(0, 2.66f, 0).Paint(Palette.DarkIron),
        KeepParts.Skull(0.8f).At(0, 4.15f, 0.1f),
        Boards(),
    ]);

    /// <summary>
    /// Splits a gate into three meshes. A single one would be too large to fade out when it hides people.
    /// </summary>
    /// <param name="apart">Distance from the middle of the path to the middle of a tower.</param>
    /// <param name="tower">Creates the right (1) or left (-1) tower.</param>
    /// <param name="between">Creates what is between the towers.</param>
    public static Mesh[] InParts(string name, float apart, Func<int, Shape> tower, Func<Shape> between) =>
    [
        Once($"{name}, right", () => tower(1).At(apart, 0, 0)),
        Once($"{name}, left", () => tower(-1).At(apart, 0, 0).Scale(-1, 1, 1)), Once(name, between),
    ];

    /// <summary>Boards on the ground of a gate. Without them, the shadow of the towers looks like a floor.</summary>
    public static Shape Boards() => Box(3.2f, 0.3f, 0.5f, 0).Open(0, -1, 0).At(0, -0.22f, -1).Repeat(4, 0, 0, 0.6f)
        .Paint(RaiderColors.Timber, RaiderColors.Cut.Shade(0.8f));

    private static Shape Pennant() => Extrude([new(-0.24f, 0), new(0, -0.62f), new(0.24f, 0)], 0.05f);

    private static Shape Hammer() =>
    [
        Box(0.13f, 1.3f, 0.1f, 0.02f).At(0, -0.5f, 0).Paint(Wood, RaiderColors.Cut),
        Box(0.62f, 0.34f, 0.26f, 0.04f).At(0, 0.6f, 0).Paint(Palette.DarkIron.Shade(1.3f), Color.Hex("#B9BCD8")),
    ];

    /// <summary>Two stems as thick as trees that meet above the path.</summary>
    public static Shape Arch()
    {
        var arch = new Shape();
        foreach (var side in (int[])[-1, 1])
        {
            // The thick stem, and a thin one that winds around it.
            arch.Add(Tube(7, [.. Enumerable.Range(0, 9).Select(step => (PointAt(step / 8f, side), 0.42f - 0.03f * step))])
                .Paint(Thorn.Shade(0.75f), Thorn.Shade(1.35f)));
            arch.Add(Tube(5, [.. Enumerable.Range(0, 9).Select(step => (WindingPointAt(step, side), 0.14f))])
                .Paint(Thorn, Thorn.Shade(1.5f)));

            for (var thorn = 1; thorn < 9; thorn++)
            {
                var position = PointAt(thorn / 9f, side);
                arch.Add(Lathe(4, (0.13f, 0), (0, 0.66f)).Open(0, -1, 0).Turn(thorn % 2 == 0 ? 55 : -55, thorn * 65, 0)
                    .At(position).Paint(Thorn.Shade(1.4f), Color.Hex("#F6DFBB")));
                if (thorn % 2 == 0)
                {
                    AddTuft(arch, position + new Vector3(side * 0.2f, 0.12f, 0.2f), 0.42f,
                        thorn % 4 == 0 ? StumpKeeps.Amber : StumpKeeps.Rust, thorn);
                }
            }
        }

        return arch;

        // A point on a stem. The parameter t is 0 at the ground, and 1 at the end above the path.
        static Vector3 PointAt(float t, int side) => new(side * 2.7f * MathF.Cos(t * 1.6f),
            -0.2f + 3.1f * MathF.Sin(t * 1.6f), 0.35f * MathF.Sin(t * MathF.PI) * side);

        static Vector3 WindingPointAt(int step, int side) => PointAt(step / 8f, side)
            + new Vector3(0.3f * MathF.Sin(step * 1.4f), 0.1f, 0.34f * MathF.Cos(step * 1.4f));
    }
}
