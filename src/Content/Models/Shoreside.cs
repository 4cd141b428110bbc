using Content.Models.Wilds;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Objects in quiet places, such as beaches and viewpoints.</summary>
public static class Shoreside
{
    private static readonly Color Tar = Color.Hex("#4A3F4F");
    private static readonly Color Bone = Color.Hex("#F7EBD0");
    private static readonly Color WetSand = Color.Hex("#F6DC9A");

    /// <summary>
    /// A boat that lies keel up on two trestles, half tarred, with its bow towards +Z and a pot of tar next to it.
    /// </summary>
    public static Mesh BoatInTar => field ??= new Shape
    {
        // The boat on its trestles.
        Hull().Up(0.56f),
        Box(1.7f, 0.12f, 0.16f, 0).At(0, 0.46f, -0.95f).Repeat(2, 0, 0, 1.9f).Paint(Palette.PaleWood),
        Box(0.12f, 0.5f, 0.16f, 0).At(0.66f, 0, -0.95f).BothSides().Paint(Palette.Wood),
        Box(0.12f, 0.5f, 0.16f, 0).At(0.66f, 0, 0.95f).BothSides().Paint(Palette.Wood),
        // The pot of tar on its fire, between stones.
        new Shape
        {
            Lathe(7, (0.2f, 0.2f), (0.3f, 0.34f), (0.27f, 0.56f), (0.32f, 0.6f)).Paint(Palette.DarkIron),
            Lathe(7, (0.28f, 0.54f), (0, 0.56f)).Open(0, -1, 0).Paint(Tar.Shade(0.7f)),
            Lathe(5, (0.2f, 0.02f), (0.12f, 0.14f), (0, 0.3f)).Paint(Color.Hex("#FF8A2C"), Palette.Gold),
            Icosphere(0.12f).At(0.3f, 0.05f, 0).Around(5).Paint(Palette.Rock, Palette.Stone),
        }.At(1.45f, 0, 1.1f),
    }.ToMesh("Boat in tar");

    /// <summary>The jaws of a whale, which form a gate to the sea along Z.</summary>
    public static Mesh WhaleBones => field ??= new Shape
    {
        // The jaws, with stones and grass around them.
        Tube(6, (new(1.45f, -0.1f, 0), 0.2f), (new(1.6f, 0.9f, 0), 0.17f), (new(1.38f, 2, 0), 0.14f),
            (new(0.72f, 2.8f, 0), 0.11f), (new(0.04f, 3.15f, 0), 0.08f)).Smooth(70).BothSides()
                .Paint(Bone.Shade(0.86f), Bone),
        Icosphere(0.26f).Scale(1.2f, 0.8f, 1).At(1.5f, 0.05f, 0.14f).BothSides().Paint(Palette.Rock, Palette.Stone),
        Undergrowth.Blades(0.4f, 6).At(1.8f, 0, -0.2f).BothSides().Paint(Color.Hex("#8DB35A"), Color.Hex("#E4E08A")),
    }.ToMesh("Whale bones");

    /// <summary>The bell in the middle of the gate. The end of its rope is at the top.</summary>
    public static Mesh Bell => field ??= new Shape
    {
        // The rope and the bell.
        Tube(3, (new(0, 0.69f, 0), 0.025f), (new(0, 0.26f, 0), 0.025f)).Paint(Palette.DarkWood),
        Lathe(7, (0.18f, 0), (0.13f, 0.1f), (0.11f, 0.22f), (0, 0.28f)).Paint(Palette.Gold),
    }.ToMesh("Whale bell");

    /// <summary>Clear water between stones, with starfish and crabs.</summary>
    public static Mesh TidePool => field ??= new Shape
    {
        // The water, which is darker in the middle.
        Lathe(11, (1.05f, 0.07f), (0.6f, 0.07f), (0, 0.07f)).Open(0, -1, 0).Scale(1.2f, 1, 0.9f)
            .Paint((point, _) => Color.Lerp(Color.Hex("#4FB9DA"), Color.Hex("#B8F2EA"),
                Math.Clamp(new Vector2(point.X / 1.2f, point.Z / 0.9f).Length(), 0, 1))),
        Stones(),
        Starfish(Color.Hex("#FF7A4F")).At(0.35f, 0.09f, -0.25f),
        Starfish(Color.Hex("#FFB02E")).Scale(0.7f).Turn(25).At(-0.45f, 0.09f, 0.2f),
        Beasts.CrabShape().Turn(150).At(1.5f, 0, -0.75f),
        Beasts.CrabShape().Scale(0.75f).Turn(205).At(-1.1f, 0, -1.05f),
    }.ToMesh("Tide pool", Finish.Loose with { Darkening = 0.2f });

    /// <summary>A sandcastle with a moat, a spade and a bucket.</summary>
    public static Mesh Sandcastle => field ??= new Shape
    {
        // The moat and the castle.
        Lathe(12, (1.15f, 0), (1, 0.1f), (0.82f, 0.02f)).Open(0, -1, 0).Paint(WetSand.Shade(0.93f), WetSand),
        Box(1, 0.3f, 1, 0.03f).Paint(WetSand.Shade(0.88f), WetSand),
        Turret(0.2f, 0.52f).At(0.48f, 0, 0.48f).BothSides(), Turret(0.2f, 0.52f).At(0.48f, 0, -0.48f).BothSides(),
        Turret(0.27f, 0.85f),
        Parts.Flag(Palette.Blue, 0.45f).Scale(0.7f).Up(1.02f),
        // The stick of the spade, and the bucket.
        Tube(4, (new(1.45f, 0, 0.2f), 0.035f), (new(1.52f, 0.72f, 0.12f), 0.035f)).Paint(Palette.PaleWood),
        Lathe(7, (0.15f, 0), (0.21f, 0.3f), (0.17f, 0.3f)).At(-1.4f, 0, -0.35f).Paint(Color.Hex("#E8503F")),
    }.ToMesh("Sandcastle", Finish.Loose with { Darkening = 0.25f });

    /// <summary>An easel with a painting of the castle, which is behind it. The picture faces -Z.</summary>
    public static Mesh Easel => field ??= new Shape
    {
        // Three legs and a ledge with the painting.
        Tube(4, (new(0.5f, 0, -0.25f), 0.045f), (new(0.08f, 1.95f, 0.12f), 0.04f)).BothSides().Paint(Palette.Wood),
        Tube(4, (new(0, 0, 0.75f), 0.045f), (new(0, 1.85f, 0.14f), 0.04f)).Paint(Palette.Wood),
        Box(1.25f, 0.07f, 0.16f, 0).At(0, 0.72f, -0.14f).Paint(Palette.PaleWood),
        Painting().Turn(11, 0, 0).At(0, 0.78f, -0.12f),
        // A box of paints.
        Box(0.5f, 0.4f, 0.36f, 0.03f).At(0.95f, 0, -0.35f).Paint(Palette.PaleWood),
        Icosphere(0.08f).At(0.82f, 0.44f, -0.35f).Paint(Color.Hex("#E8503F")),
        Icosphere(0.08f).At(0.97f, 0.44f, -0.28f).Paint(Palette.Gold),
        Icosphere(0.08f).At(1.1f, 0.44f, -0.4f).Paint(Palette.Blue),
    }.ToMesh("Easel");

    public static Mesh Brush => field ??= new Shape
    {
        Cylinder(0.025f, 0.5f, 4, 0).Paint(Palette.PaleWood),
        Lathe(5, (0.04f, 0.48f), (0.055f, 0.56f), (0, 0.68f)).Paint(Palette.Blue),
    }.ToMesh("Brush", Finish.Loose);

    /// <summary>A planked hull that lies keel up.</summary>
    private static Shape Hull()
    {
        const int planks = 7;
        (float Z, float Width, float Height)[] ribs =
            [(-1.75f, 0.5f, 0.46f), (-1.1f, 0.78f, 0.66f), (-0.1f, 0.88f, 0.74f), (0.9f, 0.72f, 0.66f),
                (1.6f, 0.36f, 0.46f), (2, 0.03f, 0.2f)];
        var hull = new Shape
        {
            // The keel.
            Tube(4, (new(0, 0.44f, -1.8f), 0.05f), (new(0, 0.76f, -0.1f), 0.05f), (new(0, 0.2f, 2.05f), 0.05f))
                .Paint(Palette.DarkWood),
        };

        var stern = new Shape();
        stern.AddPoint(new(0, 0, ribs[0].Z));
        for (var plank = 0; plank < planks; plank++)
        {
            var nextEdge = stern.AddPoint(PointAt(0, plank + 1));
            var edge = stern.AddPoint(PointAt(0, plank));
            stern.AddTriangle(0, nextEdge, edge);
            for (var rib = 0; rib + 1 < ribs.Length; rib++)
            {
                var board = new Shape();
                board.AddPoint(PointAt(rib, plank));
                board.AddPoint(PointAt(rib, plank + 1));
                board.AddPoint(PointAt(rib + 1, plank + 1));
                board.AddPoint(PointAt(rib + 1, plank));
                board.AddQuad(0, 1, 2, 3, crease: 0);
                hull.Add(board.Paint(GetColor(rib, plank).Shade(plank % 2 == 0 ? 1 : 0.86f)));
            }
        }

        return hull.Add(stern.Paint(Palette.Blue.Shade(0.85f)));

        static Color GetColor(int rib, int plank)
        {
            if (rib > 2)
                return Tar;

            return plank is 0 or planks - 1 ? Palette.Blue : Color.Hex("#D08A4A");
        }

        Vector3 PointAt(int rib, int edge)
        {
            var (sin, cos) = MathF.SinCos(edge * MathF.PI / planks);
            return new(cos * ribs[rib].Width, sin * ribs[rib].Height, ribs[rib].Z);
        }
    }

    private static Shape Stones()
    {
        const int count = 11;
        var stones = new Shape();
        for (var stone = 0; stone < count; stone++)
        {
            var (sin, cos) = MathF.SinCos(stone * MathF.Tau / count);
            var size = 0.24f + 0.12f * SeededRandom.At(stone, 3, 1, 4);
            stones.Add(Lathe(5, (size * 1.25f, 0), (size, size * 0.6f), (0, size * 0.85f)).Open(0, -1, 0)
                .Jitter(0.04f, stone).Flat().Turn(stone * 61).At(sin * 1.32f, 0, cos * 1.02f)
                .Paint(Color.Hex("#A99C8C"), Color.Hex("#E6DAC2")));
        }

        return stones;
    }

    private static Shape Starfish(Color color) => Extrude([.. Enumerable.Range(0, 10).Select(static corner =>
    {
        var (sin, cos) = MathF.SinCos(corner * MathF.Tau / 10);
        return new Vector2(sin, cos) * (corner % 2 == 0 ? 0.26f : 0.1f);
    })], 0.05f).Turn(90, 0, 0).Paint(color);

    private static Shape Turret(float radius, float height) => new Shape
    {
        Lathe(7, (radius * 1.15f, 0), (radius, height), (0, height)).Open(0, -1, 0).Paint(WetSand.Shade(0.85f), WetSand),
        Lathe(7, (radius * 0.85f, height), (0, height + radius * 0.9f)).Open(0, -1, 0).Paint(WetSand.Shade(1.04f)),
    };

    private static Shape Painting()
    {
        var blue = Color.Hex("#3D74C8");
        return
        [
            Box(1.15f, 0.86f, 0.06f, 0).Paint(Palette.Cloth),
            // Sky and meadow.
            PaintedArea(1.05f, 0.76f, 0.05f, Color.Hex("#9BD8F5")),
            PaintedArea(1.05f, 0.24f, 0.05f, Color.Hex("#7CC158")).At(0, 0, -0.01f),
            // The castle: its keep, two towers and their roofs.
            PaintedArea(0.34f, 0.34f, 0.2f, Color.Hex("#E8DCC4")).At(0, 0, -0.02f),
            PaintedArea(0.12f, 0.26f, 0.2f, Color.Hex("#DCCDB2")).At(0.23f, 0, -0.025f).BothSides(),
            PaintedGable(0.42f, 0.22f, 0.54f, blue).At(0, 0, -0.03f),
            PaintedGable(0.18f, 0.18f, 0.46f, blue).At(0.23f, 0, -0.03f).BothSides(),
        ];
    }

    private static Shape PaintedArea(float width, float height, float bottom, Color color) =>
        Box(width, height, 0.01f, 0).At(0, bottom, -0.035f).Paint(color);

    private static Shape PaintedGable(float width, float height, float bottom, Color color) =>
        Extrude([new(-width / 2, 0), new(width / 2, 0), new(0, height)], 0.01f).At(0, bottom, -0.035f).Paint(color);
}
