/*
 * Models a sagging plank bridge, a pair of stone heads and a signpost. Bridge passes its builder
 * to Once under a name and yields a mesh, while Brother and Signpost build a new shape on each
 * call. Within the bridge, planks, ropes, handrail posts and pennants take their height from the
 * local function Sag, so the curve can be changed in one place. The stone posts at the ends stay
 * at a fixed height.
 */
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Landmarks;

/// <summary>Landmarks of the island The Twins.</summary>
public static class Brothers
{
    public static readonly Color Low = Color.Hex("#8A7C9C");
    public static readonly Color High = Color.Hex("#EADFDC");
    /// <summary>
    /// Heather covers the top of the sulking head, Leaf that of the laughing one.
    /// </summary>
    private static readonly Color Heather = Color.Hex("#C77BE0");
    private static readonly Color Leaf = Color.Hex("#6A9A4C");

    /// <summary>
    /// A bridge of planks that sags between stone posts, decorated with rags. It is 7.8 units long along X.
    /// </summary>
    public static Mesh Bridge => Once("Twin bridge", () =>
    {
        var wood = Color.Hex("#D99A5C");
        var dark = Color.Hex("#7A4B3F");
        var rope = Color.Hex("#F0D6A0");
        var bridge = new Shape();
        for (var plank = 0; plank < 17; plank++)
        {
            // The 17 planks run from -3.8 to 3.8. Each is 0.4 wide at a spacing of 0.475, which
            // leaves gaps of 0.075.
            var x = -3.8f + plank * 0.475f;
            // Sines of the plank number twist a plank by up to 3 degrees and shift it sideways by
            // up to 0.06, so the deck looks uneven but comes out the same on each build.
            bridge.Add(Box(0.4f, 0.13f, 2.5f, 0.03f).Turn(0, 3 * MathF.Sin(plank * 2.1f), -x * 1.9f)
                .At(x, Sag(x), 0.06f * MathF.Sin(plank * 1.7f))
                .Paint((plank % 2 == 0 ? wood : wood.Shade(0.85f)).Shade(0.94f + 0.12f * SeededRandom.At(plank, 0, 0, 2))));
        }

        foreach (var side in (int[])[-1, 1])
        {
            (Vector3, float)[] Rope(float up, float radius) =>
                [.. Enumerable.Range(0, 9).Select(step => -3.9f + step * 0.975f)
                    .Select(x => (new Vector3(x, up + Sag(x) * 1.25f, side * 1.28f), radius))];

            // A handrail, and a rope below the planks.
            bridge.Add(Tube(5, Rope(1.15f, 0.06f)).Paint(rope));
            // Ropes sag 1.25 times as much as the planks. This one starts at 0.06 but hangs at
            // 0.06 - 0.625 = -0.565 in the middle, just under the planks at -0.5.
            bridge.Add(Tube(4, Rope(0.06f, 0.07f)).Paint(dark));

            // Posts that hold the handrail, and pennants between them.
            for (var post = 0; post < 8; post++)
            {
                var x = -3.4f + post * 0.97f;
                // The post stands at the height of the planks, and its length shrinks with the sag
                // so that it meets the handrail. Its top is at 1.1 + 1.25 * Sag(x), 0.05 below the
                // middle of the rope and thus inside its radius of 0.06.
                bridge.Add(Box(0.06f, 1.1f + 0.25f * Sag(x), 0.06f, 0).At(x, Sag(x), side * 1.28f)
                    .Paint(rope.Shade(0.85f)));
                // Posts 1, 3, 5 and 7 get a pennant; 1 and 5 are crimson, 3 and 7 golden.
                if (post % 2 == 1)
                {
                    bridge.Add(Extrude([new(-0.26f, 0), new(0.26f, 0), new(0, -0.62f)], 0.04f)
                        .At(x + 0.45f, 1.14f + Sag(x) * 1.25f, side * 1.32f)
                        .Paint(post % 4 == 1 ? Palette.Crimson : Palette.Gold));
                }
            }

            // A stone post at each end.
            foreach (var end in (int[])[-1, 1])
            {
                bridge.Add(Loft(0.1f, (0.75f, 0.75f, -1.2f), (0.62f, 0.62f, 1.2f), (0.8f, 0.8f, 1.3f),
                    (0.8f, 0.8f, 1.5f)).At(end * 3.95f, 0, side * 1.6f).Paint(Low, High));
                // The pointed cap starts at 1.5, where the stone below it ends, so both heights
                // must change together.
                bridge.Add(Lathe(4, (0.34f, 1.5f), (0, 1.95f)).At(end * 3.95f, 0, side * 1.6f).Paint(Palette.Crimson));
            }
        }

        // Sag is a parabola that reaches 0 near x = 3.9, since 3.9 squared is about 15.2. Halfway,
        // at 1.95, it gives -0.5 * (1 - 0.25) = -0.375.
        return bridge;

        // Height of the planks: 0 at the ends of the bridge, -0.5 in the middle.
        static float Sag(float x) => -0.5f * (1 - x * x / 15.2f);
    }, Finish.Loose with { Darkening = 0.3f });

    /// <summary>One of two similar stone heads: one laughs, the other one sulks.</summary>
    public static Shape Brother(bool laughs)
    {
        var (low, high) = laughs
            ? (Color.Hex("#B9A8A8"), Color.Hex("#FFF2E2"))
            : (Color.Hex("#5E5274"), Color.Hex("#A394B4"));
        // The corners of this mouth lie at 0.28, above its middle; those of the sulking mouth lie
        // at -0.12, below it.
        Vector2[] laughingMouth =
        [
            new(-0.62f, 0.28f), new(-0.3f, 0.02f), new(0, -0.06f), new(0.3f, 0.02f),
            new(0.62f, 0.28f), new(0.3f, 0.2f), new(0, 0.14f), new(-0.3f, 0.2f),
        ];
        Vector2[] sulkingMouth =
        [
            new(-0.6f, -0.12f), new(-0.3f, 0.12f), new(0, 0.18f), new(0.3f, 0.12f),
            new(0.6f, -0.12f), new(0.3f, -0.02f), new(0, 0.02f), new(-0.3f, -0.02f),
        ];
        // Both heads share their proportions. Only the mouth, the tilt of the brow, the height of
        // the eyes, the colours and the jitter seed of the stone depend on the mood. The plants
        // start at 2.95, slightly inside the head that ends at 3.
        return new Shape
        {
            // The head.
            Loft(0.5f, (2.3f, 1.9f, -0.5f), (2.1f, 1.7f, 0.5f), (1.9f, 1.5f, 1.9f), (2.1f, 1.7f, 2.35f),
                (1.7f, 1.3f, 3)).Jitter(0.05f, laughs ? 2 : 5).Paint(low, high).Mottle(0.05f),
            // A brow, a nose, sunken eyes.
            Loft(0.12f, (1.9f, 0.5f, 0), (2, 0.6f, 0.16f), (1.8f, 0.4f, 0.34f)).Turn(0, 0, laughs ? 3 : -3)
                .At(0, 1.95f, 0.68f).Paint(high.Shade(0.94f), high.Shade(1.05f)),
            Loft(0.06f, (0.62f, 0.62f, 0), (0.4f, 0.34f, 0.8f)).At(0, 1.15f, 0.86f)
                .Paint(high.Shade(0.9f), high.Shade(1.04f)),
            Icosphere(0.21f).Scale(1.2f, laughs ? 0.65f : 0.85f, 0.5f).At(0.46f, 1.72f, 0.83f).BothSides()
                .Paint(Palette.Ink),
            // The mouth, and plants that grow on top.
            Extrude(laughs ? laughingMouth : sulkingMouth, 0.2f).At(0, 0.62f, 0.86f).Paint(Palette.Ink),
            Lathe(9, (0.95f, 0), (0.85f, 0.12f), (0.5f, 0.24f), (0, 0.28f)).Scale(1, 1, 0.8f).Jitter(0.06f, 4)
                .At(0, 2.95f, 0).Paint(laughs ? Leaf : Heather.Shade(0.7f), laughs ? Color.Hex("#C4E272") : Heather),
        };
    }

    public static Shape Signpost()
    {
        var wood = Color.Hex("#7A4B3F");
        var cut = Color.Hex("#F0C58A");
        // The arrow starts at the post and points to +X; negating X gives the one for the other
        // side. Each is 0.44 high, and their heights of 1.72 and 1.24 differ by 0.48, which keeps
        // them from overlapping before the tilt.
        Vector2[] arrow = [new(0, -0.22f), new(1.15f, -0.22f), new(1.5f, 0), new(1.15f, 0.22f), new(0, 0.22f)];
        return
        [
            // The post, an arrow to each side, and stones at the bottom.
            Lathe(6, (0.16f, -0.2f), (0.12f, 2.1f), (0, 2.3f)).Paint(wood.Shade(0.8f), wood),
            Extrude(arrow, 0.12f, 0.03f).Turn(-28, 8, 4).At(0.05f, 1.72f, 0.08f).Paint(cut.Shade(0.9f), cut),
            Extrude([.. arrow.Select(point => point with { X = -point.X })], 0.12f, 0.03f).Turn(-28, -8, -5)
                .At(-0.05f, 1.24f, 0.12f).Paint(cut.Shade(0.8f), cut.Shade(0.93f)),
            Icosphere(0.2f).Jitter(0.04f).At(0.25f, 0.05f, 0.1f).Around(4).Paint(Low, High),
        ];
    }
}
