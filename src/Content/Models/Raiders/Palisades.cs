using static Content.Models.Baked;
using static Content.Models.Raiders.KeepParts;
using static Content.Models.Raiders.RaiderColors;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Fences and fortifications of the raiders. All of them face Z.</summary>
public static class Palisades
{
    /// <summary>Stakes of different heights, with freshly cut tips. It fills 2.2 units.</summary>
    public static Mesh Wall(int seed) => Once($"Stake wall {seed}", () =>
    {
        var wall = new Shape();
        for (var stake = 0; stake < 5; stake++)
        {
            var random = SeededRandom.At(stake, 0, 0, seed);
            var height = 1.75f + 0.5f * random;
            var radius = 0.24f + 0.03f * (stake % 2);
            wall.Add(new Shape
            {
                Lathe(6, (radius, -0.4f), (radius * 0.94f, height - 0.45f)).Open(0, -1, 0)
                    .Paint(DarkTimber, Timber.Shade(0.92f + 0.2f * random)),
                Lathe(6, (radius * 0.94f, height - 0.45f), (0, height)).Open(0, -1, 0).Flat()
                    .Paint(Cut.Shade(0.86f), Cut),
            }.Turn(4 * (random - 0.5f), random * 60, 5 * (0.5f - random))
                .At(-0.88f + stake * 0.44f, 0, 0.04f * (stake % 2)));
        }

        // The beam that connects the stakes, with ropes around it.
        wall.Add(Box(2.3f, 0.17f, 0.12f, 0).Turn(0, 0, 2 - 4 * SeededRandom.At(0, 1, 0, seed)).At(0, 0.95f, 0.27f)
            .Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson));
        wall.Add(Box(0.09f, 0.3f, 0.1f, 0).At(-0.62f, 0.88f, 0.31f).Repeat(2, 1.24f, 0, 0).Paint(Rope));
        if (seed % 3 == 0)
            wall.Add(Parts.Shield(Palette.Crimson, 0.75f).At(0.1f, 1.05f, 0.38f));
        return wall;
    });

    /// <summary>The earth at the bottom of the stakes. It is white, to be tinted in the colour of the ground.</summary>
    public static Mesh Bank => Once("Stake bank", static () =>
        Lathe(12, (1.06f, -1), (0.92f, 0.3f), (0.55f, 0.78f), (0, 1)).Open(0, -1, 0).Scale(1.6f, 0.3f, 0.75f).Smooth()
            .Paint(Color.White.Shade(0.74f), Color.White.Shade(0.94f)), Finish.Bright);

    /// <summary>Two wide log towers with a bridge between them. The passage is 3.2 units wide.</summary>
    public static Mesh[] Gatehouse => Gates.InParts("Raider gatehouse", 2.85f, static _ =>
    [
        // The base, and a room of logs.
        Loft(0.3f, (2.7f, 2.5f, -0.4f), (2.3f, 2.1f, 0.55f)).Jitter(0.05f, 3)
            .Paint(Stone.Shade(0.72f), Stone.Shade(1.15f)).Mottle(0.06f),
        Logs(1.85f, 2).Up(0.4f),
        // The platform, with a roof on four posts.
        Box(2.5f, 0.2f, 2.3f, 0.04f).Up(2.35f).Paint(Timber, Cut.Shade(0.85f)),
        Stakes(2.35f, 0.6f).Up(2.5f),
        Box(0.17f, 1.1f, 0.17f, 0).At(0.85f, 2.5f, 0.8f).Around(4).Paint(DarkTimber),
        HipRoof(1.95f, 1.15f, 1.85f, 0.42f, 2).Up(3.5f).Shingled(Palette.Crimson),
        Lathe(4, (0.05f, 0), (0.15f, 0.16f), (0, 0.6f)).Up(4.55f).Paint(Palette.Gold),
        Parts.Banner(Palette.Crimson, 0.95f, 1.45f).At(0, 2.2f, 1.08f),
    ], static () =>
    [
        // The bridge, with a crimson board and spikes.
        Box(4, 0.24f, 0.9f, 0.04f).Up(2.75f).Paint(DarkTimber, Timber),
        Box(3.8f, 0.44f, 0.16f, 0.03f).At(0, 2.92f, 0.45f).Paint(Palette.Crimson.Shade(0.8f), Palette.Crimson),
        Lathe(5, (0.13f, 0), (0, 0.5f)).Open(0, -1, 0).At(-1.2f, 3.33f, 0.45f).Repeat(5, 0.6f, 0, 0).Paint(Cut),
        Skull(1).At(0, 2.6f, 0.62f),
        Gates.Boards(),
        Door().Turn(-68).At(1.8f, 0, 0.5f).BothSides(),
    ]);

    /// <summary>
    /// A tower on four legs, with space for an archer at a height of 2.5 units. It has no roof, so that the archer is
    /// visible.
    /// </summary>
    public static Mesh Watchtower => Once("Raider watchtower", () =>
    [
        // Four legs with diagonal braces.
        Tube(6, (new(1.25f, -0.3f, 1.25f), 0.19f), (new(0.8f, 2.5f, 0.8f), 0.15f)).Around(4).Paint(DarkTimber, Timber),
        Tube(4, (new(1.12f, 0.35f, 1.15f), 0.075f), (new(-0.9f, 1.9f, 0.95f), 0.075f)).Around(4).Paint(Timber),
        // The platform with its breastwork.
        Box(2.3f, 0.2f, 2.3f, 0.04f).Up(2.3f).Paint(Timber, Cut.Shade(0.85f)),
        Stakes(2.2f, 0.6f).Up(2.42f),
        Box(2.42f, 0.24f, 0.08f, 0.02f).At(0, 2.62f, 1.2f).Around(4).Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson),
        Parts.Flag(Palette.Crimson, 1.7f).At(0.98f, 2.4f, -0.98f).BothSides(),
        Parts.Banner(Palette.Crimson, 1, 1.35f).At(0, 2.35f, 1.15f),
        // A ladder.
        Box(0.08f, 2.5f, 0.08f, 0).Turn(-16, 0, 0).At(-0.25f, 0, -1.95f).Repeat(2, 0.5f, 0, 0).Paint(Cut.Shade(0.8f)),
        Box(0.5f, 0.07f, 0.07f, 0).At(0, 0.4f, -1.85f).Repeat(5, 0, 0.42f, 0.12f).Paint(Cut),
    ]);

    /// <summary>A drum between two posts, with a chain on it and a wheel to turn it.</summary>
    public static Mesh Winch => Once("Winch", static () =>
    {
        var wood = Color.Hex("#7A4B3F");
        var iron = Color.Hex("#5C5A78");
        var wheel = new Shape { Ring(0.62f, 0.09f, 12, 5).Paint(wood.Shade(1.15f)) };
        for (var spoke = 0; spoke < 3; spoke++)
            wheel.Add(Box(1.5f, 0.11f, 0.11f, 0).Turn(0, 0, spoke * 60).Paint(wood.Shade(1.3f)));
        return
        [
            // Two posts with a beam, the drum and the chain around it.
            Box(0.26f, 1.9f, 0.3f).At(0.75f, 0, 0).BothSides().Paint(wood.Shade(0.7f), wood),
            Box(2.1f, 0.24f, 0.36f).At(0, 1.8f, 0).Paint(Palette.Crimson),
            Cylinder(0.3f, 1.5f, 9).Turn(0, 0, 90).At(0.75f, 1.05f, 0).Paint(wood),
            Cylinder(0.37f, 0.6f, 9).Turn(0, 0, 90).At(0.3f, 1.05f, 0).Paint(iron),
            wheel.Turn(0, 90, 0).At(1.05f, 1.05f, 0),
            Box(2.2f, 0.2f, 0.9f).Paint(wood.Shade(0.8f)),
        ];
    });

    /// <summary>Crossed stakes that block a path.</summary>
    public static Mesh Spikes => Once("Spikes", () =>
    {
        var spikes = new Shape
        {
            // The log that holds the stakes.
            Cylinder(0.15f, 2.7f, 7, 0).Turn(0, 0, 90).At(1.35f, 0.62f, 0).Paint(DarkTimber, Timber),
        };

        for (var stake = 0; stake < 6; stake++)
        {
            spikes.Add(new Shape
            {
                Lathe(6, (0.14f, 0), (0.13f, 1.65f)).Paint(DarkTimber, Timber.Shade(1.1f)),
                Lathe(6, (0.13f, 1.65f), (0, 2.1f)).Open(0, -1, 0).Flat().Paint(Cut.Shade(0.9f), Cut),
            }.Up(-0.85f).Turn(stake % 2 == 0 ? 46 : -46, 0, 0).At(-1.05f + stake * 0.42f, 0.66f, 0));
        }

        // Ropes.
        spikes.Add(Cylinder(0.2f, 0.16f, 7, 0).Turn(0, 0, 90).At(-0.76f, 0.62f, 0).Repeat(3, 0.84f, 0, 0).Paint(Rope));
        return spikes;
    });

    /// <summary>A log across a rising path. People can walk over it.</summary>
    public static Mesh Step => Once("Step", static () => new Shape
    {
        Cylinder(0.15f, 3.5f, 7, 0).Turn(0, 0, 90).At(1.75f, 0.06f, 0).Paint(Timber.Shade(0.8f), Cut.Shade(0.85f)),
        Lathe(5, (0.1f, -0.2f), (0.09f, 0.34f), (0, 0.42f)).At(1.63f, 0, -0.16f).BothSides().Paint(Timber, Cut),
    }.Soft());

    /// <summary>A bridge of black beams and chains, along Z.</summary>
    public static Mesh Span => Once("Span", () =>
    {
        static Vector3 Arc(Vector3 point) => point with { Y = point.Y + 0.5f * (1 - point.Z * point.Z / 6.2f) };
        return
        [
            // The planks and the beams at their ends.
            Box(3.6f, 0.2f, 0.5f, 0.04f).At(0, 0, -2.3f).Repeat(9, 0, 0, 0.575f).Warp(Arc)
                .Paint(Timber.Shade(0.85f), Cut.Shade(0.78f)).Mottle(0.1f),
            Box(0.3f, 0.3f, 0.9f, 0).At(1.75f, 0.08f, -2.2f).Repeat(6, 0, 0, 0.88f).Warp(Arc).BothSides()
                .Paint(DarkTimber),
            // Posts with a rope.
            new Shape
            {
                Lathe(6, (0.24f, -0.5f), (0.2f, 1.05f)).Paint(DarkTimber, Timber),
                Lathe(6, (0.26f, 1), (0.2f, 1.2f), (0, 1.5f)).Paint(Palette.Crimson),
            }.At(1.78f, 0.05f, -2.3f).Repeat(3, 0, 0, 2.3f).Warp(Arc).BothSides(),
            Tube(5, (new(1.78f, 0.95f, -2.3f), 0.06f), (new(1.78f, 0.95f, -1.15f), 0.06f), (new(1.78f, 1.4f, 0), 0.06f),
                (new(1.78f, 0.95f, 1.15f), 0.06f), (new(1.78f, 0.95f, 2.3f), 0.06f)).BothSides().Paint(Rope),
        ];
    });

    public static Shape Door() =>
    [
        Box(1.4f, 2.3f, 0.18f, 0.03f).At(-0.7f, 0.1f, 0).Paint(DarkTimber, Timber),
        Box(1.4f, 0.18f, 0.26f, 0).At(-0.7f, 0.5f, 0).Repeat(2, 0, 1.2f, 0).Paint(Palette.DarkIron),
    ];

    /// <summary>A square room of upright logs.</summary>
    private static Shape Logs(float size, float height)
    {
        var logs = new Shape();
        for (var log = 0; log < 5; log++)
        {
            logs.Add(Lathe(5, (size * 0.115f, 0), (size * 0.108f, height)).At(-size / 2 + log * size / 4.4f, 0, size / 2)
                .Paint(DarkTimber, Timber.Shade(0.88f + 0.2f * SeededRandom.At(log, 5, 5, 2))));
        }

        return [logs.Around(4), Box(size * 1.16f, 0.16f, size * 1.16f, 0).Up(height * 0.5f).Paint(Palette.Crimson)];
    }

    /// <summary>A breastwork of short stakes around a platform.</summary>
    public static Shape Stakes(float size, float height)
    {
        var row = new Shape();
        for (var stake = 0; stake < 5; stake++)
        {
            row.Add(Lathe(4, (0.19f, 0), (0.18f, height - 0.2f), (0, height + 0.12f * (stake % 2)))
                .At(-size / 2 + (stake + 0.1f) * size / 5, 0, size / 2)
                .Paint((point, _) => point.Y > height - 0.25f ? Cut : Timber));
        }

        return row.Around(4);
    }
}
