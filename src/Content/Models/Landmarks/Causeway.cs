using Content.Models.Raiders;
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Landmarks;

/// <summary>The bridge to the king of the raiders, with its statues and the remains of a feast.</summary>
public static class Causeway
{
    /// <summary>Distance between two pillars.</summary>
    public const float Bay = 4.5f;

    /// <summary>Height of a lamp above the road.</summary>
    private const float LampHeight = 1.7f;

    public static readonly Color Low = Color.Hex("#5A4C86");
    public static readonly Color High = Color.Hex("#C2B2DE");
    private static readonly Color Weed = Color.Hex("#3C4A78");

    /// <summary>A bridge with arches along Z, and a lamp post on each pillar.</summary>
    /// <param name="top">
    /// Returns the height of the road above the sea, at a distance from the middle of the bridge.
    /// </param>
    public static Shape Arches(int bays, float halfWidth, Func<float, float> top)
    {
        var arch = Enumerable.Range(1, 7).Select(static step =>
        {
            var (sin, cos) = MathF.SinCos((step - 4) * MathF.PI / 8);
            return new Vector2(1.7f * sin, 0.2f + 0.46f * cos);
        });
        Vector2[] bay =
        [
            new(-Bay / 2, -1), new(-1.7f, -1), new(-1.7f, 0.2f), .. arch, new(1.7f, 0.2f), new(1.7f, -1),
            new(Bay / 2, -1), new(Bay / 2, 1), new(-Bay / 2, 1),
        ];

        var bridge = new Shape();
        for (var number = 0; number < bays; number++)
        {
            var middle = (number - (bays - 1) / 2f) * Bay;

            // Without collision: on a slope, its upper end would block those who come from below.
            bridge.Add(Extrude(bay, 2 * halfWidth).Soft().Turn(90).At(0, 0, middle)
                .Warp(point => point with { Y = point.Y > 0 ? point.Y * (top(point.Z) - 0.1f) : point.Y })
                .Paint(static (point, normal) => MathF.Abs(normal.X) < 0.5f
                    ? Low.Shade(0.7f)
                    : Color.Lerp(Weed, High.Shade(0.92f), Math.Clamp(0.2f + point.Y / 1.4f, 0, 1))));

            // A low wall with a golden top on both sides.
            bridge.Add(new Shape
            {
                Box(0.3f, 0.56f, Bay - 0.9f, 0.05f).Paint(High.Shade(0.9f), High.Shade(1.08f)),
                Box(0.42f, 0.12f, Bay - 0.9f, 0.03f).Up(0.52f).Paint(CrownKeeps.Gold.Shade(0.82f)),
            }.At(halfWidth - 0.15f, -0.1f, middle).BothSides().Warp(point => point with { Y = point.Y + top(point.Z) }));
        }

        // A pillar below each post.
        foreach (var post in GetPostPositions(bays, halfWidth, top))
        {
            var x = post.X;
            var y = post.Y;
            var z = post.Z;
            bridge.Add(Loft(0.3f, (1.7f, 1.5f, -1), (1.25f, 1.15f, 0.1f), (1.1f, 1, y + 0.5f), (1.35f, 1.25f, y + 0.62f),
                (1.35f, 1.25f, y + 0.8f)).At(x, 0, z)
                .Paint((point, _) => Color.Lerp(Weed, High, Math.Clamp(0.2f + point.Y / 1.6f, 0, 1))));
            bridge.Add(Cylinder(0.07f, LampHeight - 0.7f, 5, 0).At(x, y + 0.7f, z).Paint(Palette.Ink));
        }

        return bridge;
    }

    /// <summary>The bases of the lamp posts, alternating between the right and the left side.</summary>
    private static IEnumerable<Vector3> GetPostPositions(int bays, float halfWidth, Func<float, float> top)
    {
        for (var pillar = 0; pillar <= bays; pillar++)
        {
            var z = (pillar - bays / 2f) * Bay;
            yield return new(halfWidth + 0.2f, top(z), z);
            yield return new(-halfWidth - 0.2f, top(z), z);
        }
    }

    /// <summary>A lantern on each post, and strings of small lanterns between them.</summary>
    public static Shape FeastLights(int bays, float halfWidth, Func<float, float> top)
    {
        var lights = new Shape();
        var posts = GetPostPositions(bays, halfWidth, top)
            .Select(static post => post + new Vector3(0, LampHeight, 0)).ToArray();
        for (var i = 0; i < posts.Length; i++)
        {
            lights.Add(Lathe(7, (0.14f, -0.3f), (0.27f, -0.1f), (0.24f, 0.2f), (0.1f, 0.34f)).At(posts[i])
                .Paint(Color.Hex("#FF9A3A"), Color.Hex("#FFF0A8")));

            // The next post on the same side.
            if (i + 2 < posts.Length)
                lights.Add(Garland(posts[i], posts[i + 2], 6, 0.7f));
        }

        return lights;
    }

    /// <summary>Paper lanterns on a string.</summary>
    private static Shape Garland(Vector3 from, Vector3 to, int lamps, float sag)
    {
        Vector3 PointAt(float t) => Vector3.Lerp(from, to, t) - new Vector3(0, 4 * sag * t * (1 - t), 0);
        var garland = new Shape
        {
            Tube(3, [.. Enumerable.Range(0, 7).Select(step => (PointAt(step / 6f), 0.025f))]).Paint(Color.Hex("#A8607A")),
        };

        for (var lamp = 1; lamp <= lamps; lamp++)
        {
            garland.Add(Lathe(5, (0.05f, -0.3f), (0.13f, -0.17f), (0.05f, -0.04f)).At(PointAt(lamp / (lamps + 1f)))
                .Paint(Color.Hex((lamp % 3) switch { 0 => "#FF6A7A", 1 => "#FFC04A", _ => "#FFE9A0" })));
        }

        return garland;
    }

    /// <summary>The statue of an old king who leans on his sword. It stands in the sea up to its belt.</summary>
    public static Mesh KingStatue => Once("Stone king", static () =>
    {
        var dark = Low.Shade(0.95f);
        var pale = High;
        var gold = CrownKeeps.Gold;
        Color Weathered(Vector3 point, Vector3 normal) => Color.Lerp(point.Y < 0.5f ? Weed : dark, pale,
            Math.Clamp(0.2f + point.Y / 9 + 0.3f * normal.Y, 0, 1));
        return
        [
            // Coat, belt, chest, a cloak over his shoulders.
            Loft(0.9f, (5, 3.8f, -1.2f), (4.5f, 3.3f, 0.6f), (3.7f, 2.6f, 2.3f)).Paint(Weathered).Mottle(0.05f),
            Loft(0.8f, (3.9f, 2.8f, 2.2f), (3.9f, 2.8f, 2.7f)).Paint(gold.Shade(0.74f), gold),
            Loft(0.9f, (3.7f, 2.5f, 2.6f), (4.9f, 2.9f, 4.2f), (4.5f, 2.5f, 4.9f), (2, 1.5f, 5.3f)).Paint(Weathered)
                .Mottle(0.05f),
            Loft(0.5f, (5.9f, 1.2f, -1.2f), (5.4f, 1, 3), (5, 1.1f, 4.9f), (2.6f, 0.9f, 5.5f)).At(0, 0, -1.35f)
                .Paint(Palette.DarkCrimson.Shade(0.8f), Palette.Crimson),
            Icosphere(1.05f, fine: true).Scale(1.1f, 0.9f, 1.15f).At(2.3f, 4.5f, 0).BothSides().Smooth(40)
                .Paint(gold.Shade(0.7f), gold),
            // Both hands on the hilt of his sword.
            Tube(8, (new(2.4f, 4.1f, 0.2f), 0.72f), (new(2.35f, 3, 1.1f), 0.62f), (new(0.7f, 2.9f, 2.1f), 0.5f)).BothSides()
                .Paint(Weathered),
            Icosphere(0.55f, fine: true).Scale(1, 0.9f, 1).At(0.36f, 2.95f, 2.3f).BothSides().Paint(pale.Shade(0.86f), pale),
            Extrude([new(-0.5f, 2), new(-0.44f, -1.2f), new(0.44f, -1.2f), new(0.5f, 2)], 0.3f, 0.1f).At(0, 0, 2.35f)
                .Paint(Color.Hex("#7A7CB4"), Color.Hex("#DCE0FF")),
            Box(2.3f, 0.36f, 0.5f, 0.08f).At(0, 2, 2.35f).Paint(gold.Shade(0.8f), gold),
            Ball(0.36f, 9, 6).At(0, 3.6f, 2.35f).Paint(gold, Color.Hex("#FFF0B0")),
            // A face under a horned helmet, and a long beard.
            Loft(0.55f, (1.3f, 1.3f, 5), (1.7f, 1.65f, 5.7f), (1.75f, 1.65f, 6.5f)).At(0, 0, 0.2f)
                .Paint(pale.Shade(0.86f), pale.Shade(1.05f)),
            Box(1.5f, 0.26f, 0.4f, 0.1f).At(0, 6.12f, 0.92f).Paint(pale.Shade(0.8f)),
            Loft(0.12f, (0.52f, 0.6f, 5.5f), (0.3f, 0.3f, 6.25f)).At(0, 0, 1.12f).Paint(pale, pale.Shade(1.12f)),
            .. Enumerable.Range(-3, 7).Select(BeardStrand),
            // The moustache.
            Tube(6, (new(0.06f, 5.56f, 1.42f), 0.17f), (new(0.6f, 5.42f, 1.32f), 0.17f), (new(1.05f, 4.9f, 1.15f), 0.03f))
                .BothSides()
                .Paint(pale, pale.Shade(1.2f)),
            Helmet(1.05f).At(0, 6.3f, 0.2f),
        ];
    });

    /// <summary>A strand of the statue's beard. Strand 0 is in the middle.</summary>
    private static Shape BeardStrand(int strand)
    {
        var (low, high) = strand % 2 == 0 ? (0.92f, 1.16f) : (0.78f, 1.02f);
        return Tube(6, (new(0.27f * strand, 5.62f, 1.12f - 0.09f * strand * strand), 0.2f),
            (new(0.29f * strand, 4.8f, 1.5f - 0.07f * strand * strand), 0.27f),
            (new(0.16f * strand, 3.85f + 0.1f * strand * strand, 1.62f), 0.05f))
            .Paint(High.Shade(low), High.Shade(high));
    }

    /// <summary>The eyes of the statue. They are a separate mesh, since they glow.</summary>
    public static Mesh KingStatueEyes => Once("Eyes of a stone king", static () =>
        [Icosphere(0.17f).Scale(1.3f, 0.7f, 0.7f).At(0.42f, 5.92f, 1.06f).BothSides()
            .Paint(Color.Hex("#FF8A2A"), Color.Hex("#FFE27A"))],
        Finish.Bright);

    /// <summary>
    /// Iron with golden bands and two large horns. The stone kings wear it, and it also sits on their castle.
    /// </summary>
    /// <param name="radius">Radius of the lower edge.</param>
    public static Shape Helmet(float radius)
    {
        var iron = Color.Hex("#6A5C94");
        var gold = CrownKeeps.Gold;
        return new Shape
        {
            // The dome, the golden edge and a band over the top.
            Lathe(14, (1, 0), (1.02f, 0.25f), (0.86f, 0.72f), (0.5f, 1.02f), (0, 1.12f)).Smooth(50)
                .Paint(iron.Shade(0.8f), iron.Shade(1.35f)),
            Lathe(14, (1.06f, -0.04f), (1.1f, 0.06f), (1.08f, 0.26f), (1, 0.3f)).Paint(gold.Shade(0.78f), gold),
            Tube(5, (new(0, 0.2f, 1.04f), 0.1f), (new(0, 0.74f, 0.86f), 0.1f), (new(0, 1.08f, 0.46f), 0.1f),
                (new(0, 1.16f, 0), 0.1f))
                .Paint(gold),
            // The horns in their golden sockets.
            Tube(8, (new(0.85f, 0.3f, 0), 0.3f), (new(1.5f, 0.36f, 0), 0.26f), (new(1.95f, 0.75f, 0.05f), 0.19f),
                (new(2, 1.4f, 0.08f), 0.1f), (new(1.85f, 1.85f, 0.08f), 0)).BothSides()
                .Paint(static (point, _) => Color.Lerp(Palette.Straw.Shade(0.82f), RaiderColors.Bone, Math.Clamp(point.Y, 0, 1))),
            Ring(0.29f, 0.07f, 10, 4).Turn(0, 90, 0).At(1.25f, 0.32f, 0).BothSides().Paint(gold),
        }.Scale(radius);
    }

    /// <summary>A laid table along X, with benches on both sides.</summary>
    public static Mesh Table => Once("Feast table", static () =>
    {
        var wood = Color.Hex("#8A5A52");
        var gold = CrownKeeps.Gold;
        var table = new Shape
        {
            // The table with its cloth.
            Box(0.2f, 0.8f, 0.9f, 0).At(1.6f, 0, 0).BothSides().Paint(wood.Shade(0.7f)),
            Box(4.4f, 0.12f, 1.2f, 0.03f).Up(0.8f).Paint(wood),
            Box(4.42f, 0.34f, 0.7f, 0).Up(0.61f).Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson),
            // The benches.
            Box(3.8f, 0.1f, 0.36f, 0.02f).At(0, 0.4f, 1.05f).Paint(wood, wood.Shade(1.2f)),
            Box(3.8f, 0.1f, 0.36f, 0.02f).At(0, 0.4f, -1.05f).Paint(wood, wood.Shade(1.2f)),
            Box(0.12f, 0.4f, 0.3f, 0).At(1.5f, 0, 1.05f).BothSides().Paint(wood.Shade(0.7f)),
            Box(0.12f, 0.4f, 0.3f, 0).At(1.5f, 0, -1.05f).BothSides().Paint(wood.Shade(0.7f)),
            // A boar, with an apple.
            Icosphere(0.4f, fine: true).Scale(1.5f, 0.8f, 0.9f).At(0, 1.22f, 0).Smooth(40)
                .Paint(Color.Hex("#8A4A2E"), Color.Hex("#D98A4A")),
            Icosphere(0.22f).Scale(1.3f, 1, 1).At(0.66f, 1.24f, 0).Paint(Color.Hex("#A85C38"), Color.Hex("#E09A58")),
            Icosphere(0.1f).At(0.95f, 1.2f, 0).Paint(Color.Hex("#E03A3A")),
        };

        // A plate and a goblet on opposite sides.
        foreach (var x in (float[])[-1.8f, -1.15f, 1.3f, 1.85f])
        {
            table.Add(Lathe(8, (0.1f, 0.95f), (0.24f, 1), (0.2f, 1.02f)).At(x, 0, 0.34f).Paint(gold));
            table.Add(Lathe(6, (0.1f, 0.95f), (0.04f, 1.03f), (0.04f, 1.1f), (0.12f, 1.25f)).At(x + 0.1f, 0, -0.34f)
                .Paint(gold.Shade(0.8f), gold));
        }

        return table;
    });
}
