using Content.Models.Raiders;
using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>Black volcanic glass.</summary>
public static class Obsidian
{
    public static readonly Color Low = Color.Hex("#2A2038");
    public static readonly Color High = Color.Hex("#57487A");
    private static readonly Color Edge = Color.Hex("#F0A08C");

    /// <summary>Shards that grow from the same root.</summary>
    public static Shape Needles(float height, int seed, int count = 6)
    {
        var needles = new Shape();

        // The first shard is the largest and stands in the middle. The others lean outwards.
        for (var shard = 0; shard < count; shard++)
        {
            var random = SeededRandom.At(shard, 2, 0, seed);
            var needleHeight = height * (shard == 0 ? 1 : 0.35f + 0.4f * random);
            var width = 0.2f + 0.09f * height * (shard == 0 ? 1 : 0.7f);
            var (sin, cos) = MathF.SinCos(shard * Spiral.GoldenAngle + seed);
            var lean = shard == 0 ? 5 : 13 + 14 * random;

            // From the middle, in widths of a needle.
            var distance = shard == 0 ? 0 : 1.5f;
            needles.Add(Shard(width, needleHeight).Turn(0, shard * 67 + seed * 20, 0).Turn(cos * lean, 0, -sin * lean)
                .At(sin * width * distance, 0, cos * width * distance));
        }

        return needles;
    }

    /// <summary>Shards that block a path 4.4 units wide. Beams hold them together.</summary>
    public static Shape Grate()
    {
        var grate = new Shape();
        for (var shard = 0; shard < 8; shard++)
        {
            var random = SeededRandom.At(shard, 1, 0, 9);
            grate.Add(Shard(0.36f, 2.2f + 0.9f * random).Turn(shard % 2 == 0 ? 9 : -7, shard * 40, 13 * (random - 0.5f))
                .At(-1.95f + shard * 0.56f, 0, 0));
        }

        return
        [
            grate,
            Box(4.2f, 0.24f, 0.2f, 0.03f).At(0, 0.7f, 0.45f).Repeat(2, 0, 0.9f, 0)
                .Paint(RaiderColors.DarkTimber, RaiderColors.Timber),
            Parts.Shield(Palette.Crimson, 1.3f).At(0, 0.75f, 0.6f),
        ];
    }

    /// <summary>A blade of glass. Its faces differ in brightness, and light shines through its tip.</summary>
    private static Shape Shard(float width, float height) =>
        Lathe(5, (width, -0.4f), (width * 0.92f, height * 0.35f), (width * 0.55f, height * 0.78f), (0, height)).Flat()
            .Scale(1, 1, 0.72f).Paint((point, normal) => Color.Lerp(
                Color.Lerp(Low, High, Math.Clamp(0.5f - 0.6f * normal.X + 0.3f * normal.Y, 0, 1)), Edge,
                Math.Clamp((point.Y / height - 0.62f) * 0.9f, 0, 1)));
}
