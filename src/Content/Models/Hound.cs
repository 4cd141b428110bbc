using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>The parts of a dog, each with its joint at the origin. It wears the player's colours.</summary>
public static class Hound
{
    private static readonly Finish Fur = Finish.Loose with { Darkening = 0.25f };

    private static readonly Color Coat = Color.Hex("#F0B266");
    private static readonly Color Dark = Color.Hex("#9C5F35");
    private static readonly Color Light = Color.Hex("#FFF1DC");

    /// <summary>The body, with a scarf around the neck.</summary>
    public static Mesh Body => field ??= new Shape
    {
        // The body.
        Ball(0.25f, 9, 6).Scale(0.95f, 0.92f, 1.5f).Smooth(70)
            .Paint((point, normal) => normal.Y < -0.35f || point.Z > 0.3f ? Light : Coat),
        // The scarf and its loose end.
        Lathe(9, (0.25f, -0.05f), (0.19f, 0.1f)).Open(0, 1, 0).Open(0, -1, 0).Turn(48, 0, 0).At(0, 0.13f, 0.26f)
            .Paint(Palette.Blue),
        Lathe(3, (0.2f, 0), (0, 0.26f)).Scale(1, 1, 0.3f).Turn(196, 0, 0).At(0, 0.06f, 0.4f).Paint(Palette.Blue),
    }.ToMesh("Hound: body", Fur);

    public static Mesh Head => field ??= new Shape
    {
        // Skull, muzzle, nose and tongue.
        Ball(0.27f, 9, 6).Scale(1.05f, 0.95f, 0.98f).Smooth(70).At(0, 0.16f, 0.06f)
            .Paint((point, _) => MathF.Abs(point.X) < 0.06f ? Light : Coat),
        Ball(0.14f, 8, 5).Scale(1.1f, 0.8f, 1.15f).Smooth(70).At(0, 0.07f, 0.3f).Paint(Light),
        Icosphere(0.06f).Scale(1.2f, 0.8f, 0.8f).At(0, 0.14f, 0.44f).Paint(Palette.Ink),
        Ball(0.055f, 6, 4).Scale(1, 0.45f, 1.5f).Turn(38, 0, 0).At(0, -0.05f, 0.36f).Paint(Color.Hex("#F2708A")),
        // The eyes and the light in them.
        Icosphere(0.05f).Scale(0.9f, 1.25f, 0.5f).At(0.125f, 0.2f, 0.3f).BothSides().Paint(Palette.Ink),
        Icosphere(0.018f).At(0.135f, 0.235f, 0.325f).BothSides().Paint(Color.White),
        // The ears.
        Icosphere(0.15f).Scale(0.42f, 1.35f, 0.85f).Smooth(60).Turn(0, 0, 16).At(0.29f, 0.14f, 0).BothSides().Paint(Dark),
    }.ToMesh("Hound: head", Fur);

    public static Mesh Tail => field ??= Tube(5, (new(0, 0, 0), 0.07f), (new(0, 0.16f, -0.14f), 0.075f),
        (new(0, 0.36f, -0.16f), 0.06f), (new(0, 0.46f, -0.06f), 0.02f))
        .Paint((point, _) => point.Y > 0.3f ? Light : Dark).ToMesh("Hound: tail", Fur);

    public static Mesh Leg => field ??= new Shape
    {
        // The leg and its paw.
        Lathe(6, (0.075f, -0.3f), (0.09f, 0.06f)).Paint(Coat),
        Ball(0.095f, 7, 4).Scale(1, 0.7f, 1.25f).At(0, -0.27f, 0.03f).Paint(Light),
    }.ToMesh("Hound: leg", Fur);
}
