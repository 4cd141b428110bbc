using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Objects that people hold. The grip is at the origin, tools point up, and their edges face Z.</summary>
public static class Tools
{
    public static Mesh Greatsword => field ??=
        SwordShape(1.35f, 0.2f, Palette.Gold, Palette.DarkBlue).ToMesh("Greatsword", Finish.Loose);

    public static Mesh Spear => field ??= new Shape
    {
        // Shaft, blade and the ring between them.
        Cylinder(0.04f, 1.7f, 5, 0).Up(-0.6f).Paint(Palette.Wood),
        Lathe(4, (0.05f, 0), (0.11f, 0.1f), (0, 0.4f)).Scale(0.5f, 1, 1).Up(1.08f).Flat()
            .Paint(Palette.Iron, Color.White),
        Cylinder(0.065f, 0.08f, 5, 0).Up(1.02f).Paint(Palette.Gold),
    }.ToMesh("Spear", Finish.Loose);

    public static Mesh Bow => field ??= BowShape(Palette.Wood, Palette.Gold).ToMesh("Bow", Finish.Loose);

    public static Mesh RaiderBow => field ??= BowShape(Palette.DarkViolet, Palette.Crimson)
        .ToMesh("Raider bow", Finish.Loose);

    public static Mesh Arrow => field ??= new Shape
    {
        // Shaft, head and feathers.
        Cylinder(0.025f, 0.75f, 4, 0).Paint(Palette.PaleWood),
        Lathe(4, (0.07f, 0), (0, 0.2f)).Up(0.72f).Paint(Palette.Iron),
        Box(0.15f, 0.18f, 0.015f, 0).Paint(Color.White),
        Box(0.015f, 0.18f, 0.15f, 0).Paint(Palette.Crimson),
    }.ToMesh("Arrow", Finish.Loose);

    public static Mesh Buckler => field ??= ShieldShape(Palette.Blue, Palette.Gold).ToMesh("Buckler", Finish.Loose);

    public static Mesh RaiderShield => field ??=
        ShieldShape(Palette.Crimson, Palette.DarkIron).ToMesh("Raider shield", Finish.Loose);

    public static Mesh RaiderAxe => field ??= new Shape
    {
        Handle(0.95f),
        Extrude([new(-0.1f, -0.1f), new(0.1f, -0.08f), new(0.38f, -0.32f), new(0.3f, 0), new(0.4f, 0.3f),
            new(0.1f, 0.1f),
            new(-0.3f, 0.02f)], 0.11f, 0.02f).Turn(-90).Up(0.66f)
            .Paint((point, _) => point.Z > 0.28f ? Color.White : Palette.DarkIron),
    }.ToMesh("Raider axe", Finish.Loose);

    public static Mesh Club => field ??= new Shape
    {
        // The club, two rings of spikes, and a band above the grip.
        Lathe(7, (0.07f, -0.2f), (0.07f, 0.2f), (0.22f, 0.75f), (0.2f, 1.1f), (0, 1.2f)).Jitter(0.02f).Smooth(30)
            .Paint(Palette.DarkWood, Palette.Wood),
        Lathe(4, (0.07f, 0), (0, 0.2f)).Turn(90, 0, 0).At(0, 0.75f, 0.18f).Around(5).Paint(Palette.Iron),
        Lathe(4, (0.07f, 0), (0, 0.2f)).Turn(90, 0, 0).At(0, 1f, 0.17f).Around(4).Turn(40).Paint(Palette.Iron),
        Cylinder(0.1f, 0.12f, 6, 0).Up(0.16f).Paint(Palette.Crimson),
    }.ToMesh("Club", Finish.Loose);

    /// <summary>
    /// A basket that hangs close to the arm. Lower down, people who are seen from the side would seem to stand in it.
    /// </summary>
    public static Mesh Basket => field ??= new Shape
    {
        // The basket, its handle and two fruits.
        Lathe(8, (0.17f, -0.38f), (0.25f, -0.12f), (0.21f, -0.13f), (0.16f, -0.3f)).Paint(Palette.Wood, Palette.Straw),
        Tube(4, (new(-0.22f, -0.14f, 0), 0.025f), (new(-0.16f, 0.02f, 0), 0.025f), (new(0.16f, 0.02f, 0), 0.025f),
            (new(0.22f, -0.14f, 0), 0.025f)).Paint(Palette.DarkWood),
        Icosphere(0.09f).Smooth().At(0.07f, -0.13f, 0.05f).Paint(Palette.Crimson),
        Icosphere(0.09f).Smooth().At(-0.07f, -0.13f, -0.03f).Paint(Color.Hex("#F08A3C")),
    }.Up(0.17f).Turn(-90, 0, 0).ToMesh("Basket", Finish.Loose);

    /// <summary>An open basket with straps.</summary>
    public static Mesh Pannier => field ??= new Shape
    {
        // The basket and its straps.
        Lathe(9, (0.19f, -0.16f), (0.28f, 0.2f), (0.3f, 0.24f), (0.25f, 0.24f), (0.2f, 0.04f)).Paint(Palette.Wood, Palette.Straw),
        Box(0.06f, 0.34f, 0.05f, 0).At(0.16f, -0.08f, 0.2f).BothSides().Paint(Palette.Leather),
    }.ToMesh("Pannier", Finish.Loose);

    public static Mesh Hammer => field ??= new Shape
    {
        Handle(0.8f),
        Box(0.24f, 0.24f, 0.5f, 0.05f).Up(0.5f).Paint(Palette.DarkIron, Palette.Iron),
    }.ToMesh("Hammer", Finish.Loose);

    /// <summary>A toy made of two slats.</summary>
    public static Mesh WoodenSword => field ??= new Shape
    {
        // The blade and the guard.
        Extrude([new(-0.09f, -0.2f), new(0.09f, -0.2f), new(0.09f, 0.86f), new(0, 1.02f), new(-0.09f, 0.86f)], 0.07f).Turn(90)
            .Paint(Palette.PaleWood, Palette.Straw),
        Box(0.1f, 0.1f, 0.46f, 0).Up(0.14f).Paint(Palette.Wood),
    }.ToMesh("Wooden sword", Finish.Loose);

    /// <summary>
    /// A pinwheel that faces diagonally, so that its colours are visible from the front and from the side.
    /// </summary>
    public static Mesh Pinwheel => field ??= PinwheelShape().ToMesh("Pinwheel", Finish.Loose);

    private static Shape PinwheelShape()
    {
        var wheel = new Shape { Cylinder(0.03f, 1.1f, 5, 0).Up(-0.2f).Paint(Palette.PaleWood) };
        Color[] vanes = [Palette.Gold, Color.Hex("#F2705F"), Palette.Blue, Color.White];
        for (var vane = 0; vane < vanes.Length; vane++)
        {
            wheel.Add(Extrude([new(0, 0), new(0.46f, 0.07f), new(0.3f, 0.37f)], 0.04f).Turn(0, 0, vane * 90).Turn(45)
                .At(0.05f, 0.9f, 0.05f).Paint(vanes[vane]));
        }

        wheel.Add(Icosphere(0.06f).At(0.08f, 0.9f, 0.08f).Paint(Palette.Crimson));
        return wheel;
    }

    private static Shape Handle(float length) => new Shape
    {
        // The handle, and the wrapping where it is held.
        Lathe(6, (0.055f, -0.2f), (0.045f, length * 0.3f), (0.055f, length - 0.2f))
            .Paint(Palette.DarkWood, Palette.PaleWood),
        Cylinder(0.062f, 0.16f, 6, 0).Open(0, 1, 0).Open(0, -1, 0).Up(-0.1f).Paint(Palette.DarkWood.Shade(0.75f)),
    };

    private static Shape SwordShape(float length, float width, Color guard, Color grip) =>
    [
        // Blade, guard, grip and pommel.
        Extrude([new(-width / 2, 0.14f), new(width / 2, 0.14f), new(width / 2 * 0.85f, length * 0.82f), new(0, length),
            new(-width / 2 * 0.85f, length * 0.82f)], 0.06f, 0.025f).Turn(90).Paint(Palette.Iron, Color.White),
        Box(0.09f, 0.09f, width * 2.4f, 0.02f).Up(0.08f).Paint(guard),
        Cylinder(0.045f, 0.24f, 6, 0).Up(-0.14f).Paint(grip),
        Icosphere(0.07f).Up(-0.17f).Paint(guard),
    ];

    private static Shape BowShape(Color wood, Color grip) =>
    [
        // The bow, its string and the grip.
        Tube(5, (new(0, -0.62f, -0.2f), 0.02f), (new(0, -0.34f, 0.03f), 0.045f), (new(0, 0, 0.1f), 0.055f),
            (new(0, 0.34f, 0.03f), 0.045f), (new(0, 0.62f, -0.2f), 0.02f)).Paint(wood),
        Tube(3, (new(0, -0.62f, -0.2f), 0.009f), (new(0, 0.62f, -0.2f), 0.009f)).Paint(Color.White),
        Cylinder(0.07f, 0.18f, 5, 0).At(0, -0.09f, 0.1f).Paint(grip),
    ];

    /// <summary>A shield for the left fist, with its front facing away from the arm.</summary>
    private static Shape ShieldShape(Color color, Color edge) => new Shape
    {
        // Rim, face and boss.
        Lathe(9, (0.36f, 0), (0.38f, 0.06f), (0.28f, 0.1f)).Paint(edge),
        Lathe(9, (0.28f, 0.09f), (0, 0.15f)).Open(0, -1, 0).Paint(color),
        Icosphere(0.09f).Smooth().Up(0.15f).Paint(edge),
    }.Turn(0, 0, 90).At(-0.12f, 0, 0);
}
