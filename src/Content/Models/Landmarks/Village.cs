using static Content.Models.Baked;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models.Landmarks;

/// <summary>Houses on stilts, with lanterns everywhere.</summary>
public static class Village
{
    private static readonly Color Wood = Color.Hex("#8A5A58");
    private static readonly Color Thatch = Color.Hex("#C89A5E");
    private static readonly Color Rope = Color.Hex("#3A2C48");

    /// <summary>A hut on stilts. Its floor is 0.8 units above the water.</summary>
    public static Mesh Hut(int kind) => Once($"Stilt hut {kind}", () =>
    {
        var width = 2.6f + 0.4f * (kind % 2);
        var wallHeight = 1.5f + 0.25f * (kind % 3);
        var roofHeight = 1.7f + 0.2f * (kind % 2);
        return
        [
            // The stilts and the platform.
            Lathe(6, (0.2f, -1.8f), (0.16f, 0.9f)).At(1.5f, 0, 1.4f).Around(4).Paint(Rope, Wood.Shade(0.7f)),
            Box(3.9f, 0.2f, 3.7f, 0.04f).Up(0.62f).Paint(Wood.Shade(0.6f), Wood.Shade(1.2f)),
            // The walls with their corner posts, and the roof.
            Box(width, wallHeight, 2.3f, 0.05f).At(0, 0.8f, -0.3f).Paint(Wood.Shade(0.7f), Wood.Shade(1.15f)),
            Box(0.16f, wallHeight, 0.16f, 0).At(width / 2, 0.8f, 0.85f).BothSides().Paint(Wood.Shade(0.55f)),
            HipRoof(width, roofHeight, 2.3f, 0.6f, 4, 0.5f).At(0, 0.78f + wallHeight, -0.3f).Shingled(Thatch),
            Tube(5, (new(0, 0.7f, 0.2f), 0.1f), (new(0, 0, 0), 0.1f), (new(0, 0.7f, -0.2f), 0.1f))
                .At(0, wallHeight + roofHeight + 0.4f, -0.3f).Paint(Wood),
            kind % 2 == 0 ? Parts.Barrel(0.6f).At(1.5f, 0.8f, 1.4f) : Parts.Crate(0.55f).Turn(20).At(-1.45f, 0.8f, 1.4f),
        ];
    });

    /// <summary>The parts of a hut that glow.</summary>
    public static Mesh HutLights(int kind) => Once($"Stilt hut lights {kind}", () =>
    {
        var width = 2.6f + 0.4f * (kind % 2);
        return
        [
            // The door, the windows, and a lantern at the corner.
            Pane(0.62f, 1.1f).At(0, 0.85f, 0.87f), Pane(0.42f, 0.5f).At(width * 0.33f, 1.35f, 0.87f).BothSides(),
            Pane(0.5f, 0.5f).Turn(90).At(width / 2 + 0.02f, 1.35f, -0.3f).BothSides(),
            Paper(kind).At(width / 2 + 0.35f, 1.75f, 1.1f),
        ];
    }, Finish.Bright);

    /// <summary>A lit window of paper, with a cross of wooden slats in front of it.</summary>
    public static Shape Pane(float width, float height) =>
    [
        Box(width, height, 0.06f, 0).Paint(Color.Hex("#FF9A3A"), Color.Hex("#FFE48E")),
        new Shape { Box(0.05f, height, 0.09f, 0), Box(width, 0.05f, 0.09f, 0).Up(height / 2) }.Paint(Wood.Shade(0.6f)),
    ];

    /// <summary>A lantern with its loop at the origin.</summary>
    public static Shape Paper(int number)
    {
        var (low, high) = (number % 4) switch
        {
            0 => ("#FF7A4A", "#FFD08A"),
            2 => ("#FF8FA0", "#FFE0D0"),
            _ => ("#FFA23C", "#FFF2B0"),
        };
        return
        [
            Lathe(6, (0.1f, -0.5f), (0.22f, -0.4f), (0.24f, -0.2f), (0.1f, -0.08f)).Paint(Color.Hex(low), Color.Hex(high)),
            Lathe(4, (0.11f, -0.08f), (0.03f, 0.02f)).Paint(Rope),
        ];
    }

    /// <summary>A pole with a large lantern on its arm.</summary>
    public static Mesh Post => Once("Lantern post", static () =>
    [
        Lathe(6, (0.16f, -0.1f), (0.1f, 0.3f), (0.08f, 3.1f), (0, 3.25f)).Paint(Wood.Shade(0.6f), Wood),
        Tube(5, (new(0, 2.5f, 0), 0.05f), (new(0.3f, 2.85f, 0), 0.06f), (new(0.75f, 2.9f, 0), 0.05f)).Paint(Wood),
        Paper(1).Scale(1.7f).At(0.66f, 2.86f, 0),
    ]);

    /// <summary>Lanterns on a line between two posts at (x, z), whose tops are at height 0.</summary>
    public static Shape Chain(Vector2 from, Vector2 to, int seed)
    {
        var count = (int)(Vector2.Distance(from, to) / 1.15f);
        Vector3 PointAt(float t) => new(float.Lerp(from.X, to.X, t), -3.2f * t * (1 - t), float.Lerp(from.Y, to.Y, t));
        return
        [
            Tube(3, [.. Enumerable.Range(0, 7).Select(step => (PointAt(step / 6f), 0.025f))]).Paint(Rope),
            .. Enumerable.Range(1, count - 1).Select(lantern => Paper(lantern + seed).At(PointAt(lantern / (float)count))),
        ];
    }
}
