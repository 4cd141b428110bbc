using Content.Models.Ships;
using static Content.Models.Baked;
using static Content.Models.Raiders.KeepParts;
using static Content.Models.Raiders.RaiderColors;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Huts, fires and other objects in the raiders' camps.</summary>
public static class CampGear
{
    private const float HutTop = 2.7f;

    private static readonly Rib[] HutRibs =
    [
        new(-1.8f, 0.05f, 0.62f, 1.8f), new(-1.35f, 0.58f, 0.26f, 1.55f), new(-0.7f, 1, 0.07f, 1.36f), new(0, 1.15f, 0, 1.3f),
        new(0.7f, 1, 0.07f, 1.36f), new(1.35f, 0.58f, 0.26f, 1.55f), new(1.8f, 0.05f, 0.62f, 1.8f),
    ];

    /// <summary>A long banner on a pole, which is visible from the sea.</summary>
    public static Mesh Standard => Once("Raider standard", () =>
    [
        // The pole, and the cloth on its rod.
        Lathe(6, (0.28f, 0), (0.2f, 0.25f), (0.07f, 0.3f), (0.06f, 4)).Paint(DarkTimber, Timber),
        Cylinder(0.05f, 1.3f, 5, 0).Turn(0, 0, 90).At(0.65f, 3.75f, 0.08f).Paint(Timber),
        Cloth(1.05f, 2.5f).At(0, 3.75f, 0.12f),
        // Golden tips.
        Lathe(4, (0.05f, 0), (0.15f, 0.16f), (0, 0.5f)).Up(3.95f).Paint(Palette.Gold),
        Icosphere(0.09f).At(0.66f, 3.75f, 0.08f).BothSides().Paint(Palette.Gold),
    ], Finish.Standing with { Darkening = 0.35f });

    /// <summary>A cloth with three folds. The emblem lies flat on the middle one.</summary>
    public static Shape Cloth(float width, float height)
    {
        var half = width / 2;
        var cloth = new Shape();
        float[] heights = [0, 0.3f, 0.72f, 1];
        float[] folds = [0, 0.1f, -0.04f, 0.2f];
        for (var row = 0; row < 4; row++)
        {
            // The lower edge is higher in the middle.
            foreach (var x in (ReadOnlySpan<float>)[-half, 0, half])
                cloth.AddPoint(new(x, -height * (row == 3 && x == 0 ? 0.84f : heights[row]), folds[row]));
        }

        for (var row = 0; row < 3; row++)
        {
            for (var side = 0; side < 2; side++)
            {
                var corner = row * 3 + side;
                cloth.AddQuad(corner + 3, corner + 4, corner + 1, corner, crease: 80);
                cloth.AddQuad(corner, corner + 1, corner + 4, corner + 3, crease: 80);
            }
        }

        // Angle of the middle fold, in degrees, for the emblem on it.
        var slope = MathF.Atan2(folds[2] - folds[1], -height * 0.42f);
        var emblemTilt = (MathF.PI - MathF.Abs(slope)) * 180 / MathF.PI;
        return
        [
            cloth.Paint(Palette.Crimson.Shade(0.84f), Palette.Crimson.Shade(1.12f)),
            Panel(width * 0.48f, width * 0.48f).Up(-width * 0.24f).Turn(0, 0, 45).Turn(emblemTilt, 0, 0)
                .At(0, -height * 0.51f, 0.07f).Paint(Palette.Gold),
            Box(width, 0.14f, 0.06f, 0).At(0, -0.22f, 0.03f).Paint(Palette.Gold),
        ];
    }

    /// <summary>An upturned boat on the shore in which raiders sleep. Planks and a hide close it.</summary>
    public static Mesh Tent(int kind) => Once($"Boat hut {kind}", () =>
    {
        var cream = Color.Hex("#F2DFBB");
        var (wood, stripe) = kind == 1 ? (Color.Hex("#C99A6B"), Palette.Crimson) : (Palette.Crimson.Shade(1.06f), cream);
        return
        [
            Hulls.Planked(HutRibs, 6, GetPlankColor).Turn(180, 0, 0).Up(HutTop),
            // Keel and stems are one beam, on whose ends the boat stands.
            Tube(6, (new(0, HutTop + 0.02f, 0), 0.11f), (new(0.7f, HutTop - 0.05f, 0), 0.11f),
                (new(1.35f, HutTop - 0.25f, 0), 0.11f), (new(1.78f, HutTop - 0.65f, 0), 0.11f), (new(1.9f, 1, 0), 0.1f),
                (new(1.75f, -0.1f, 0), 0.12f)).BothSides().Paint(DarkTimber, Timber),
            // Keeps daylight from shining through where planks have come loose.
            Ball(1, 10, 6).Scale(1.7f, 1.02f, 0.78f).Up(1.5f).Paint(DarkTimber),
            // The front, made of planks, and its entrance with a hide.
            Box(0.42f, 1.5f, 0.12f, 0.02f).At(-1.05f, -0.1f, 0.82f).Repeat(6, 0.42f, 0, 0).Jitter(0.03f, 3)
                .Paint(Timber.Shade(0.8f), Cut.Shade(0.8f)),
            Box(2.3f, 1.5f, 1.4f, 0).At(0, -0.1f, 0).Paint(DarkTimber, Timber),
            Card(Parts.Arch(0.84f, 1.2f)).At(0, 0, 0.93f).Paint(Palette.DarkViolet, Palette.Ink),
            Extrude([new(0, 0.05f), new(0.3f, 0), new(0.12f, 1.2f), new(0, 1.2f)], 0.06f).At(-0.42f, 0, 0.98f)
                .Paint(cream.Shade(0.8f), cream),
            // Shields on both sides of the entrance, and a skull above it.
            RoundShield(Palette.Crimson, cream).At(0.9f, 0.68f, 1.08f),
            RoundShield(cream, Palette.Crimson).At(-0.9f, 0.68f, 1.08f),
            Skull(0.8f).Turn(-20, 0, 0).At(0, 1.4f, 1.25f),
        ];

        Color? GetPlankColor(int rib, int row, int side)
        {
            var color = row % 2 == 0 ? wood : wood.Shade(0.84f);
            if (row == 4)
                color = stripe;
            return color.Shade(0.94f + 0.1f * SeededRandom.At(rib, row, side, 7));
        }
    });

    private static Shape RoundShield(Color color, Color cross) => new Shape
    {
        // The golden edge, the field with its bar, and the boss.
        Cylinder(0.42f, 0.08f, 12, 0).Turn(90, 0, 0).Paint(Palette.Gold),
        Cylinder(0.35f, 0.1f, 12, 0).Turn(90, 0, 0).Paint(color),
        Box(0.68f, 0.13f, 0.11f, 0).Up(-0.065f).At(0, 0, 0.055f).Paint(cross),
        Icosphere(0.12f).At(0, 0, 0.12f).Paint(Palette.Gold),
    }.Turn(-10, 0, 0);

    public static Mesh BrazierBowl => Once("Brazier", () =>
    [
        // Three legs, the bowl, and spikes on its edge.
        Tube(5, (new(0.5f, -0.1f, 0), 0.06f), (new(0.22f, 1, 0), 0.06f)).Around(3).Paint(Palette.Ink, Palette.DarkIron),
        Lathe(8, (0.2f, 0.95f), (0.5f, 1.15f), (0.56f, 1.42f), (0.46f, 1.42f), (0.4f, 1.25f))
            .Paint(Palette.Ink, Palette.DarkIron),
        Lathe(4, (0.06f, 0), (0, 0.26f)).Open(0, -1, 0).At(0, 1.4f, 0.52f).Around(6).Paint(Palette.Crimson),
    ]);

    /// <summary>A flame, which needs an emissive material.</summary>
    public static Mesh Flame => Once("Flame", () =>
    [
        Icosphere(0.34f).Scale(1, 0.45f, 1).Paint(Color.Hex("#FF4A1C"), Color.Hex("#FF8A2A")),
        Lathe(6, (0.3f, 0), (0.24f, 0.3f), (0.1f, 0.66f), (0, 1)).Twist(40).Bend(12)
            .Paint(Color.Hex("#FF6A1F"), Color.Hex("#FFC02E")),
        Lathe(5, (0.17f, 0.05f), (0.14f, 0.3f), (0, 0.66f)).At(0.18f, 0, 0.12f)
            .Paint(Color.Hex("#FFB428"), Color.Hex("#FFF3B0")),
        Lathe(5, (0.15f, 0.05f), (0.1f, 0.26f), (0, 0.52f)).At(-0.2f, 0, 0.08f)
            .Paint(Color.Hex("#FF8A24"), Color.Hex("#FFE27A")),
    ], Finish.Bright);

    public static Mesh Hearth => Once("Hearth", () =>
    [
        // Stones, logs, and three poles that lean against each other.
        Icosphere(0.2f).Jitter(0.03f).At(0, 0.08f, 0.66f).Around(9).Paint(Palette.Rock.Shade(0.7f), Palette.Rock),
        Parts.Log(0.1f, 1).Turn(20).Around(3),
        Tube(4, (new(0.8f, 0, 0), 0.045f), (new(0.05f, 1.7f, 0), 0.035f)).Around(3).Paint(DarkTimber, Timber),
    ]);

    /// <summary>A furnace with its chimney, and an anvil.</summary>
    public static Mesh Forge => Once("Raider forge", () =>
    [
        // The floor.
        Loft(0.4f, (5, 4, -0.4f), (4.7f, 3.7f, 0.22f)).Jitter(0.04f, 2).Paint(Stone.Shade(0.6f), Stone.Shade(0.95f))
            .Mottle(0.06f),
        // The furnace with its chimney and its glowing opening.
        Lathe(9, (1.5f, 0.1f), (1.42f, 0.9f), (1.05f, 1.7f), (0.62f, 2.15f), (0.5f, 3.7f), (0.68f, 3.8f), (0.68f, 4.1f),
            (0.46f, 4.1f)).At(-1.1f, 0, -0.6f)
            .Paint((point, _) => point.Y > 3.75f
                ? Stone.Shade(1.25f)
                : Color.Lerp(Stone.Shade(0.62f), Stone.Shade(1.05f), point.Y / 3)),
        Cylinder(0.45f, 0.06f, 9, 0).At(-1.1f, 4.06f, -0.6f).Paint(Color.Hex("#FF8A2A")),
        Extrude(Parts.Arch(0.78f, 1.25f), 0.4f).At(-1.1f, 0.2f, 0.72f).Paint(Stone.Shade(1.3f)),
        Card(Parts.Arch(0.6f, 1.08f)).At(-1.1f, 0.2f, 0.94f).Paint(Color.Hex("#FFF0A0"), Color.Hex("#FF6A1F")),
        // A roof on three posts.
        Box(0.17f, 1.95f, 0.17f, 0).At(2.15f, 0.2f, 1.25f).Paint(DarkTimber, Timber),
        Box(0.17f, 1.95f, 0.17f, 0).At(2.15f, 0.2f, -1.4f).Paint(DarkTimber, Timber),
        Box(0.17f, 1.95f, 0.17f, 0).At(0.3f, 0.2f, 1.25f).Paint(DarkTimber, Timber),
        HipRoof(2.1f, 1.15f, 2.5f, 0.35f, 3).At(1.2f, 2.1f, -0.35f).Shingled(Palette.Crimson),
        Lathe(4, (0.05f, 0), (0.14f, 0.16f), (0, 0.55f)).At(1.2f, 3.15f, -0.35f).Paint(Palette.Gold),
        // The anvil on a tree stump, with a glowing piece of iron.
        new Shape
        {
            Lathe(6, (0.34f, 0), (0.26f, 0.5f)).Paint(DarkTimber, Timber),
            Loft(0.05f, (0.4f, 0.3f, 0.5f), (0.34f, 0.26f, 0.64f), (0.85f, 0.36f, 0.72f), (0.9f, 0.38f, 0.92f))
                .Paint(Palette.DarkIron, Palette.Iron),
            Box(0.5f, 0.07f, 0.1f, 0).At(0.05f, 0.92f, 0).Paint(Color.Hex("#FFB03A")),
        }.At(0.9f, 0.2f, 1.75f),
        Parts.Barrel(0.8f).At(-2.3f, 0.2f, 1.1f),
        Parts.Shield(Palette.Crimson, 0.9f).Turn(-14, 0, 0).At(1.9f, 0.75f, 1.75f),
    ]);

    /// <summary>A tent in which fallen units recover.</summary>
    public static Mesh Infirmary => Once("Infirmary", static () =>
    [
        // The tent, its front and the entrance.
        Coverings.RoundRoof(2.4f, 1.7f, 2.8f, Bone, 0.1f),
        Card([new(-1.25f, 0), new(1.25f, 0), new(0.9f, 1.2f), new(0, 1.7f), new(-0.9f, 1.2f)]).At(0, 0, 1.4f)
            .Paint(Color.Hex("#CBBBA4"), Bone),
        Card(Parts.Arch(0.45f, 1.1f)).At(0, 0, 1.43f).Paint(Palette.DarkViolet, Palette.Ink),
        // Without these bands it looks like a snowdrift.
        Coverings.RoundRoof(2.5f, 1.75f, 0.2f, Palette.Crimson, 0.1f).At(0, 0, 0.95f),
        Coverings.RoundRoof(2.5f, 1.75f, 0.2f, Palette.Crimson, 0.1f).At(0, 0, -0.95f),
        Parts.HealersSign().Scale(0.7f).At(0, 1.75f, 1.6f),
        Cauldron().At(1.7f, 0, 1.1f),
    ]);

    public static Mesh Stores => Once("Raider stores", () =>
    [
        Parts.Crate(0.8f).Turn(12),
        Parts.Crate(0.62f).Turn(-20).At(0.05f, 0.8f, -0.05f),
        Parts.Barrel(0.9f).At(0.95f, 0, 0.1f),
        Parts.Barrel(0.8f).At(0.62f, 0, 0.85f),
        Parts.Sack(0.8f, Palette.Linen).At(-0.75f, 0, 0.3f),
        Parts.Sack(0.62f, Palette.Linen).At(-0.3f, 0, 0.85f),
    ]);

    public static Mesh Rack => Once("Weapon rack", () => new Shape
    {
        // The rack.
        Box(0.14f, 1.2f, 0.14f, 0).At(0.95f, 0, 0).BothSides().Paint(DarkTimber, Timber),
        Box(2.1f, 0.12f, 0.12f, 0).Up(0.95f).Paint(Timber),
        Box(2.1f, 0.12f, 0.4f, 0).Up(0.12f).Paint(Timber),
        // Four spears and a shield.
        new Shape
        {
            Cylinder(0.05f, 1.9f, 5, 0).Paint(Palette.PaleWood),
            Lathe(4, (0.13f, 0), (0, 0.45f)).Up(1.85f).Paint(Palette.Iron, Color.White),
        }.Turn(-12, 0, 0).At(-0.65f, 0.1f, 0.28f).Repeat(4, 0.42f, 0, 0),
        Parts.Shield(Palette.Crimson, 0.8f).Turn(-12, 0, 0).At(0, 0.55f, 0.4f),
    });

    public static Mesh Totem => Once("Skull pole", () =>
    [
        // The pole with its skull, and crimson rings and rags.
        Lathe(7, (0.3f, -0.2f), (0.2f, 0.4f), (0.17f, 2.3f)).Paint(DarkTimber, Timber),
        Skull(0.85f).At(0, 2.1f, 0.05f),
        Cylinder(0.24f, 0.14f, 7, 0).Up(1.6f).Repeat(2, 0, 0.24f, 0).Paint(Palette.Crimson),
        Extrude([new(0, 0), new(0.18f, -0.65f), new(0.05f, -0.5f), new(-0.1f, -0.75f)], 0.04f).At(0.12f, 1.65f, 0.2f)
            .BothSides().Paint(Palette.Crimson),
    ]);

    /// <summary>Arrows that missed their target.</summary>
    public static Shape Arrows()
    {
        var arrows = new Shape();
        for (var arrow = 0; arrow < 3; arrow++)
        {
            arrows.Add(new Shape
            {
                Cylinder(0.028f, 0.75f, 4, 0).Paint(Cut),
                Box(0.17f, 0.2f, 0.02f, 0).Up(0.58f).Paint(Palette.Crimson),
                Box(0.02f, 0.2f, 0.17f, 0).Up(0.58f).Paint(Bone),
            }.Turn(-28 + arrow * 6, arrow * 25, 0).At(arrow * 0.34f - 0.3f, -0.05f, arrow % 2 * 0.3f));
        }

        return arrows;
    }

    private static Shape Cauldron() =>
    [
        Lathe(8, (0.2f, 0.1f), (0.42f, 0.3f), (0.4f, 0.6f), (0.3f, 0.7f), (0.36f, 0.76f))
            .Paint(Palette.Ink, Palette.DarkIron),
        Lathe(8, (0.34f, 0.765f), (0, 0.8f)).Open(0, -1, 0).Paint(Color.Hex("#7BE05A")),
    ];
}
