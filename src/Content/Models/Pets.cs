/*
 * Builds low-detail animals by placing primitive solids around an origin at ground level, with Y
 * up and the face towards Z. The methods are independent of each other, keep no state and return a
 * new shape on each call, so a caller may scale, turn or move its result. None of them makes a
 * mesh; that is left to the caller. Parts overlap on purpose, because nothing else joins them.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>The shapes of small animals that live at home.</summary>
internal static class Pets
{
    /// <summary>
    /// The dog lies curled up on a round blanket, and the tail bends forward along its side. The
    /// body is 0.34 * 0.75 = 0.255 in half height and is raised by 0.26, so it touches the ground
    /// level and sinks into the blanket. Change both numbers together.
    /// </summary>
    public static Shape Dog()
    {
        var coat = Color.Hex("#F0C07A");
        var dark = Color.Hex("#9C5F35");
        // The head is a nested shape, so that its parts are turned together about their own centre
        // and only then moved to the body. One eye and one ear are enough there, since BothSides
        // mirrors them across X before the head is turned.
        return
        [
            // The blanket reaches into the ground, for slopes.
            Lathe(12, (0.72f, -0.2f), (0.72f, 0.05f), (0, 0.07f)).Scale(1, 1, 0.85f).At(0, 0, 0.1f).Paint(Palette.Gold),
            Lathe(12, (0.62f, 0), (0.62f, 0.08f), (0, 0.09f)).Scale(1, 1, 0.85f).At(0, 0, 0.1f).Paint(Palette.Blue),
            // The body with its haunch.
            Ball(0.34f, 10, 6).Scale(1.2f, 0.75f, 0.9f).Up(0.26f).Smooth(70).Paint(coat.Shade(0.85f), coat),
            Ball(0.2f, 8, 5).Scale(1, 0.9f, 1.1f).At(-0.27f, 0.22f, 0.16f).Smooth(70).Paint(coat.Shade(0.85f), coat),
            // The head: skull, muzzle, nose, closed eyes and ears.
            new Shape
            {
                Ball(0.23f, 9, 6).Scale(1.08f, 0.85f, 1).Smooth(70).Paint(coat.Shade(0.9f), coat),
                Ball(0.13f, 8, 5).Scale(1.1f, 0.75f, 1.2f).At(0, -0.06f, 0.2f).Paint(Color.Hex("#FFF1DC")),
                Icosphere(0.05f).At(0, -0.01f, 0.34f).Paint(Palette.Ink),
                Box(0.1f, 0.025f, 0.04f, 0).Turn(0, 26, 12).At(0.12f, 0.03f, 0.19f).BothSides().Paint(Palette.Ink),
                Icosphere(0.14f).Scale(0.42f, 1.2f, 0.85f).At(0.24f, -0.02f, 0).BothSides().Paint(dark),
            }.Turn(0, 12, 0).At(0.2f, 0.26f, 0.34f),
            // The tail.
            Tube(5, (new(-0.42f, 0.16f, 0.1f), 0.06f), (new(-0.4f, 0.13f, 0.4f), 0.065f), (new(-0.16f, 0.13f, 0.52f), 0.04f))
                .Paint(dark),
        ];
    }

    /// <summary>
    /// The chest colour goes wherever the body's surface faces clearly forward (normal.Z above
    /// 0.55). Elsewhere the fur brightens with height: the factor is 0.85 at the ground and 0.97 at
    /// Y = 0.4. Paint comes after Turn, so the colours follow the cat's final pose.
    /// </summary>
    public static Shape Cat(Color fur, Color chest) =>
    [
        // The body.
        Lathe(7, (0.2f, 0), (0.21f, 0.12f), (0.13f, 0.36f), (0, 0.42f)).Smooth(70).Scale(0.85f, 1, 1.05f).Turn(-10, 0, 0)
            .Paint((point, normal) => normal.Z > 0.55f ? chest : fur.Shade(0.85f + 0.3f * point.Y)),
        // The head: skull, ears, muzzle and eyes.
        Ball(0.15f, 8, 5).Scale(1.12f, 0.92f, 1).At(0, 0.5f, 0.05f).Paint(fur),
        Lathe(4, (0.06f, 0), (0, 0.13f)).Turn(0, 0, -12).At(0.085f, 0.59f, 0.04f).BothSides().Paint(fur.Shade(0.85f)),
        Ball(0.05f, 6, 4).Scale(1.2f, 0.8f, 0.8f).At(0, 0.46f, 0.18f).Paint(chest),
        Ball(0.022f, 5, 3).At(0.062f, 0.53f, 0.185f).BothSides().Paint(Palette.Ink),
        // The paws and the tail.
        Ball(0.055f, 5, 3).At(0.08f, 0.03f, 0.2f).BothSides().Paint(chest),
        Tube(5, (new(0, 0.05f, -0.2f), 0.045f), (new(0.2f, 0.05f, -0.16f), 0.045f), (new(0.29f, 0.05f, 0.04f), 0.042f),
            (new(0.2f, 0.05f, 0.22f), 0.035f)).Paint(fur, fur.Shade(0.8f)),
    ];

    /// <summary>
    /// The body is a lathe along Y from -0.26 to 0.26. Turning it by 68 degrees lays it almost
    /// flat, with the breast towards Z, and Up then lifts it onto the legs. Only the plumage
    /// follows the parameter; comb, beak and legs have fixed colours.
    /// </summary>
    public static Shape Chicken(Color feathers) =>
    [
        // The body.
        Lathe(7, (0.02f, -0.26f), (0.17f, -0.06f), (0.17f, 0.1f), (0.06f, 0.26f)).Smooth().Turn(68, 0, 0).Up(0.26f)
            .Paint(feathers.Shade(0.86f), feathers),
        // The head, with its comb and its beak.
        Ball(0.1f, 6, 4).At(0, 0.47f, 0.2f).Paint(feathers),
        Box(0.035f, 0.1f, 0.15f, 0).At(0, 0.53f, 0.2f).Paint(Color.Hex("#E8453C")),
        Lathe(4, (0.04f, 0), (0, 0.12f)).Turn(95, 0, 0).At(0, 0.46f, 0.28f).Paint(Color.Hex("#FF9E2C")),
        // The tail and the legs.
        Lathe(5, (0.11f, 0), (0.1f, 0.12f), (0.03f, 0.28f)).Scale(0.6f, 1, 1).Turn(-42, 0, 0).At(0, 0.26f, -0.12f)
            .Paint(feathers.Shade(0.84f), feathers),
        Cylinder(0.02f, 0.16f, 3, 0).At(0.07f, 0, 0).BothSides().Paint(Color.Hex("#FF9E2C")),
    ];

    public static Shape Chick() =>
    [
        // Body, head and beak.
        Ball(0.12f, 7, 5).Up(0.14f).Paint(Color.Hex("#F2B92E"), Color.Hex("#FFE05A")),
        Ball(0.08f, 6, 4).At(0, 0.27f, 0.07f).Paint(Color.Hex("#FFE05A")),
        Lathe(4, (0.03f, 0), (0, 0.08f)).Turn(95, 0, 0).At(0, 0.26f, 0.13f).Paint(Color.Hex("#FF8A2C")),
    ];
}
