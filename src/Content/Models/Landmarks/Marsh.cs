using static Content.Models.Baked;
using static Content.Models.Wilds.Rocks;
using static Engine.Modelling.Shapes;

namespace Content.Models.Landmarks;

/// <summary>Objects in a salt marsh.</summary>
public static class Marsh
{
    public static readonly Color Board = Color.Hex("#B79A84");

    /// <summary>Two units of a footbridge on stilts, along Z. The top of its boards is at height 0.</summary>
    public static Mesh Jetty(int kind) => Once($"Jetty {kind}", () =>
    {
        var jetty = new Shape();
        for (var board = 0; board < 4; board++)
        {
            var random = SeededRandom.At(board, kind, 0, 3);
            jetty.Add(Box(3 + 0.3f * random, 0.14f, 0.44f, 0.03f).Turn(0, 5 * (random - 0.5f), 0)
                .At(0.2f * (random - 0.5f), -0.12f, -0.75f + board * 0.5f).Paint(Board.Shade(0.86f + 0.2f * random)));
        }

        // The beams and the stilts.
        jetty.Add(Box(0.2f, 0.2f, 2.05f, 0).At(1.1f, -0.32f, 0).BothSides().Paint(Board.Shade(0.6f)));
        jetty.Add(Lathe(6, (0.17f, -1.7f), (0.15f, 0.55f), (0.08f, 0.66f)).At(1.55f, 0, 0).BothSides()
            .Paint((point, _) => point.Y > 0.45f ? Salt : Board.Shade(0.66f)));
        return jetty;
    }, Finish.Loose with { Darkening = 0.3f });

    /// <summary>A shallow basin of sea water, which algae turn pink, with heaps of salt at its edge.</summary>
    public static Mesh SaltPan => Once("Salt pan", () =>
    {
        static Shape Heap(float x, float z, float size) => Lathe(7, (0.42f, 0), (0.13f, 0.34f), (0, 0.38f)).Flat()
            .Scale(size, size, size).At(x, 0.08f, z).Paint(SaltShade, Color.White);
        return
        [
            // The edge and the water.
            Lathe(13, (1.75f, -0.3f), (1.62f, 0.11f), (1.4f, 0.13f), (1.32f, 0.09f)).Open(0, -1, 0).Scale(1, 1, 0.72f)
                .Paint(SaltShade, Color.White),
            Lathe(13, (1.36f, 0.1f), (1.05f, 0.105f), (0, 0.11f)).Scale(1, 1, 0.72f)
                .Paint((point, _) => Color.Lerp(Color.Hex("#F8B4D0"), Color.Hex("#FFE6EC"),
                    MathF.Pow(new Vector2(point.X, point.Z / 0.72f).Length() / 1.36f, 3))),
            // Reflections on the water.
            Lathe(8, (0.42f, 0.118f), (0, 0.119f)).Scale(1, 1, 0.22f).Turn(12).At(-0.35f, 0, -0.3f)
                .Paint(Color.Hex("#FFE9F2")),
            Lathe(8, (0.26f, 0.118f), (0, 0.119f)).Scale(1, 1, 0.22f).Turn(12).At(0.45f, 0, -0.05f)
                .Paint(Color.Hex("#FFE9F2")),
            Heap(0.85f, 1.02f, 1.15f), Heap(0.1f, 1.25f, 0.85f),
            // A rake that was left behind when the raiders came.
            Tube(5, (new(-0.9f, 0.16f, 0.95f), 0.045f), (new(-2.1f, 0.14f, -0.45f), 0.045f)).Paint(Palette.PaleWood),
            Box(0.6f, 0.1f, 0.1f, 0).Turn(40).At(-0.9f, 0.1f, 0.95f).Paint(Palette.PaleWood.Shade(0.8f)),
        ];
    });

    /// <summary>A reed hut where fallen units recover, until it is set on fire.</summary>
    public static Mesh Infirmary => Once("Marsh infirmary", () =>
    {
        var wood = Color.Hex("#7A4B3F");
        var cut = Color.Hex("#F0C58A");
        var linen = Color.Hex("#FFF6EA");
        var gable = Enumerable.Range(0, 11).Select(static step =>
        {
            var (sin, cos) = MathF.SinCos((step - 5) * MathF.PI / 10);
            return new Vector2(sin * 1.98f, cos * 1.62f);
        });
        return
        [
            // The floor, the walls and two corner posts.
            Loft(0.3f, (5, 4.2f, -0.3f), (4.8f, 4, 0.32f)).Paint(wood.Shade(0.8f), Board),
            Box(3.6f, 1.5f, 2.7f, 0.05f).At(0, 0.3f, -0.3f).Paint(linen.Shade(0.86f), linen),
            Box(0.18f, 1.6f, 0.18f, 0).At(1.78f, 0.3f, 1.05f).BothSides().Paint(wood),
            Box(3.8f, 0.2f, 0.16f, 0).At(0, 1.5f, 1.1f).Paint(Palette.Crimson),
            // The roof and its gable.
            Coverings.RoundRoof(4, 1.7f, 3.2f, Color.Hex("#E2CF9A"), 0.35f).At(0, 1.75f, -0.3f),
            Extrude([.. gable], 0.14f).At(0, 1.72f, 1.02f).Paint(linen.Shade(0.9f), linen),
            // Bands hold the reed down.
            Coverings.RoundRoof(4.12f, 1.76f, 0.32f, Palette.Crimson, 0.35f).At(0, 1.75f, 0.9f),
            Coverings.RoundRoof(4.12f, 1.76f, 0.32f, Palette.Crimson, 0.35f).At(0, 1.75f, -1.5f),
            // The entrance with its open door.
            Card(Parts.Arch(0.62f, 1.3f)).At(0, 0.3f, 1.08f).Paint(Color.Hex("#6EE06A"), Color.Hex("#1F5A4A")),
            Box(0.5f, 1.25f, 0.08f, 0.02f).Turn(0, -52, 0).At(-0.82f, 0.3f, 1.3f).Paint(cut.Shade(0.85f)),
            Parts.HealersSign().At(0, 2.5f, 1.72f),
            // A bed outside, for those who have nearly recovered.
            new Shape
            {
                Box(0.95f, 0.3f, 1.9f, 0.04f).Paint(wood, cut.Shade(0.9f)),
                Box(0.85f, 0.16f, 1.75f, 0.05f).Up(0.28f).Paint(linen),
                Box(0.9f, 0.18f, 0.9f, 0.05f).At(0, 0.29f, -0.4f).Paint(Palette.Crimson),
            }.Turn(-24).At(3.2f, 0, 1.5f),
        ];
    });

    public static Mesh Cauldron => Once("Healing cauldron", () =>
    [
        Tube(5, (new(0.75f, -0.1f, 0), 0.08f), (new(0.5f, 0.55f, 0), 0.08f)).Around(3).Paint(Palette.Ink),
        Lathe(10, (0.35f, 0.3f), (0.78f, 0.6f), (0.84f, 0.95f), (0.7f, 1.18f), (0.82f, 1.3f), (0.68f, 1.3f),
            (0.6f, 1.12f)).Paint(Palette.Ink, Palette.DarkIron),
    ]);
}
