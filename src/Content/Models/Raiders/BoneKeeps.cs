using Content.Models.Landmarks;
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Whale Rest: buildings of bones and hides, since no trees grow there.</summary>
public static class BoneKeeps
{
    private static readonly Color Linen = Color.Hex("#F2DFBB");

    /// <summary>The outline of the right side of the roof, from the eaves to the ridge.</summary>
    private static readonly Vector2[] Eaves = [new(4.1f, -0.3f), new(3.75f, 0.7f), new(2.9f, 2), new(1.9f, 3.3f)];

    private static readonly Vector2[] Ridge = [new(2.25f, 3), new(1.2f, 4.3f), new(0, 5.5f)];

    /// <summary>A hall of hides, as steep as a tent, with the tail of the whale on its gable.</summary>
    public static Shape TailHall()
    {
        var hall = new Shape
        {
            // The wall below the gable.
            Extrude([new(-3.7f, -0.3f), new(3.7f, -0.3f), new(2.7f, 2), new(1.7f, 3.3f), new(0, 5.1f), new(-1.7f, 3.3f),
                new(-2.7f, 2)], 4.6f).At(0, 0, 0.6f)
                .Paint(static (point, _) => point.Y > 2.9f
                    ? Whale.Hide
                    : Color.Lerp(Whale.Hide.Shade(0.75f), Linen, point.Y / 3)),
            Cover(Eaves, 4.9f, 0.7f).BothSides(),
            Cover(Ridge, 4.95f, 0.85f).BothSides(),
        };

        // Ribs hold the hides down.
        foreach (var z in (ReadOnlySpan<float>)[-1.5f, 0.8f, 3.15f])
        {
            hall.Add(Tube(6, [.. Eaves[..3].Concat(Ridge[1..])
                .Select((at, i) => (new Vector3(at.X + 0.16f, at.Y + 0.1f, z), 0.24f - 0.02f * i))])
                .Paint(Whale.Bone.Shade(0.8f), Whale.Bone).BothSides());
        }

        return
        [
            hall,
            Tail().At(0, 5.1f, 3.2f),
            KeepParts.KeepGate(Whale.Bone.Shade(0.86f), Color.Hex("#FFB04A")).Scale(0.95f, 0.8f, 1).At(0, 0, 3.7f),
            Tusk().At(2.35f, 0, 4.6f).BothSides(),
            Yurt(1.55f).At(5.4f, 0, 2.1f).BothSides(),
            Parts.Banner(Palette.Crimson, 0.85f, 1.5f).At(2.35f, 2.4f, 3.35f).BothSides(),
        ];
    }

    /// <summary>Hides sewn together in rows.</summary>
    private static Shape Cover(Vector2[] line, float depth, float z) =>
        Extrude([.. line, .. line.Reverse().Select(static at => at - new Vector2(0.22f, 0.2f))], depth).At(0, 0, z)
            .Paint(static (point, _) => (int)MathF.Floor(point.Y / 0.92f + 9) % 3 == 0
                ? Linen
                : Palette.Crimson.Shade(0.84f + 0.05f * MathF.Max(0, point.Y)));

    /// <summary>Both flukes, as they look when a whale dives.</summary>
    private static Shape Tail() => Extrude([new(0.2f, -0.6f), new(0.3f, 0.1f), new(0.9f, 0.55f), new(2.5f, 0.95f),
        new(2, 0.1f), new(1.2f, -0.25f), new(0.62f, -0.7f)], 0.3f, 0.08f)
            .Paint(Whale.Bone.Shade(0.82f), Color.White).BothSides();

    private static Shape Tusk() => Tube(7, (new(0.3f, -0.3f, 0), 0.36f), (new(0.75f, 0.9f, 0.2f), 0.33f),
        (new(0.8f, 2.1f, 0.4f), 0.26f), (new(0.3f, 3.2f, 0.5f), 0.17f), (new(-0.45f, 3.85f, 0.5f), 0)).Smooth()
            .Paint(Whale.Bone.Shade(0.75f), Color.White);

    /// <summary>A round tent of hides.</summary>
    private static Shape Yurt(float radius) =>
    [
        // The wall with a crimson band, the roof, and tusks around them.
        Lathe(10, (radius * 1.1f, -0.4f), (radius, 0.2f), (radius * 1.04f, 1.5f)).Paint(Linen.Shade(0.72f), Linen),
        Lathe(10, (radius * 1.05f, 0.8f), (radius * 1.06f, 1.1f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
        Coverings.ConeRoof(radius * 1.36f, 1.6f, Palette.Crimson, 2).Up(1.4f),
        Tube(5, (new(0, -0.2f, radius * 1.1f), 0.13f), (new(0, 1.2f, radius * 1.3f), 0.11f),
            (new(0, 2.1f, radius * 1.05f), 0)).Turn(30).Around(6).Paint(Whale.Bone.Shade(0.8f), Whale.Bone),
    ];

    /// <summary>Tusks tied together, 3.4 units wide.</summary>
    public static Mesh Grate => Once("Tusk grate", static () =>
    {
        var grate = new Shape
        {
            Box(3.6f, 0.2f, 0.24f, 0.03f).At(0, 0.55f, 0).Repeat(2, 0, 0.85f, 0).Paint(Palette.DarkCrimson, Palette.Crimson),
        };

        for (var tusk = 0; tusk < 7; tusk++)
        {
            grate.Add(Lathe(6, (0.2f, -0.2f), (0.19f, 1.3f), (0, 2.15f - 0.2f * (tusk % 2))).Turn(0, 0, tusk % 2 * 6 - 3)
                .At(-1.5f + tusk * 0.5f, 0, 0.05f * (tusk % 2)).Paint(Whale.Bone.Shade(0.78f), Color.White));
        }

        return [grate, Parts.Shield(Palette.Crimson, 1.05f).At(0, 0.7f, 0.25f)];
    });
}
