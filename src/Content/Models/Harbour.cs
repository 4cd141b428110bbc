using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Objects in a harbour and in the water around it.</summary>
public static class Harbour
{
    private static readonly Color Net = Color.Hex("#D8C9A8");

    /// <summary>A crane for unloading ships.</summary>
    public static Mesh Crane => field ??= new Shape
    {
        // The base, the post and the arm with its brace.
        Box(1.5f, 0.2f, 1.5f, 0.04f).Paint(Palette.DarkWood, Palette.Wood),
        Lathe(7, (0.24f, 0.15f), (0.18f, 2.7f)).Paint(Palette.DarkWood, Palette.Wood),
        Box(0.24f, 0.24f, 3.5f, 0.02f).Turn(-14, 0, 0).At(0, 2.65f, 0.85f)
            .Paint(Palette.Blue.Shade(0.9f), Palette.Blue),
        Box(0.14f, 1.7f, 0.14f, 0).Turn(42, 0, 0).At(0, 1.55f, 0.08f).Paint(Palette.Wood),
        // The winch, the rope with a crate, and the counterweight.
        Parts.Wheel(0.55f).Turn(90).At(0.3f, 1.1f, -0.1f),
        Box(0.05f, 1.75f, 0.05f, 0).At(0, 1.35f, 2.45f).Paint(Palette.Linen),
        Parts.Crate(0.62f).Turn(20).At(0, 0.75f, 2.45f),
        Box(0.7f, 0.5f, 0.7f, 0.04f).At(0, 2.2f, -0.9f).Paint(Palette.Rock, Palette.Stone),
    }.ToMesh("Harbour crane");

    /// <summary>A lighthouse, with the rock on which it stands.</summary>
    public static Mesh Lighthouse => field ??= new Shape
    {
        // The rock.
        Lathe(9, (1.7f, -0.8f), (1.55f, 0.3f), (1.1f, 0.6f), (0, 0.62f)).Jitter(0.16f, 3).Flat()
            .Paint(Color.Hex("#A79A8E"), Color.Hex("#EADFC9")),
        // The tower in four stripes, and the gallery.
        Lathe(10, (0.95f, 0.5f), (0.86f, 1.3f)).Open(0, -1, 0).Open(0, 1, 0).Paint(Palette.Cloth),
        Lathe(10, (0.865f, 1.3f), (0.775f, 2.1f)).Open(0, -1, 0).Open(0, 1, 0).Paint(Palette.Blue),
        Lathe(10, (0.78f, 2.1f), (0.7f, 2.9f)).Open(0, -1, 0).Open(0, 1, 0).Paint(Palette.Cloth),
        Lathe(10, (0.7f, 2.9f), (0.62f, 3.6f)).Open(0, -1, 0).Open(0, 1, 0).Paint(Palette.Blue),
        Lathe(10, (0.62f, 3.55f), (0.95f, 3.75f), (0.95f, 3.92f), (0, 3.93f)).Paint(Palette.Gold),
        // The light below its roof.
        Lathe(8, (0.5f, 3.92f), (0.5f, 4.6f)).Open(0, -1, 0).Open(0, 1, 0)
            .Paint(Color.Hex("#FFD35A").WithAlpha(0), Color.Hex("#FFF6C4").WithAlpha(0)),
        Box(0.08f, 0.72f, 0.08f, 0).At(0, 3.92f, 0.52f).Around(4).Paint(Palette.DarkIron),
        Coverings.ConeRoof(0.85f, 1.05f, Palette.Blue).Up(4.6f),
        Parts.Door(0.6f, 0.95f).At(0, 0.6f, 0.9f),
    }.Mark(Parts.Glow, 0, 4.26f, 0).ToMesh("Lighthouse");

    /// <summary>A buoy with a bell.</summary>
    public static Mesh Buoy => field ??= new Shape
    {
        // The float, the pole and the bell.
        Lathe(8, (0.3f, -0.25f), (0.5f, 0.05f), (0.42f, 0.35f)).Paint(Color.Hex("#E8503F")),
        Lathe(8, (0.42f, 0.35f), (0.2f, 0.62f)).Paint(Palette.Cloth),
        Lathe(5, (0.05f, 0.6f), (0.04f, 1.2f)).Paint(Palette.DarkIron),
        Lathe(4, (0, 1.1f), (0.13f, 1.24f), (0, 1.42f)).Paint(Palette.Gold),
    }.ToMesh("Buoy", Finish.Loose);

    /// <summary>Rocks with moss in the surf.</summary>
    public static readonly StagedModel SeaRocks = new("Sea rocks", 0, 2, static kind =>
        SeaRock(1.25f, moss: kind == 0 ? 0.8f : 0.35f, 3 + kind));

    /// <summary>A sandbank with a single pine.</summary>
    public static Mesh Sandbank => field ??= new Shape
    {
        // Sand, with grass on top.
        Lathe(18, (2.7f, -0.5f), (2.3f, 0.06f), (1.5f, 0.3f), (0, 0.36f)).Open(0, -1, 0).Scale(1.15f, 1, 0.85f)
            .Jitter(0.07f, 4).Smooth(60).Paint(Color.Hex("#F0DCA6"), Color.Hex("#FBEEC2")),
        Lathe(14, (1.5f, 0.1f), (1.2f, 0.44f), (0, 0.62f)).Open(0, -1, 0).Jitter(0.07f, 5).Smooth(60).At(0.15f, 0, 0.1f)
            .Paint(Color.Hex("#79BC50"), Color.Hex("#93CE58")),
        Wilds.WildTrees.Conifer(Color.Hex("#2F7D4F"), Color.Hex("#7CBF5E"), Palette.DarkWood, 3, 3, lean: 9)
            .At(0.15f, 0.45f, 0.1f),
        Undergrowth.Blades(0.6f, 8).At(-0.75f, 0.4f, -0.4f).Paint(Color.Hex("#8DB35A"), Color.Hex("#E4E08A")),
        SeaRock(0.55f, moss: 0.5f, 6).At(1.35f, 0.1f, -0.9f),
    }.ToMesh("Sandbank", Finish.Loose);

    /// <summary>A trap for fish: stakes with a net around them.</summary>
    public static Mesh Weir => field ??= WeirShape().ToMesh("Weir", Finish.Loose);

    private static Shape SeaRock(float size, float moss, int seed) => Wilds.Rocks.Boulders(size, Color.Hex("#9C8F84"),
        Color.Hex("#E2D4BC"), Color.Hex("#A9CB62").WithAlpha(moss), seed);

    private static Shape WeirShape()
    {
        const int stakeCount = 8;
        var weir = new Shape();
        for (var i = 0; i < stakeCount; i++)
        {
            var position = GetStakePosition(i);
            weir.Add(Lathe(5, (0.1f, -0.6f), (0.08f, 0.95f), (0, 1.02f)).At(position)
                .Paint(Palette.DarkWood, Palette.PaleWood));
            if (i == stakeCount - 1)
                break;

            // The net up to the next stake: three ropes along the fence, and three upright ones.
            var nextPosition = GetStakePosition(i + 1);
            foreach (var height in (float[])[0.25f, 0.5f, 0.75f])
                weir.Add(Tube(3, (position with { Y = height }, 0.022f), (nextPosition with { Y = height }, 0.022f)).Paint(Net));
            for (var knot = 1; knot < 4; knot++)
            {
                var foot = Vector3.Lerp(position, nextPosition, knot / 4f);
                weir.Add(Tube(3, (foot with { Y = 0.1f }, 0.018f), (foot with { Y = 0.76f }, 0.018f)).Paint(Net));
            }
        }

        return weir;

        // The ends curl inwards.
        static Vector3 GetStakePosition(int stake)
        {
            var (sin, cos) = MathF.SinCos(0.6f + stake * 0.7f);
            return new Vector3(sin, 0, cos) * (stake is 0 or stakeCount - 1 ? 0.9f : 1.7f);
        }
    }
}
