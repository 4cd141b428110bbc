using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// The hero stands on one of these to do something: a round slab of pale stone with a ring. Even from a distance, the
/// colour of the ring shows whether he pays there, delivers goods, or does neither.
/// </summary>
public static class SteppingStone
{
    /// <summary>Blue: the hero gives nothing here.</summary>
    public static Mesh Slab => field ??= Make("Stepping stone", Color.Hex("#6C99DC"));

    /// <summary>Red: the hero pays a price here.</summary>
    public static Mesh Toll => field ??= Make("Toll stone", Color.Hex("#D8583F"));

    /// <summary>Golden: the hero delivers goods here.</summary>
    public static Mesh Trade => field ??= Make("Trading stone", Color.Hex("#E08E12"), Color.Hex("#FFD45C"));

    public static bool Is(Mesh? mesh) => mesh == Slab || mesh == Toll || mesh == Trade;

    private static Mesh Make(string name, Color ring, Color? middle = null) => new Shape
    {
        Lathe(18, (0.96f, -0.2f), (0.92f, 0.04f), (0.87f, 0.075f), (0.78f, 0.08f))
            .Paint(Color.Hex("#C9B48F"), Color.Hex("#F0DFBC")),
        Lathe(18, (0.79f, 0.07f), (0.77f, 0.085f), (0.66f, 0.085f)).Open(0, -1, 0).Paint(ring),
        Lathe(18, (0.67f, 0.07f), (0.65f, 0.09f), (0.34f, 0.094f), (0, 0.095f)).Open(0, -1, 0)
            .Paint(middle ?? Color.Hex("#F3E3C0")),
    }.ToMesh(name, Finish.Standing with { Darkening = 0 });
}
