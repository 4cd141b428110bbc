/*
 * Builds headwear as meshes from simple primitives, in a space where Y points up and positive Z is
 * the side of the face. A typical method shapes a primitive around the origin, turns it there,
 * moves it into place and paints it; turning after moving would also swing the part around the
 * neck. Caps come from Anatomy.SkullCap and are often ringed by Band, brimmed hats are lathed
 * profiles that HatBand can encircle, and both parts of a hood pass through BendHood so that they
 * bend alike. The class keeps no state, so calls don't depend on each other.
 */
using Content.Models;
using static Engine.Modelling.Shapes;

namespace Content.Units;

/// <summary>Hair, beards, hats and helmets. Their positions are relative to the neck, like those of heads.</summary>
internal static class Headwear
{
    /// <summary>
    /// The thickness equals the default of Band, so change both together or a default band no
    /// longer fits the hair.
    /// </summary>
    public static Shape Hair(Color color) =>
        Anatomy.SkullCap(0.045f).Jitter(0.015f, 3).Paint(color.Shade(0.85f), color);

    public static Shape Bun(Color color) =>
        Icosphere(0.15f).Smooth().At(0, 0.62f, -0.2f).Paint(color, color.Shade(1.15f));

    /// <summary>A band around a cap of the same thickness and angle. It is wide enough to be recognised from afar.</summary>
    public static Shape Band(Color color, float thickness = 0.045f, float back = 30) =>
        Anatomy.Brim(thickness, back).Paint(color);

    public static Shape Beard(Color color) =>
        Lathe(7, (0, -0.2f), (0.15f, -0.15f), (0.24f, 0), (0.2f, 0.1f)).Scale(1.05f, 1, 0.75f).Jitter(0.02f, 5)
            .Smooth(50).At(0, 0.12f, 0.16f).Paint(color.Shade(0.85f), color);

    /// <summary>
    /// One half is modelled and then mirrored. It reaches about 0.13 to each side of its centre at
    /// X = 0.1, so the halves overlap in the middle.
    /// </summary>
    public static Shape Moustache(Color color) =>
        Icosphere(0.09f).Scale(1.5f, 0.6f, 0.7f).Smooth(60).Turn(0, 0, -18).At(0.1f, 0.17f, 0.32f).BothSides().Paint(color);

    /// <summary>
    /// The cap and the band must keep the same thickness and angle, 0.07 and 24. The nose guard
    /// lies on the middle plane and needs no mirroring, unlike the cheek guards.
    /// </summary>
    public static Shape Helmet(Color metal, Color trim) =>
    [
        Anatomy.SkullCap(0.07f, 0.05f, 24).Paint(metal.Shade(0.85f), metal.Shade(1.06f)),
        Band(trim, 0.07f, 24),
        Box(0.07f, 0.26f, 0.05f, 0).At(0, 0.24f, 0.36f).Paint(trim),
        Box(0.06f, 0.3f, 0.24f, 0).Taper(1, 0.8f).At(0.35f, 0.1f, 0.05f).BothSides().Paint(metal),
    ];

    /// <summary>
    /// Each pair is a centre and a radius. The tube starts on top of the helmet, swells to 0.12 and
    /// narrows to 0.02 behind the head.
    /// </summary>
    public static Shape Plume(Color color) =>
        Tube(5, (new(0, 0.66f, 0.08f), 0.05f), (new(0, 0.85f, 0.06f), 0.1f), (new(0, 0.9f, -0.18f), 0.12f),
            (new(0, 0.66f, -0.42f), 0.08f), (new(0, 0.42f, -0.46f), 0.02f))
                .Paint(color.Shade(0.85f), color.Shade(1.15f));

    /// <summary>
    /// The profile hangs down from height 0, so the turn swings it around the point where it is
    /// tied. The ribbon sits at that point, so move both together.
    /// </summary>
    public static Shape Pigtails(Color color, Color ribbon) =>
    [
        Lathe(6, (0, -0.34f), (0.11f, -0.2f), (0.09f, -0.04f), (0.04f, 0)).Smooth(60).Turn(0, 0, 24).At(0.38f, 0.38f, -0.08f)
            .BothSides().Paint(color, color.Shade(1.2f)),
        Icosphere(0.07f).At(0.38f, 0.39f, -0.08f).BothSides().Paint(ribbon),
    ];

    /// <summary>
    /// The upper part starts at 0.47, inside the lower one, which spans 0.44 to 0.57, so no gap
    /// shows. Turning comes after raising here, which also shifts the base back by about 0.44 *
    /// sin(14°) = 0.11.
    /// </summary>
    public static Shape PaperHat() => new Shape
    {
        Loft(0, (0.86f, 0.84f, 0), (0.8f, 0.8f, 0.13f)).Up(0.44f),
        Loft(0, (0.8f, 0.76f, 0), (0.06f, 0.56f, 0.5f)).Up(0.47f),
    }.Turn(-14, 0, 0).Paint(Palette.Linen, Color.White);

    /// <summary>A spike on a helmet, which makes its shape more interesting from behind.</summary>
    public static Shape Spike(Color color) => Lathe(5, (0.11f, 0), (0.07f, 0.11f), (0, 0.32f)).Open(0, -1, 0)
        .Turn(-14, 0, 0).At(0, 0.64f, -0.12f).Paint(color.Shade(0.85f), color);

    /// <summary>
    /// The hat and its band need the same turn and position. At height 0.185 the crown has a radius
    /// of about 0.296 and the band 0.32, so the band stays outside; a wider crown needs a wider
    /// band.
    /// </summary>
    public static Shape KettleHat(Color metal, Color band) =>
    [
        Lathe(10, (0.36f, 0.02f), (0.52f, -0.05f), (0.5f, 0), (0.34f, 0.09f), (0.27f, 0.24f), (0, 0.33f)).Smooth(50)
            .Open(0, -1, 0).Turn(-10, 0, 0).At(0, 0.45f, -0.02f).Paint(metal.Shade(0.85f), metal.Shade(1.08f)),
        HatBand(band, 0.37f, 0.32f).Turn(-10, 0, 0).At(0, 0.45f, -0.02f),
    ];

    /// <summary>
    /// Size only raises the two outer points of each horn: the tip is at 0.88 for size 1 and at
    /// 1.06 for 1.5. The root stays fixed on the helmet.
    /// </summary>
    public static Shape HornedHelmet(Color metal, float size) =>
    [
        Anatomy.SkullCap(0.06f, 0.03f, 24).Paint(metal.Shade(0.8f), metal),
        Band(Palette.Crimson, 0.06f, 24),
        Tube(6, (new(0.3f, 0.5f, 0), 0.09f), (new(0.46f, 0.56f, 0.02f), 0.075f),
            (new(0.54f, 0.5f + 0.22f * size, 0.05f), 0.045f),
            (new(0.5f, 0.52f + 0.36f * size, 0.1f), 0)).BothSides().Paint(Palette.Straw, Palette.Plaster),
    ];

    /// <summary>A gold crown with tall points around a velvet cap.</summary>
    public static Shape Crown() =>
    [
        Anatomy.SkullCap(0.06f, 0.02f, 14).Paint(Palette.DarkCrimson, Palette.Crimson),
        Band(Palette.Gold, 0.1f, 14),
        .. Enumerable.Range(0, 7).Select(static point => Lathe(4, (0.12f, 0), (0, 0.36f)).Open(0, -1, 0)
            .At(0, 0.5f, 0.43f).Turn(0, 360f / 7 * point, 0).Paint(Palette.Gold, Palette.Gold.Shade(1.2f))),
    ];

    /// <summary>
    /// The lens has the same turn as the lamp and lies about 0.09 further along its tilted axis
    /// (0.02 up, 0.09 forward), which puts it on the front.
    /// </summary>
    public static Shape MinersHelmet() =>
    [
        Anatomy.SkullCap(0.06f, 0.02f, 20).Paint(Palette.Gold.Shade(0.85f), Palette.Gold),
        Cylinder(0.1f, 0.09f, 7, 0.01f).Turn(78, 0, 0).At(0, 0.5f, 0.32f).Paint(Palette.DarkIron),
        Lathe(7, (0.075f, 0), (0, 0.05f)).Turn(78, 0, 0).At(0, 0.52f, 0.41f).Paint(Color.Hex("#FFF3B0")),
    ];

    /// <summary>A hood around the face and down to the shoulders, with a point at the back.</summary>
    public static Shape Hood(Color color, Color hem) => [Cowl(color, hem), HoodPoint(color)];

    /// <summary>The part of a hood that is visible below a helmet.</summary>
    public static Shape Cowl(Color color, Color hem) =>
        BendHood(color, hem, Lathe(10, (0.38f, -0.14f), (0.41f, 0.04f), (0.38f, 0.14f), (0.31f, 0.22f), (0.25f, 0.24f))
            .Open(0, 1, 0));

    /// <summary>
    /// The open end has the same radius and height, 0.38 and -0.14, as the first point of Cowl, so
    /// the two join without a step. BendHood turns the tip to Z = -0.5 and lifts it by (0.5 - 0.2)
    /// * 0.5 = 0.15.
    /// </summary>
    public static Shape HoodPoint(Color color) =>
        BendHood(color, color, Lathe(10, (0, -0.5f), (0.2f, -0.4f), (0.38f, -0.14f)).Open(0, 1, 0));

    /// <summary>Lays cloth around the head, rising towards the back.</summary>
    /// <param name="cloth">A part of the hood, with the opening for the face at the top.</param>
    private static Shape BendHood(Color color, Color hem, Shape cloth) =>
        cloth.Turn(90, 0, 0).Paint((point, normal) => normal.Z > 0.8f ? hem : color.Shade(0.9f + 0.25f * point.Y))
            .Warp(point => point with { Y = point.Y * (point.Y < 0 ? 1.08f : 1) + MathF.Max(0, -point.Z - 0.2f) * 0.5f })
            .Smooth(70).Turn(2, 0, 0).Up(Anatomy.HeadMiddle + 0.02f);

    /// <summary>
    /// The outline starts at the origin, which turning leaves in place, so the final position is
    /// where the feather is attached.
    /// </summary>
    public static Shape Feather(Color color) =>
        Extrude([new(0, 0), new(0.09f, 0.16f), new(0.06f, 0.38f), new(-0.05f, 0.46f), new(-0.05f, 0.14f)], 0.03f)
            .Turn(-32, 90, 0).At(0.3f, 0.5f, -0.05f).Paint(color.Shade(0.9f), Color.White);

    /// <summary>
    /// The brim radius should exceed 0.3, or the profile folds inwards. It doesn't affect the
    /// crown, so the band fits at any brim width.
    /// </summary>
    public static Shape StrawHat(float brim, Color band) =>
    [
        Lathe(10, (0.3f, 0.02f), (brim, -0.05f), (brim, 0), (0.29f, 0.09f), (0.25f, 0.25f), (0, 0.29f)).Smooth(50)
            .Open(0, -1, 0).Turn(-12, 0, 0).At(0, 0.47f, -0.02f)
                .Paint(Palette.Straw.Shade(0.88f), Palette.Straw.Shade(1.08f)),
        HatBand(band, 0.325f, 0.285f).Turn(-12, 0, 0).At(0, 0.47f, -0.02f),
    ];

    /// <summary>A ribbon just above the brim of a hat.</summary>
    private static Shape HatBand(Color color, float bottom, float top) =>
        Lathe(10, (bottom, 0.065f), (top, 0.185f)).Open(0, 1, 0).Open(0, -1, 0).Paint(color);

    /// <summary>
    /// The warp runs before the turn and the move, while Z = 0 is still the axis of the hat. It
    /// lengthens and lowers the back: a brim point at Z = -0.47, Y = -0.1 goes to about -0.59 and
    /// -0.16.
    /// </summary>
    public static Shape SouWester(Color color) =>
        Lathe(10, (0.3f, 0), (0.47f, -0.1f), (0.48f, -0.06f), (0.35f, 0.06f), (0.28f, 0.24f), (0, 0.34f)).Smooth(60)
            .Open(0, -1, 0).Warp(point => point with
            {
                Z = point.Z < 0 ? point.Z * 1.25f : point.Z,
                Y = point.Y + point.Z * 0.12f
            })
            .Turn(-10, 0, 0).At(0, 0.46f, -0.01f).Paint(color.Shade(0.84f), color.Shade(1.08f));

    public static Shape Beret(Color color) =>
        Lathe(9, (0.34f, 0), (0.44f, 0.1f), (0.3f, 0.2f), (0, 0.22f)).Smooth(80).Open(0, -1, 0).Turn(-12, 0, -14)
            .At(0.04f, 0.47f, -0.03f).Paint(color.Shade(0.8f), color.Shade(1.1f));

    public static Shape Beanie(Color color) =>
    [
        Anatomy.SkullCap(0.05f, 0.02f, 22).Paint(color.Shade(0.85f), color),
        Band(Palette.Linen, 0.05f, 22),
        Icosphere(0.09f).At(0, 0.7f, -0.14f).Paint(Palette.Linen),
    ];

    /// <summary>
    /// The outline of the tail begins at X = -0.03, so it crosses the middle and overlaps its
    /// mirror image under the knot.
    /// </summary>
    public static Shape Bandana(Color color) =>
    [
        Anatomy.SkullCap(0.04f, 0.02f, 24).Paint(color.Shade(0.82f), color),
        Icosphere(0.09f).At(0, 0.2f, -0.36f).Paint(color),
        Extrude([new(-0.03f, 0.04f), new(0.08f, -0.02f), new(0.16f, -0.2f), new(0.02f, -0.2f)], 0.05f).Turn(12, 0, 0)
            .At(0, 0.18f, -0.38f).BothSides().Paint(color.Shade(0.85f)),
    ];

    public static Shape JesterCap()
    {
        // Only one horn is modelled, and it is mirrored by hand because BothSides would give both
        // the same colour. The copy keeps the blue horn apart from the one that is mirrored and
        // painted crimson.
        var horn = Tube(6, (new(0.08f, 0.5f, 0), 0.2f), (new(0.34f, 0.72f, 0), 0.14f), (new(0.56f, 0.6f, 0), 0.07f),
            (new(0.62f, 0.42f, 0), 0.02f));
        // The cap is split at X = 0 to match the horns. The bells lie 0.04 below the horn tips and
        // hide their ends.
        return
        [
            Anatomy.SkullCap(0.05f, 0.02f, 22).Paint((point, _) => point.X > 0 ? Palette.Blue : Palette.Crimson),
            horn.Copy().Paint(Palette.Blue),
            horn.Scale(-1, 1, 1).Paint(Palette.Crimson),
            Icosphere(0.08f).Smooth().At(0.62f, 0.38f, 0).BothSides().Paint(Palette.Gold),
        ];
    }

    /// <summary>An angry face with lowered brows.</summary>
    public static Shape Scowl(Color skin) =>
    [
        Anatomy.Head(skin),
        Features.Frown.Up(Anatomy.HeadMiddle),
        Box(0.17f, 0.05f, 0.05f, 0).Turn(0, 0, 20).At(0.125f, 0.365f, 0.3f).BothSides().Paint(Palette.Ink),
    ];

    /// <summary>
    /// Both ends are open, so this is a ring around the lower head. Its heights count from
    /// Anatomy.HeadMiddle, so it follows changes to that value.
    /// </summary>
    public static Shape Mask(Color color) =>
        Lathe(9, (0.2f, -0.3f), (0.335f, -0.16f), (0.352f, -0.05f)).Open(0, 1, 0).Open(0, -1, 0).Smooth(80)
            .Up(Anatomy.HeadMiddle).Paint(color);
}
