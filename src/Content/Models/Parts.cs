using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// Parts of buildings. Everything that is attached to a wall faces Z and starts at the surface of the wall.
/// </summary>
internal static class Parts
{
    /// <summary>Marks the top of a chimney.</summary>
    public const string Smoke = "Smoke";

    /// <summary>Marks the position of a light.</summary>
    public const string Glow = "Glow";

    private static readonly Color Frame = Palette.DarkWood.Shade(0.9f);

    public static Mesh Crates => field ??= new Shape
    {
        Crate(0.7f),
        Crate(0.55f).Turn(25).At(0.05f, 0.7f, 0),
        Barrel(0.8f).At(0.8f, 0, 0.2f),
        Sack(0.7f, Palette.Cloth).At(-0.7f, 0, 0.2f),
    }.ToMesh("Crates");

    public static Shape Window(float width = 0.5f, float height = 0.65f) =>
    [
        Slab(width + 0.2f, height + 0.2f, 0.07f).Paint(Frame),
        Panel(width, height).At(0, 0.1f, 0.085f).Paint(Color.Hex("#FFC45E").WithAlpha(0), Palette.Glass),
        Panel(0.09f, height).At(0, 0.1f, 0.1f).Paint(Frame),
        Slab(width + 0.36f, 0.1f, 0.2f).Up(-0.06f).Paint(Palette.Wood),
    ];

    /// <summary>A board on a wall, without the face that touches the wall.</summary>
    public static Shape Slab(float width, float height, float thickness) =>
        Box(width, height, thickness, 0).Open(0, 0, -1).At(0, 0, thickness / 2);

    /// <summary>An arrow slit between two jambs. Round towers have a flat side for it every 40 degrees.</summary>
    public static Shape Slit(float height = 0.6f, Color? jambs = null, Color? light = null) =>
    [
        Panel(0.34f, height + 0.14f).At(0, 0, 0.05f).Paint(jambs ?? Palette.Stone.Shade(0.94f)),
        Panel(0.18f, height).At(0, 0.07f, 0.065f).Paint(light ?? Palette.Ink),
    ];

    /// <summary>A door of planks under a round lintel.</summary>
    public static Shape Door(float width = 0.85f, float height = 1.3f)
    {
        var half = width / 2;
        return
        [
            Extrude(Arch(half + 0.13f, height + 0.13f), 0.22f).Open(0, 0, -1).Paint(Palette.Stone.Shade(0.9f)),
            Card(Arch(half, height)).At(0, 0, 0.12f).Paint(Palette.Wood.Shade(0.8f), Palette.Wood),
            Panel(width * 0.94f, 0.09f).At(0, height * 0.25f, 0.13f).Repeat(2, 0, height * 0.4f, 0)
                .Paint(Palette.DarkIron),
            Slab(0.1f, 0.1f, 0.08f).At(half * 0.6f, height * 0.45f, 0.13f).Paint(Palette.Gold),
        ];
    }

    /// <summary>The outline of a doorway, from the ground up.</summary>
    public static Vector2[] Arch(float half, float height) =>
    [
        new(-half, 0), new(half, 0), new(half, height - half * 0.7f), new(half * 0.72f, height - half * 0.18f),
        new(0, height), new(-half * 0.72f, height - half * 0.18f), new(-half, height - half * 0.7f),
    ];

    /// <summary>A house with corner posts and a steep roof, with its gable at the front.</summary>
    public static Shape Hall(float width, float wallHeight, float depth, float roofHeight, Color wallColor, Color roofColor)
    {
        var half = width / 2;
        var front = depth / 2;
        return
        [
            Box(width + 0.2f, 0.3f, depth + 0.2f, 0.06f).Paint(Palette.Rock),
            Box(width, wallHeight, depth, 0.06f).Paint(wallColor.Shade(0.93f), wallColor),
            Gable(width, roofHeight, depth).Up(wallHeight).Paint(wallColor),
            GableRoof(width, roofHeight, depth, 0.35f, 0.2f).Up(wallHeight).Shingled(roofColor),
            // The timber frame on the front: two corner posts, a beam below the gable and a post in it.
            new Shape
            {
                Beam(0.08f - half, 0, 0.08f - half, wallHeight).BothSides(),
                Beam(-half, wallHeight, half, wallHeight, 0.18f),
                Beam(0, wallHeight + 0.09f, 0, wallHeight + roofHeight * 0.85f),
            }.At(0, 0, front),
        ];
    }

    public static Shape Wheel(float radius, float thickness = 0.14f) => new Shape
    {
        // Rim, spokes and hub.
        Ring(radius * 0.88f, thickness * 0.6f, 10, 4).Paint(Palette.DarkWood),
        Box(radius * 1.7f, 0.09f, thickness * 0.7f, 0).Up(-0.045f).Paint(Palette.Wood),
        Box(0.09f, radius * 1.7f, thickness * 0.7f, 0).Up(-radius * 0.85f).Paint(Palette.Wood),
        Cylinder(radius * 0.2f, thickness * 1.6f, 6, 0).Turn(90, 0, 0).At(0, 0, -thickness * 0.8f).Paint(Palette.Gold),
    };

    public static Shape Sack(float size, Color color) =>
    [
        // The sack, and the cord that ties it.
        Lathe(7, (size * 0.32f, 0), (size * 0.45f, size * 0.25f), (size * 0.38f, size * 0.62f),
            (size * 0.14f, size * 0.78f),
            (size * 0.24f, size * 0.95f)).Smooth().Paint(color.Shade(0.86f), color),
        Cylinder(size * 0.16f, size * 0.07f, 6, 0).Up(size * 0.74f).Paint(Palette.Wood),
    ];

    public static Shape Post(float height, float thickness = 0.2f) =>
        Box(thickness, height, thickness, 0).Open(0, -1, 0).Paint(Palette.DarkWood, Palette.Wood);

    /// <summary>A beam on a wall from one point to another.</summary>
    public static Shape Beam(float fromX, float fromY, float toX, float toY, float thickness = 0.15f)
    {
        var x = toX - fromX;
        var y = toY - fromY;
        var angle = MathF.Atan2(-x, y) * 180 / MathF.PI;
        return Slab(thickness, MathF.Sqrt(x * x + y * y), 0.06f).Turn(0, 0, angle).At(fromX, fromY, 0)
            .Paint(Palette.DarkWood);
    }

    /// <summary>Merlons along the edges of a rectangle.</summary>
    public static Shape Battlements(float width, float depth, Color color, float size = 0.42f)
    {
        var merlon = Box(size, size * 1.05f, size * 0.75f, 0).Open(0, -1, 0).Paint(color.Shade(0.94f), color);
        var top = new Shape();
        ReadOnlySpan<(float Length, float Distance, float Turn)> edges =
            [(width, depth, 0), (depth, width, 90), (width, depth, 180), (depth, width, 270)];
        foreach (var (length, distance, turn) in edges)
        {
            var count = Math.Max(2, (int)(length / (size * 1.9f)) + 1);
            for (var i = 0; i < count - 1; i++)
            {
                var x = -length / 2 + size / 2 + (length - size) * i / (count - 1);
                top.Add(merlon.Copy().At(x, 0, distance / 2 - size * 0.37f).Turn(turn));
            }
        }

        return top;
    }

    /// <summary>A round tower with a projecting ring of merlons at the top.</summary>
    public static Shape RoundTower(float radius, float height, Color color, int merlons = 7) =>
    [
        // The tower and its merlons.
        Lathe(9, (radius * 1.14f, 0), (radius, height * 0.3f), (radius * 0.97f, height - 0.35f),
            (radius * 1.18f, height), (radius * 1.18f, height + 0.3f)).Paint(color.Shade(0.9f), color),
        Box(0.36f, 0.36f, 0.22f, 0).Open(0, -1, 0).At(0, height + 0.3f, radius * 1.05f).Around(merlons).Paint(color),
    ];

    /// <summary>A pole with a pennant that waves to the side.</summary>
    public static Shape Flag(Color color, float height = 1.4f)
    {
        // Two shapes, as colours would blend within a single one.
        var cloth = new Shape
        {
            Extrude([new(0, 0), new(0.2f, 0.025f), new(0.2f, 0.58f), new(0, 0.6f)], 0.05f).Paint(Palette.Gold),
            Extrude([new(0.2f, 0.025f), new(0.95f, 0.12f), new(0.7f, 0.3f), new(0.95f, 0.5f), new(0.2f, 0.58f)], 0.05f)
                .Paint(color),
        };
        return
        [
            // A thinner pole would cast no shadow, and the shadow of the cloth would look detached.
            Cylinder(0.075f, height, 5, 0).Paint(Palette.DarkWood),
            Ball(0.12f, 5, 3).Up(height).Paint(Palette.Gold),
            cloth.Warp(point => point with { Z = point.Z + 0.1f * MathF.Sin(point.X * 5) })
                .At(0.03f, height - 0.7f, 0).Piece(ModelPieces.Cloth),
        ];
    }

    /// <summary>A cloth on a wall. Its upper edge is at the origin.</summary>
    public static Shape Banner(Color color, float width = 0.6f, float height = 1.4f)
    {
        var half = width / 2;
        return new Shape
        {
            // The cloth, a golden lozenge on it, and the rod at the top.
            Extrude([new(-half, 0), new(-half, -height), new(0, -height + half * 0.7f), new(half, -height),
                new(half, 0)],
                0.06f).Open(0, 0, -1).At(0, 0, 0.08f).Paint(color.Shade(0.85f), color),
            Panel(width * 0.5f, width * 0.5f).Up(-width * 0.25f).Turn(0, 0, 45).At(0, -height * 0.55f, 0.12f)
                .Paint(Palette.Gold),
            Slab(width + 0.2f, 0.1f, 0.15f).Up(-0.05f).Paint(Palette.Gold),
        }.Piece(ModelPieces.Cloth);
    }

    public static Shape Chimney(float height) => new Shape
    {
        // The shaft, its cap and the dark opening.
        Box(0.5f, height, 0.5f, 0.05f).Taper(0.86f).Paint(Palette.Rock.Shade(0.85f), Palette.Rock),
        Box(0.58f, 0.16f, 0.58f, 0.04f).Up(height).Paint(Palette.Stone),
        Box(0.3f, 0.05f, 0.3f, 0).Up(height + 0.13f).Paint(Palette.Ink),
    }.Mark(Smoke, 0, height + 0.18f, 0);

    public static Shape Barrel(float size = 0.5f) => new Shape
    {
        // The barrel and two hoops.
        Cylinder(size * 0.42f, size, 8, 0).Bulge(1.18f).Paint(Palette.Wood.Shade(0.85f), Palette.Wood),
        Cylinder(size * 0.46f, size * 0.12f, 8, 0).Up(size * 0.16f).Paint(Palette.DarkIron),
        Cylinder(size * 0.46f, size * 0.12f, 8, 0).Up(size * 0.72f).Paint(Palette.DarkIron),
    };

    public static Shape Crate(float size = 0.5f) =>
    [
        // The crate and two bands of boards.
        Box(size, size, size, 0.04f).Paint(Palette.PaleWood.Shade(0.9f), Palette.PaleWood),
        Box(size * 1.06f, size * 0.16f, size * 1.06f, 0).Up(size * 0.06f).Paint(Palette.Wood),
        Box(size * 1.06f, size * 0.16f, size * 1.06f, 0).Up(size * 0.78f).Paint(Palette.Wood),
    ];

    /// <summary>A log along Z.</summary>
    public static Shape Log(float radius, float length) => new Shape
    {
        // The trunk and the cut ends.
        Cylinder(radius, length, 7, 0).Turn(90, 0, 0).At(0, radius, -length / 2).Paint(Palette.DarkWood, Palette.Wood),
        Cylinder(radius * 0.78f, length + 0.03f, 7, 0).Ends(0, 1, 0).Turn(90, 0, 0).At(0, radius, -length / 2 - 0.015f)
            .Paint(Color.Hex("#F0CB8D")),
    };

    public static Shape LogPile(float radius, float length) =>
    [
        Log(radius, length).At(-2 * radius, 0, 0).Repeat(3, 2 * radius, 0, 0),
        Log(radius, length).At(-radius, radius * 1.7f, 0.06f).Repeat(2, 2 * radius, 0, 0),
        Log(radius, length).At(0, radius * 3.4f, -0.05f),
    ];

    /// <summary>Posts and two rails along X, centred on the origin.</summary>
    public static Shape Fence(float length, int posts)
    {
        var gap = length / (posts - 1);
        return
        [
            // Posts and rails.
            Box(0.16f, 0.75f, 0.16f, 0).At(-length / 2, 0, 0).Repeat(posts, gap, 0, 0).Paint(Palette.Wood),
            Box(length, 0.11f, 0.07f, 0).Up(0.26f).Paint(Palette.PaleWood),
            Box(length, 0.11f, 0.07f, 0).Up(0.52f).Paint(Palette.PaleWood),
        ];
    }

    /// <summary>Single stones that show through the plaster or stick out of the wall.</summary>
    /// <param name="lean">Distance by which the wall leans back over this height.</param>
    public static Shape Stones(float width, float height, Color color, int count, int seed = 1, float lean = 0)
    {
        var random = new Random(seed);
        var stones = new Shape();
        for (var i = 0; i < count; i++)
        {
            var size = 0.26f + 0.16f * random.NextSingle();

            // Only the fronts: from a distance, the sides would be thin lines that break up into dots.
            stones.Add(Panel(size, size * 0.55f).Paint(color.Shade(0.86f + 0.2f * random.NextSingle()))
                .At((random.NextSingle() - 0.5f) * width, random.NextSingle() * height, 0.045f + 0.01f * (i % 3)));
        }

        return stones.Warp(point => point with { Z = point.Z - lean * point.Y / height });
    }

    /// <summary>A white disc with a heart, for the infirmaries of both sides. It is tilted up a little.</summary>
    public static Shape HealersSign() => new Shape
    {
        Cylinder(0.78f, 0.16f, 12, 0.03f).Turn(90, 0, 0).Paint(Color.Hex("#FFF6EA")),
        Extrude([new(0, -0.5f), new(0.5f, 0.08f), new(0.42f, 0.36f), new(0.18f, 0.42f), new(0, 0.22f),
            new(-0.18f, 0.42f), new(-0.42f, 0.36f), new(-0.5f, 0.08f)], 0.24f, 0.04f).At(0, 0, 0.14f)
            .Paint(Palette.Crimson.Shade(0.9f), Palette.Crimson.Shade(1.15f)),
    }.Turn(-32, 0, 0);

    public static Shape Shield(Color color, float size = 0.6f)
    {
        var half = size / 2;
        Vector2[] outline =
            [new(-half, half), new(-half, -half * 0.2f), new(0, -half * 1.3f), new(half, -half * 0.2f),
                new(half, half)];
        return
        [
            Extrude(outline, 0.1f).Paint(Palette.Gold),
            Card([.. outline.Select(point => point * 0.74f)]).At(0, 0, 0.06f).Paint(color),
        ];
    }
}
