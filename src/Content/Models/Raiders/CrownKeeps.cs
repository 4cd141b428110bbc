using Content.Models.Wilds;
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Crown Isle: white buildings with crowns.</summary>
public static class CrownKeeps
{
    public static readonly Color High = Color.Hex("#FFF4EA");
    public static readonly Color Marble = Color.Hex("#FFF3EE");
    public static readonly Color Leaf = Color.Hex("#FFC93C");
    public static readonly Color Rust = Color.Hex("#E8803A");
    public static readonly Color Gold = Palette.Gold.Shade(1.04f);

    /// <summary>A golden ring with points, balls and jewels. It fits on towers and on whole buildings.</summary>
    public static Shape Diadem(float radius, int points, float size)
    {
        var crown = new Shape
        {
            Lathe(Math.Max(12, points * 2), (radius, 0), (radius * 1.035f, 0.1f * size),
                (radius * 1.05f, 0.62f * size), (radius * 1.09f, 0.72f * size), (radius * 0.98f, 0.74f * size),
                (radius * 0.96f, 0.2f * size)).Paint(Gold.Shade(0.76f), Gold),
        };
        var halfWidth = radius * MathF.PI / points * 0.92f;
        for (var point = 0; point < points; point++)
        {
            var isTall = point % 2 == 0;
            var height = size * (isTall ? 1.25f : 0.8f);
            crown.Add(new Shape
            {
                Extrude([new(-halfWidth, 0), new(halfWidth, 0), new(halfWidth * 0.42f, height * 0.5f),
                    new(halfWidth * 0.22f, height), new(-halfWidth * 0.22f, height),
                    new(-halfWidth * 0.42f, height * 0.5f)], 0.16f * size, 0.03f)
                    .Paint(Gold.Shade(0.84f), Gold.Shade(1.08f)),
                Ball(0.2f * size, 8, 5).Up(height + 0.12f * size).Paint(Gold.Shade(0.9f), Color.Hex("#FFF0B0")),
            }.Turn(10, 0, 0).At(0, 0.66f * size, radius * 1.03f).Turn(point * 360f / points));

            // A jewel beside the point.
            var (low, high) = isTall ? ("#C22B4A", "#FF7A8C") : ("#3FA7E0", "#B6E8FF");
            crown.Add(Icosphere(0.2f * size).Scale(1, 1.15f, 0.6f).At(0, 0.38f * size, radius * 1.06f)
                .Turn((point + 0.5f) * 360f / points)
                .Paint(Color.Hex(low), Color.Hex(high)));
        }

        return crown;
    }

    public static Shape WhiteTower(float radius, float height, bool hasRoof) =>
    [
        // The wall, with stones that stick out and a crimson band.
        Lathe(12, (radius * 1.22f, -0.4f), (radius, 0.6f), (radius * 0.93f, height - 0.45f), (radius * 1.12f, height))
            .Paint(Marble.Shade(0.78f), Marble),
        Parts.Slab(0.5f, 0.24f, 0.2f).At(0, height * 0.22f, radius - 0.15f).Turn(18).Around(7).Paint(High),
        Lathe(12, (radius * 0.985f, height * 0.6f), (radius * 0.975f, height * 0.6f + 0.26f)).Open(0, 1, 0)
            .Open(0, -1, 0).Paint(Palette.Crimson),
        // The crown, the roof and a window.
        Diadem(radius * 1.08f, 8, 0.55f).Up(height - 0.04f),
        hasRoof ? Coverings.ConeRoof(radius * 1.02f, radius * 1.15f, Palette.Crimson, 2).Up(height + 0.1f) : [],
        Parts.Slit(0.7f, High, Palette.Glass).At(0, height * 0.34f, radius * 0.98f),
    ];

    /// <summary>The gate of the garden. Its skull wears a crown as well.</summary>
    public static Mesh[] Gate => Gates.InParts("Crown gate", 3, static _ =>
    [
        WhiteTower(1.3f, 3.1f, hasRoof: true), Parts.Banner(Palette.Crimson, 1.1f, 1.8f).At(0, 2.5f, 1.28f),
    ], static () =>
    [
        Extrude(ArchedWall(), 1.1f).Paint(Marble.Shade(0.8f), High),
        Box(4.3f, 0.3f, 1.3f, 0.05f).Up(3.2f).Paint(Gold.Shade(0.8f), Gold),
        // The raised portcullis.
        Box(0.1f, 1.1f, 0.1f, 0).At(-1.3f, 1.75f, 0).Repeat(6, 0.52f, 0, 0).Paint(Gold),
        Lathe(4, (0.11f, 0), (0, -0.3f)).At(-1.3f, 1.78f, 0).Repeat(6, 0.52f, 0, 0).Paint(Gold),
        KeepParts.Skull(1.25f).At(0, 2.62f, 0.75f),
        Diadem(0.46f, 6, 0.42f).At(0, 3.66f, 0.68f),
    ]);

    /// <summary>The outline of a wall with a round arch in it.</summary>
    private static Vector2[] ArchedWall()
    {
        var arch = Enumerable.Range(0, 9).Select(static step =>
        {
            var (sin, cos) = MathF.SinCos((step - 4) * MathF.PI / 8);
            return new Vector2(sin * 1.65f, 1.55f + cos * 1.1f);
        });
        return [new(-2, 0), new(-1.65f, 0), .. arch, new(1.65f, 0), new(2, 0), new(2, 3.3f), new(-2, 3.3f)];
    }

    public static Mesh Wall(int kind) => Once($"White wall {kind}", () =>
    [
        // The wall with its merlons.
        Loft(0.1f, (2.3f, 1, -0.3f), (2.24f, 0.8f, 0.3f), (2.24f, 0.7f, 1.45f), (2.3f, 0.95f, 1.58f),
            (2.3f, 0.95f, 1.75f)).Paint(Marble.Shade(0.76f), High),
        Parts.Stones(1.9f, 1, High, 5, kind + 2).At(0, 0.35f, 0.38f),
        Box(0.5f, 0.42f, 0.95f, 0.04f).At(-0.76f, 1.74f, 0).Repeat(3, 0.76f, 0, 0).Paint(High),
        // A crimson band.
        Box(2.24f, 0.16f, 0.1f, 0).At(0, 1.12f, 0.42f).Paint(Palette.Crimson),
        kind % 2 == 0 ? Parts.Shield(Palette.Crimson, 0.85f).At(0, 0.72f, 0.45f) : [],
    ]);

    /// <summary>
    /// Supports the terrace, and has a balustrade along its edge. It is 2.2 units long, and its outer side faces Z.
    /// </summary>
    public static Mesh Bastion(int kind) => Once($"Bastion {kind}", () =>
    [
        // The wall.
        Loft(0, (2.42f, 0.9f, -0.5f), (2.3f, 0.7f, 0.3f), (2.24f, 0.56f, 2.72f)).Paint(Marble.Shade(0.72f), Marble),
        Parts.Stones(1.9f, 1.9f, High, 8, kind + 5).At(0, 0.45f, 0.33f),
        Box(2.34f, 0.2f, 0.9f, 0.04f).Up(2.7f).Paint(High),
        // The balustrade, with a pillar at its end.
        Lathe(5, (0.13f, 2.88f), (0.08f, 3), (0.14f, 3.2f), (0.08f, 3.42f)).At(-0.62f, 0, 0).Repeat(4, 0.42f, 0, 0)
            .Paint(Marble.Shade(0.86f), High),
        Box(2.3f, 0.16f, 0.42f, 0.04f).Up(3.4f).Paint(High),
        Box(0.46f, 0.86f, 0.5f, 0.04f).At(-1.12f, 2.86f, 0).Paint(Marble, High),
        // On the pillar: a golden ball, or a bowl with a bush.
        kind == 0
            ? Ball(0.27f, 9, 6).At(-1.12f, 3.96f, 0).Paint(Gold.Shade(0.8f), Gold)
            : new Shape
            {
                Lathe(8, (0.13f, 3.7f), (0.3f, 3.95f), (0.34f, 4.12f)).Paint(Marble.Shade(0.9f), High),
                Greenery.Crown(0.36f, Rust, Leaf, 4, 0.8f, 18).Up(4.3f),
            }.At(-1.12f, 0, 0),
    ]);

    /// <summary>A round building of white stone, with a crown as wide as itself.</summary>
    public static Shape CrownKeep()
    {
        var keep = new Shape
        {
            // The base and the round wall.
            Lathe(24, (5.5f, -0.4f), (5.3f, 0.3f), (4.6f, 0.36f), (4.3f, 0.6f), (4.15f, 1.85f), (4.5f, 2.1f),
                (4.5f, 2.35f)).Paint(Marble.Shade(0.78f), Marble),
        };

        // Columns with lit windows between them, except where the gate is.
        for (var column = 0; column < 14; column++)
        {
            var turn = (column + 0.5f) * 360f / 14;
            keep.Add(Loft(0.05f, (0.6f, 0.5f, 0.3f), (0.42f, 0.36f, 0.55f), (0.4f, 0.34f, 1.75f), (0.62f, 0.56f, 1.98f))
                .At(0, 0, 4.32f).Turn(turn).Paint(Marble.Shade(0.86f), High));
            if (column is not 0 and not 13)
            {
                keep.Add(new Shape
                {
                    Extrude(Parts.Arch(0.5f, 1.1f), 0.16f).Paint(High),
                    Card(Parts.Arch(0.36f, 0.9f)).At(0, 0.06f, 0.1f).Paint(Color.Hex("#FF9A4A"), Color.Hex("#FFE68A")),
                }.At(0, 0.68f, 4.26f).Turn(column * 360f / 14));
            }
        }

        // The dome under the crown: red cloth between golden ribs.
        keep.Add(Lathe(24, (4, 2.6f), (3.75f, 3.2f), (3, 3.75f), (1.8f, 4.15f), (0.5f, 4.32f), (0, 4.34f)).Smooth(60)
            .Paint((point, _) => Color.Lerp(Palette.DarkCrimson, Palette.Crimson.Shade(1.12f),
            Math.Clamp((point.Y - 2.5f) / 1.5f, 0, 1))));
        for (var rib = 0; rib < 8; rib++)
        {
            keep.Add(Tube(5, (new(0, 2.85f, 3.98f), 0.13f), (new(0, 3.32f, 3.72f), 0.14f),
                (new(0, 3.87f, 2.96f), 0.14f), (new(0, 4.27f, 1.76f), 0.13f), (new(0, 4.44f, 0.3f), 0.11f))
                .Turn(rib * 45 + 22.5f).Paint(Gold.Shade(0.85f), Gold.Shade(1.05f)));
        }

        return
        [
            keep,
            Diadem(4.5f, 16, 1).Up(2.3f),
            Ball(0.4f, 10, 7).Up(4.72f).Paint(Gold.Shade(0.85f), Color.Hex("#FFF0B0")),
            // The gate between two towers.
            KeepParts.KeepGate(Marble.Shade(0.94f), Color.Hex("#FFB04A")).Scale(0.95f, 0.8f, 1).At(0, 0, 4.7f),
            WhiteTower(1, 2.2f, hasRoof: true).At(5.2f, 0, 2.5f).BothSides(),
            Parts.Banner(Palette.Crimson, 0.9f, 1.4f).At(2.55f, 1.85f, 4.3f).BothSides(),
        ];
    }
}
