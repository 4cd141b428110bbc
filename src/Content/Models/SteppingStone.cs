using Engine.Drawing;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// Where the hero can do something, he stands on one of these: a round slab of pale stone with a blue ring, like those
/// before the castle.
/// </summary>
public static class SteppingStone
{
    public static Mesh Slab => field ??= new Engine.Modelling.Shape
    {
        Lathe(18, (0.96f, -0.2f), (0.92f, 0.04f), (0.87f, 0.075f), (0.78f, 0.08f)).Paint(Color.Hex("#C9B48F"), Color.Hex("#F0DFBC")),
        Lathe(18, (0.79f, 0.07f), (0.77f, 0.085f), (0.66f, 0.085f)).Open(0, -1, 0).Paint(Color.Hex("#6C99DC")),
        Lathe(18, (0.67f, 0.07f), (0.65f, 0.09f), (0.34f, 0.094f), (0, 0.095f)).Open(0, -1, 0).Paint(Color.Hex("#F3E3C0")),
    }.ToMesh("Stepping stone", Engine.Modelling.Finish.Standing with { Darkening = 0 });
}
