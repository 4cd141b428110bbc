/*
 * Builds low-poly cows and hay bales from painted primitives. CowShape and Bale return a new shape
 * at each call, so the public properties can scale, turn and place several copies before they
 * merge them into one mesh. Each property keeps its mesh in its backing field, so the shapes are
 * built on first access and reused afterwards. ModelCatalog reads these public static Mesh
 * properties by reflection.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Large, calm objects for green areas without buildings.</summary>
public static class Meadow
{
    /// <summary>
    /// Common to all cows, the calf too, whereas the patch colour is passed to CowShape for each
    /// animal.
    /// </summary>
    private static readonly Color Coat = Color.Hex("#FFF6E8");
    private static readonly Color Patch = Color.Hex("#B4693C");
    private static readonly Color Muzzle = Color.Hex("#F7B7A8");
    private static readonly Color Horn = Color.Hex("#F0DDB0");

    /// <summary>A cow that lies in the grass, with its head towards +Z.</summary>
    public static Mesh Cow => field ??= CowShape(Patch)
        .ToMesh("Cow", Finish.Standing with { Darkening = 0.25f });

    /// <summary>A cow with dark patches, and a calf at its side.</summary>
    public static Mesh CowWithCalf => field ??= new Shape
    {
        CowShape(Color.Hex("#5B4D6E")).At(-0.4f, 0, 0),
        CowShape(Patch).Scale(0.6f).Turn(-62).At(1.25f, 0, -0.35f),
    }.ToMesh("Cow with calf", Finish.Standing with { Darkening = 0.25f });

    /// <summary>Bales of hay.</summary>
    public static Mesh Hay => field ??= new Shape
    {
        Bale().Turn(8).At(-0.62f, 0, 0), Bale().Turn(-6).At(0.62f, 0, 0.08f), Bale().Turn(14).At(-0.05f, 0.62f, 0.02f),
        Bale().Turn(62).At(0.15f, 0, 1.05f),
        // Loose hay.
        Lathe(7, (0.42f, 0), (0.36f, 0.12f), (0, 0.18f)).Jitter(0.05f, 4).At(-0.95f, 0, 0.95f)
            .Paint(Color.Hex("#E8B04A"), Color.Hex("#FFDF82")),
    }.ToMesh("Hay bales", Finish.Standing with { Darkening = 0.3f });

    /// <summary>
    /// The bands are 0.02 higher and deeper than the bale, so that they stand out from its faces.
    /// Hay relies on the size: its top bale is raised by 0.62, the height of a bale, and the two
    /// below it are 1.24 apart for a length of 1.15. Change these numbers together.
    /// </summary>
    private static Shape Bale() => new Shape
    {
        Box(1.15f, 0.62f, 0.72f, 0.09f).Jitter(0.025f, 2).Paint(Color.Hex("#DDA03C"), Color.Hex("#FFDB7C")).Mottle(0.09f),
        Box(0.05f, 0.64f, 0.74f, 0).Open(0, -1, 0).At(0.3f, 0, 0).BothSides().Paint(Color.Hex("#B9773E")),
    };

    /// <summary>
    /// The sign and size of a product of two sine waves choose the colour on the body, so the
    /// flanks differ. At height 0.4 and z 0, the product is about 0.7 at x = -0.51, which gives a
    /// patch, and about -0.3 at x = 0.51, which gives coat. The head is painted before it is turned
    /// and placed, so its pale stripe stays in the middle of the face. Collar and bell have their
    /// own positions and must be moved along with the neck.
    /// </summary>
    private static Shape CowShape(Color patch) =>
    [
        // Body and neck.
        Ball(0.52f, 11, 7).Scale(0.98f, 0.82f, 1.5f).Up(0.4f).Smooth(70).Paint((point, _) =>
            MathF.Sin(point.X * 4.1f + point.Z * 2.3f + 0.6f) * MathF.Sin(point.Z * 3.4f - point.Y * 2) > 0.28f ? patch : Coat),
        Tube(7, (new(0, 0.55f, 0.5f), 0.3f), (new(0, 0.82f, 0.86f), 0.2f)).Smooth(80).Paint(Coat),
        // The head: skull, muzzle, nostrils, eyes, ears and horns.
        new Shape
        {
            Loft(0.1f, (0.4f, 0.4f, -0.2f), (0.46f, 0.44f, 0.02f), (0.36f, 0.36f, 0.22f)).Smooth(50)
                .Paint((point, _) => MathF.Abs(point.X) < 0.07f ? Coat : patch),
            Ball(0.2f, 8, 5).Scale(1.08f, 0.78f, 0.8f).At(0, -0.1f, 0.24f).Paint(Muzzle.Shade(0.95f), Muzzle),
            Icosphere(0.03f).At(0.08f, -0.06f, 0.39f).BothSides().Paint(Color.Hex("#A0605A")),
            Icosphere(0.05f).At(0.19f, 0.08f, 0.2f).BothSides().Paint(Palette.Ink),
            Icosphere(0.11f).Scale(1.6f, 0.55f, 0.8f).Turn(0, 0, -12).At(0.34f, 0.1f, -0.02f).BothSides().Paint(patch),
            Tube(5, (new(0.13f, 0.2f, 0), 0.055f), (new(0.23f, 0.3f, 0.02f), 0.045f), (new(0.24f, 0.42f, 0.05f), 0.01f))
                .BothSides().Paint(Horn),
        }.Turn(12, -14, 0).At(0, 0.95f, 0.98f),
        // A collar with a bell.
        Ring(0.22f, 0.035f, 10, 4).Turn(-38, 0, 0).At(0, 0.73f, 0.78f).Paint(Palette.Blue),
        Ball(0.085f, 6, 4).At(0, 0.54f, 1.03f).Paint(Palette.Gold),
        // The legs are folded under it.
        Ball(0.25f, 6, 3).Scale(0.85f, 0.95f, 1.15f).At(0.3f, 0.24f, 0.46f).BothSides().Paint(Coat),
        Box(0.19f, 0.18f, 0.42f, 0.07f).Turn(0, -14, 0).At(0.3f, 0, 0.72f).BothSides().Paint(Coat),
        Box(0.2f, 0.15f, 0.13f, 0).Turn(0, -14, 0).At(0.245f, 0, 0.94f).BothSides().Paint(Palette.DarkWood),
        Ball(0.27f, 8, 5).Scale(0.75f, 0.85f, 1.2f).At(0.42f, 0.22f, -0.42f).BothSides().Paint(Coat),
        // The tail.
        Tube(4, (new(0.05f, 0.5f, -0.76f), 0.04f), (new(0.3f, 0.2f, -0.95f), 0.035f), (new(0.62f, 0.08f, -0.8f), 0.03f))
            .Paint(Coat),
        Icosphere(0.08f).At(0.68f, 0.08f, -0.76f).Paint(patch),
    ];
}
