using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Landmarks;

/// <summary>Objects on an old quay.</summary>
public static class OldHarbour
{
    public static readonly Color Low = Color.Hex("#6C7388");
    public static readonly Color High = Color.Hex("#C6CAD6");
    private static readonly Color Wood = Color.Hex("#7A5244");
    private static readonly Color Cut = Color.Hex("#E3B983");
    private static readonly Color Yarn = Color.Hex("#E9D6A8");
    private static readonly Color Copper = Color.Hex("#6FC4A8");

    /// <summary>A crane with a treadwheel. Its arm points along Z.</summary>
    public static Mesh Crane(int load) => Once($"Crane {load}", () =>
    {
        return
        [
            // The base and the post with its braces.
            Loft(0.25f, (2.5f, 2.5f, -0.1f), (2.2f, 2.2f, 0.35f)).Paint(Low, High),
            Box(0.42f, 3.5f, 0.42f, 0.04f).Up(0.3f).Paint(Wood.Shade(0.8f), Wood),
            Tube(5, (new(0.9f, 0.3f, 0.2f), 0.12f), (new(0, 2.3f, 0), 0.12f)).BothSides().Paint(Wood),
            // The arm.
            Box(0.34f, 0.34f, 4.9f, 0.04f).Turn(-24, 0, 0).At(0, 3.88f, 1.65f).Paint(Wood, Cut),
            Tube(5, (new(0, 2.2f, 0.1f), 0.11f), (new(0, 4.3f, 2.3f), 0.1f)).Paint(Wood),
            // The treadwheel.
            new Shape
            {
                Ring(1, 0.1f, 14, 4).Paint(Cut), Ring(1, 0.1f, 14, 4).At(0, 0, 0.62f).Paint(Cut),
                Box(0.16f, 0.06f, 0.7f, 0).At(0, 0.95f, 0.31f).Paint(Wood),
                Box(1.9f, 0.1f, 0.08f, 0).Paint(Wood),
                Box(1.9f, 0.1f, 0.08f, 0).Turn(0, 0, 60).Paint(Wood),
                Box(1.9f, 0.1f, 0.08f, 0).Turn(0, 0, 120).Paint(Wood),
            }.Turn(90).At(0.32f, 1.45f, 1.15f),
            // The pulley and the ropes.
            Cylinder(0.24f, 0.2f, 9, 0).Turn(0, 0, 90).At(0.1f, 4.86f, 3.8f).Paint(Palette.DarkIron),
            Tube(3, (new(0, 4.85f, 3.95f), 0.035f), (new(0, 2.2f, 3.95f), 0.035f)).Paint(Color.Hex("#E3C48D")),
            Tube(3, (new(0, 4.95f, 3.8f), 0.035f), (new(0, 1.6f, 1.2f), 0.035f)).Paint(Color.Hex("#E3C48D")),
            // The load: a crate, or two barrels.
            load == 0
                ? new Shape
                {
                    Parts.Crate(1.05f).Up(1),
                    Tube(3, (new(0.45f, 2.05f, 0.45f), 0.03f), (new(0, 2.5f, 0), 0.03f)).Around(4)
                        .Paint(Color.Hex("#E3C48D")),
                }.At(0, -0.2f, 3.95f)
                : new Shape
                {
                    Parts.Barrel(1).Turn(0, 0, 90).At(0.4f, 1.5f, 0),
                    Parts.Barrel(1).Turn(0, 0, 90).At(0.4f, 1.5f, 0.6f),
                }.At(0, 0, 3.7f),
            Parts.Flag(Palette.Crimson, 0.7f).At(0, 3.9f, -0.3f),
        ];
    });

    /// <summary>The colour of old copper: dark in the folds, and pale where light comes from the front.</summary>
    private static Color Patina(Vector3 point, Vector3 normal)
    {
        var lit = Color.Lerp(Copper, Color.Hex("#CFF0DA"), Math.Clamp(normal.Z * 0.7f, 0, 1));
        var light = Math.Clamp(0.42f + 0.5f * normal.Z + 0.1f * MathF.Sin(point.Y * 5), 0, 1);
        return Color.Lerp(Color.Hex("#2B6468"), lit, light);
    }

    /// <summary>The head of a huge statue that once stood above the harbour. It now lies in the basin.</summary>
    public static Shape Head()
    {
        var beard = new Shape();
        for (var strand = 0; strand < 7; strand++)
        {
            var x = -1.08f + strand * 0.36f;
            var length = 1.15f - 0.28f * MathF.Abs(strand - 3);
            beard.Add(Tube(6, (new(x, -0.55f, 1.12f - 0.22f * MathF.Abs(x)), 0.3f),
                (new(x * 0.98f, -1.15f, 1.3f - 0.22f * MathF.Abs(x)), 0.34f),
                (new(x * 0.7f + 0.1f, -1.2f - length * 0.75f, 1.15f), 0.24f),
                (new(x * 0.5f, -1.35f - length, 1.35f), 0.03f)));
        }

        return
        [
            new Shape
            {
                // Head, nose, brows and eyes.
                Ball(1.5f, 16, 11).Scale(0.98f, 1.1f, 1.02f).Smooth(60),
                Ball(0.42f, 10, 7).Scale(0.85f, 1, 1).At(0, 0.02f, 1.6f),
                Tube(6, (new(0, 0.35f, 1.45f), 0.2f), (new(0, 0.05f, 1.62f), 0.28f)),
                Tube(7, (new(0.2f, 0.62f, 1.5f), 0.17f), (new(0.66f, 0.74f, 1.4f), 0.22f),
                    (new(1.14f, 0.46f, 0.98f), 0.1f)).BothSides(),
                Ball(0.26f, 9, 6).Scale(1.25f, 0.8f, 0.6f).At(0.58f, 0.26f, 1.36f).BothSides(),
                // A moustache like two waves.
                Tube(7, (new(0, -0.42f, 1.56f), 0.2f), (new(0.55f, -0.52f, 1.46f), 0.27f),
                    (new(1.05f, -0.34f, 1.15f), 0.18f), (new(1.42f, -0.02f, 0.95f), 0.03f)).BothSides(),
                beard,
            }.Paint(Patina),
            // The lower lids.
            Tube(5, (new(0.32f, 0.16f, 1.5f), 0.04f), (new(0.58f, 0.08f, 1.54f), 0.06f),
                (new(0.86f, 0.16f, 1.36f), 0.04f)).BothSides().Paint(Color.Hex("#1F4A52")),
            // A rain hat with a long brim at the back.
            Lathe(16, (2.15f, 0), (2.2f, 0.12f), (1.6f, 0.3f), (1.5f, 0.9f), (1.05f, 1.4f), (0, 1.62f))
                .Warp(point => point with
                {
                    Z = point.Z < 0 && point.Y < 0.2f ? point.Z * 1.3f : point.Z,
                    Y = point.Y - 0.1f * MathF.Abs(point.X),
                }).Smooth(40)
                .Turn(-16, 0, 0).At(0, 0.78f, 0.12f).Paint((point, normal) => Patina(point, normal).Shade(0.9f)),
            Lathe(16, (1.62f, 0.3f), (1.56f, 0.58f)).Open(0, 1, 0).Open(0, -1, 0).Turn(-16, 0, 0).At(0, 0.78f, 0.12f)
                .Paint(Palette.Gold.Shade(0.8f), Palette.Gold),
        ];
    }

    /// <summary>A brass arrow in the pavement, which points north.</summary>
    public static Mesh Arrow => Once("Brass arrow", static () =>
        Extrude([new(-0.62f, -0.3f), new(0, 0.12f), new(0.62f, -0.3f), new(0.62f, 0.02f), new(0, 0.44f),
            new(-0.62f, 0.02f)], 0.05f).Turn(90, 0, 0).Paint(Palette.Gold), Finish.Bright);

    /// <summary>The shoulders of the statue, just above the water.</summary>
    public static Shape Shoulders() =>
    [
        Ball(1.5f, 12, 6).Scale(1.75f, 0.42f, 0.8f).Smooth(50).Paint(Patina),
        Lathe(12, (1.05f, 0.2f), (0.95f, 0.7f)).Open(0, 1, 0).Open(0, -1, 0)
            .Paint(Palette.Gold.Shade(0.8f), Palette.Gold),
    ];

    /// <summary>Foam where the sea meets the shoulders.</summary>
    public static Shape Foam() =>
        Lathe(26, (2.9f, 0), (2.66f, 0.02f)).Open(0, -1, 0).Warp(static point =>
            point with { Z = point.Z * 0.5f } * (1 + 0.03f * MathF.Sin(7 * MathF.Atan2(point.Z, point.X))))
            .Paint(Color.Hex("#F6FBFF"));

    /// <summary>The hand of the statue, which still holds the harbour light.</summary>
    public static Shape Hand()
    {
        var hand = new Shape
        {
            // The wrist and the palm.
            Lathe(10, (0.95f, -0.6f), (0.72f, 0.5f), (0.64f, 1.1f)),
            Loft(0.35f, (1.3f, 0.9f, 0.9f), (1.75f, 0.95f, 1.5f), (1.8f, 0.8f, 2.15f)),
        };

        for (var finger = 0; finger < 4; finger++)
        {
            var x = -0.66f + finger * 0.44f;
            hand.Add(Tube(7, (new(x, 2, 0), 0.25f), (new(x * 1.12f, 2.6f, 0.12f), 0.25f),
                (new(x * 1.1f, 3, 0.5f), 0.22f), (new(x * 0.9f, 2.95f, 0.95f), 0.17f)));
        }

        // The thumb.
        hand.Add(Tube(7, (new(0.8f, 1.45f, 0.1f), 0.3f), (new(1.15f, 1.95f, 0.5f), 0.27f),
            (new(0.85f, 2.45f, 0.95f), 0.2f)));
        return
        [
            hand.Smooth(50).Paint((point, normal) =>
            {
                var lit = Color.Lerp(Copper, Color.Hex("#C9F0D8"), Math.Clamp(normal.Y, 0, 0.7f));
                return Color.Lerp(Color.Hex("#2F6F70"), lit, Math.Clamp(point.Y / 2.4f + 0.15f, 0, 1));
            }),
            // A golden bracelet, and the bowl of the light.
            Lathe(11, (0.8f, 0.5f), (0.78f, 0.75f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
            Lathe(9, (0.2f, 2.1f), (0.55f, 2.5f), (0.66f, 3), (0.54f, 3), (0.46f, 2.7f)).At(0, 0.15f, 0.75f)
                .Paint(Palette.Gold.Shade(0.7f), Palette.Gold),
        ];
    }

    /// <summary>Nets that hang between two posts.</summary>
    public static Shape Nets() =>
    [
        // The posts and the rod between them.
        Lathe(6, (0.12f, -0.2f), (0.1f, 1.7f)).At(1.5f, 0, 0).BothSides().Paint(Wood, Cut),
        Cylinder(0.06f, 3.3f, 5, 0).Turn(0, 0, 90).At(1.65f, 1.6f, 0).Paint(Wood),
        // The net with its floats.
        Box(0.035f, 1.25f, 0.035f, 0).Turn(14, 0, 0).At(-1.35f, 0.38f, -0.3f).Repeat(10, 0.3f, 0, 0).Paint(Yarn),
        Box(2.75f, 0.035f, 0.035f, 0).At(0, 0.5f, -0.28f).Repeat(4, 0, 0.3f, 0.08f).Paint(Yarn),
        Icosphere(0.11f).At(-1.35f, 0.36f, -0.32f).Repeat(5, 0.67f, 0, 0).Paint(Palette.Crimson),
    ];

    /// <summary>An anchor as tall as a person.</summary>
    public static Shape Anchor() =>
    [
        // The base.
        Loft(0.3f, (2.6f, 1.8f, -0.2f), (2.3f, 1.5f, 0.35f)).Paint(Low, High),
        // The shank, and the arms with their flukes.
        Tube(7, (new(0, 0.5f, 0), 0.2f), (new(0, 2.9f, 0), 0.15f)).Paint(Palette.Ink, Palette.DarkIron),
        Tube(7, (new(0, 0.5f, 0), 0.22f), (new(0.7f, 0.72f, 0), 0.2f), (new(1.25f, 1.4f, 0), 0.12f),
            (new(1.4f, 1.75f, 0), 0.02f)).BothSides().Paint(Palette.Ink, Palette.DarkIron),
        Extrude([new(0, 0), new(0.5f, 0.05f), new(0.05f, 0.55f)], 0.16f).At(0.95f, 1.3f, 0).BothSides()
            .Paint(Palette.DarkIron),
        // The wooden stock and the ring.
        Cylinder(0.12f, 1.7f, 6, 0).Turn(0, 0, 90).At(0.85f, 2.45f, 0).Paint(Wood, Cut),
        Ring(0.26f, 0.07f, 10, 5).Up(3.1f).Paint(Palette.Gold),
    ];
}
