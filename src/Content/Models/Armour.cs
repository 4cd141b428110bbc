using static Content.Models.Ornaments;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Ranks of the equipment that the hero wears, or null for none.</summary>
public readonly record struct EquippedRanks(int? Helmet, int? Armor, int? Boots);

/// <summary>The equipment that the hero wears over his clothes. It never covers his face.</summary>
internal static class Armour
{
    private const float HelmetTilt = 28;

    /// <summary>A worn helmet. Its origin is the middle of the head.</summary>
    public static Shape Helmet(int rank)
    {
        var trim = Trim.Of(rank);
        var helmet = new Shape
        {
            // The dome and the band around it.
            Lathe(9, (0.39f, -0.05f), (0.43f, 0.05f), (0.38f, 0.26f), (0.22f, 0.4f), (0, 0.46f)).Smooth(80).Open(0, -1, 0)
                .Paint(trim.Plate.Shade(0.88f), trim.Plate.Shade(1.08f)),
            Lathe(9, (0.465f, 0), (0.45f, 0.12f)).Open(0, 1, 0).Open(0, -1, 0).Smooth(80)
                .Paint(rank == 0 ? Palette.Gold : trim.Fitting),
        }.Turn(-HelmetTilt, 0, 0);

        // The cheek guards.
        helmet.Add(Box(0.22f, rank == 0 ? 0.22f : 0.34f, 0.05f, 0).Taper(1.25f, 1).Up(-0.34f).Turn(14, 0, 0)
            .At(0, 0.06f, 0.39f).Turn(72).BothSides().Paint(trim.Plate.Shade(0.9f), trim.Plate));
        if (rank == 0)
            return helmet;

        helmet.Add(Crest(0.07f + rank * 0.02f).Paint(trim.Wrap.Shade(0.85f), trim.Wrap));
        helmet.Add(Gem(0.07f + rank * 0.012f, trim).Turn(-HelmetTilt, 0, 0).At(0, 0.26f, 0.41f));
        if (rank == 2)
            helmet.Add(Spike(0.09f, 0.34f).Turn(0, 0, -40).At(0.36f, 0.12f, 0).BothSides().Paint(trim.Fitting));
        if (rank >= 3)
            helmet.Add(Wing().Scale(0.85f, 1.1f, 1).Turn(24).At(0.36f, 0.06f, 0.06f).BothSides().Paint(trim.Fitting));
        return helmet;
    }

    /// <summary>The dark inside of a helmet that isn't worn.</summary>
    public static Shape Inside() => Ball(0.36f, 8, 4).Open(0, 1, 0).Scale(1, 0.8f, 0.9f).Paint(Palette.Ink);

    /// <summary>The armour of the chest. Its origin is at the hips.</summary>
    public static Shape Plate(int rank)
    {
        var trim = Trim.Of(rank);
        var plate = new Shape
        {
            // The cuirass and its collar.
            Loft(0.15f, (0.62f, 0.51f, 0.13f), (0.67f, 0.55f, 0.34f), (0.58f, 0.49f, 0.5f), (0.4f, 0.36f, 0.58f)).Smooth(80)
                .At(0, 0, 0.03f).Open(0, -1, 0).Paint(rank == 0 ? Palette.Leather : trim.Plate.Shade(0.88f),
                    rank == 0 ? Palette.Wood : trim.Plate),
            Loft(0.13f, (0.46f, 0.42f, 0.52f), (0.42f, 0.38f, 0.62f)).Open(0, -1, 0).Open(0, 1, 0).Smooth(80)
                .Paint(rank == 0 ? trim.Plate : trim.Fitting),
        };
        if (rank == 0)
            return plate;

        // A gem on a lozenge.
        plate.Add(Extrude([new(0, 0.17f), new(0.14f, 0.03f), new(0, -0.15f), new(-0.14f, 0.03f)], 0.06f).Open(0, 0, -1)
            .At(0, 0.33f, 0.3f).Paint(trim.Wrap));
        return plate.Add(Gem(0.05f + rank * 0.016f, trim).At(0, 0.34f, 0.34f));
    }

    /// <summary>The armour of the right shoulder.</summary>
    public static Shape Pauldron(int rank)
    {
        var trim = Trim.Of(rank);
        var pauldron = Lathe(6, (0.22f, -0.08f), (0.2f, 0.08f), (0.1f, 0.19f), (0, 0.21f)).Scale(1 + 0.05f * rank).Smooth(40)
            .At(0.03f, 0, 0).Paint(rank == 0 ? trim.Plate : trim.Fitting.Shade(0.9f), rank == 0 ? trim.Edge : trim.Fitting);
        if (rank == 2)
            pauldron.Add(Spike(0.08f, 0.22f).Turn(0, 0, -35).At(0.12f, 0.12f, 0).Paint(trim.Fitting));
        if (rank >= 3)
            pauldron.Add(Wing().Scale(0.6f, 0.7f, 1).Turn(20).At(0.06f, 0.1f, -0.04f).Paint(trim.Fitting));
        return pauldron;
    }

    /// <summary>The right boot, with its sole at the origin.</summary>
    public static Shape Boot(int rank, float height = 0.27f)
    {
        var trim = Trim.Of(rank);
        var (low, high) = rank switch
        {
            0 => (Palette.Soil, Palette.Wood),
            >= 3 => (trim.Plate.Shade(0.88f), trim.Plate),
            _ => (trim.Grip, trim.Wrap),
        };
        var boot = new Shape
        {
            // The foot and the leg.
            Loft(0.08f, (0.27f, 0.42f, 0), (0.28f, 0.42f, 0.09f), (0.23f, 0.26f, 0.2f)).Smooth(80)
                .Warp(static point => point with { Z = point.Z + 0.35f * (0.2f - point.Y) }),
            Loft(0.07f, (0.23f, 0.26f, 0.16f), (0.24f, 0.27f, height - 0.02f)).Open(0, -1, 0).Smooth(80),
        }.Paint(low, high);

        // The cuff.
        boot.Add(Loft(0.07f, (0.27f, 0.31f, height - 0.08f), (0.28f, 0.32f, height))
            .Paint(rank == 0 ? Palette.Cloth : trim.Fitting));
        if (rank < 2)
            return boot;

        boot.Add(Gem(0.055f, trim).At(0, height - 0.05f, 0.17f));
        return boot.Add(Wing().Scale(0.2f + rank * 0.1f).Turn(40).At(0.1f, 0.1f, -0.04f).Paint(trim.Fitting));
    }

    /// <summary>A crest that runs over the helmet from front to back.</summary>
    private static Shape Crest(float size) => Tube(5, (new(0, 0.4f, 0.16f), size * 0.5f), (new(0, 0.5f + size, 0.1f), size),
        (new(0, 0.52f + size, -0.16f), size * 1.2f), (new(0, 0.3f, -0.42f), size), (new(0, 0.08f, -0.5f), 0.02f));
}
