/*
 * Models a castle and a defence tower as mushrooms. SporeKeep assembles a new shape on each call,
 * while Tower goes through Once and is a mesh. The castle stands around the vertical axis with its
 * gate towards positive Z, and most details are moved outwards first and then turned around that
 * axis. Platform is shared by Tower and by the turrets of the castle, so a change to it affects
 * both.
 */
using Content.Models.Wilds;
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Sporewood: the largest mushroom, and towers that are mushrooms as well.</summary>
public static class SporeKeeps
{
    /// <summary>
    /// The cap, its spots and the height of the dormers are derived from these values. The
    /// distances of the dormers from the axis are written out separately and have to be adjusted by
    /// hand if the cap changes.
    /// </summary>
    private const float CapRadius = 6.8f;
    private const float CapHeight = 3;
    private const float CapBottom = 3.9f;

    private static readonly Color Pale = Fungi.Flesh;
    private static readonly Color Shadow = Fungi.FleshShade;

    /// <summary>
    /// A mushroom as large as a castle. Raiders have hollowed out its stem and cut windows into its cap.
    /// </summary>
    public static Shape SporeKeep()
    {
        var keep = new Shape
        {
            Stem(),
            Fungi.Cap(Fungi.DarkMagenta, Fungi.Magenta, CapRadius, CapHeight, 5).Up(CapBottom),
            Fungi.Spots(Color.Hex("#FFFFE6"), CapRadius, CapHeight, 5, 34).Up(CapBottom),
            // The gate between its roots.
            Extrude(Parts.Arch(1.35f, 2.45f), 1.1f).At(0, -0.1f, 3.75f).Paint(RaiderColors.DarkTimber, RaiderColors.Cut),
            KeepParts.Portcullis(Color.Hex("#FFA24A"), 1.1f).At(0, -0.1f, 4.32f),
            KeepParts.Skull(1.25f).At(0, 2.2f, 4.35f),
            Box(2.8f, 0.2f, 0.9f, 0.04f).At(0, -0.1f, 4.75f).Paint(RaiderColors.Timber, RaiderColors.Cut),
            Parts.Banner(Palette.Crimson, 1, 1.6f).At(0, 2.95f, 3.42f).Turn(34).BothSides(),
            Turret(1.75f).Turn(12).At(5.4f, 0, 5.6f).BothSides(),
        };

        ReadOnlySpan<(float Angle, float Distance, float Size)> dormers =
            [(0, 4.3f, 1), (31, 4.5f, 0.85f), (-31, 4.5f, 0.85f)];
        // The order matters: scaling first leaves the distance untouched, and turning last carries
        // the dormer around the axis while it keeps facing outwards. The height is 3.9 + 3 * 0.54
        // = 5.52.
        foreach (var (angle, distance, size) in dormers)
            keep.Add(Dormer().Scale(size).At(0, CapBottom + CapHeight * 0.54f, distance).Turn(angle));

        // Smaller mushrooms on the side of the stem.
        ReadOnlySpan<(float Angle, float Y, float Size)> mushrooms =
        [
            (60, 1, 0.85f), (69, 1.7f, 0.65f), (58, 2.3f, 0.5f), (-61, 1.2f, 0.8f), (-70, 1.9f, 0.6f),
            (98, 1.4f, 0.8f), (-100, 1.5f, 0.8f),
        ];
        // A distance of 3.55 puts the centre close to the bark, whose radius is 3.65 at a height
        // of 1.1 and 3.3 at 2.2, so roughly half of each mushroom sticks out.
        foreach (var (angle, y, size) in mushrooms)
        {
            // Painted before it is scaled, so the limits refer to the profile as written here and
            // the colours are the same at each size. The top at 0.28 gets 0.4 + 0.56 = 0.96 of the
            // way to the lighter teal.
            keep.Add(Lathe(10, (0.35f, -0.16f), (1, 0), (0.92f, 0.14f), (0.4f, 0.26f), (0, 0.28f)).Smooth(60)
                .Paint((point, _) => point.Y < 0.02f ? Pale : Color.Lerp(Fungi.DarkTeal, Fungi.Teal, 0.4f + point.Y * 2))
                .Scale(size).At(0, y, 3.55f).Turn(angle));
        }

        return keep;
    }

    private static Shape Stem()
    {
        // The profile ends at 4.3, above the bottom of the cap at 3.9, so the stem reaches into
        // the cap and leaves no gap.
        return Lathe(28, (5, -0.6f), (4.2f, 0.2f), (3.65f, 1.1f), (3.3f, 2.2f), (3.3f, 3.2f), (3.9f, 4.3f))
            .Warp(static point =>
            {
                var ridge = RidgeAt(point);
                return new Vector3(point.X * ridge, point.Y, point.Z * ridge);
            })
            .Smooth(28).Paint(static (point, _) =>
            {
                // Higher points and ridges are lighter, furrows darker. At a height of 2.2 the
                // base value is 0.85, and a full ridge of 1.065 adds 0.26, which is why the sum is
                // clamped. The warp scales X and Z equally, so a point keeps its angle and gets
                // the same ridge here as in the warp.
                var light = 0.12f + point.Y / 3 + 4 * (RidgeAt(point) - 1);
                return Color.Lerp(Shadow.Shade(0.8f), Pale, Math.Clamp(light, 0, 1));
            });

        static float RidgeAt(Vector3 point)
        {
            // The angle is 0 at the gate. Its factors, 11 and 4, have to be whole numbers, or the
            // ridges wouldn't meet at the back, where the angle jumps from pi to -pi. The result
            // stays between 0.935 and 1.065.
            var angle = MathF.Atan2(point.X, point.Z);
            return 1 + 0.035f * MathF.Sin(angle * 11) + 0.03f * MathF.Sin(angle * 4 + 1);
        }
    }

    /// <summary>A mushroom with a flat top, which has space for an archer at a height of 2.8 units.</summary>
    public static Mesh Tower => Once("Spore tower", static () =>
    [
        Lathe(10, (1.15f, -0.4f), (0.8f, 0.4f), (0.62f, 1.3f), (0.75f, 2.2f)).Smooth(40).Paint(Shadow, Pale),
        Platform().Up(1.95f),
        Parts.Banner(Palette.Crimson, 0.9f, 1.3f).At(0, 2, 1.5f),
        Parts.Door(0.6f, 1).At(0, 0.1f, 0.78f),
        Parts.Flag(Palette.Crimson, 1.5f).At(-0.9f, 2.7f, -0.9f),
    ]);

    /// <summary>
    /// The top is at 0.85. Tower raises it by 1.95, which gives the 2.8 units at which its archer
    /// stands, so the two numbers have to change together.
    /// </summary>
    private static Shape Platform() =>
    [
        Lathe(14, (0.7f, 0.2f), (1.75f, 0), (1.9f, 0.25f), (1.75f, 0.6f), (1.4f, 0.81f), (0, 0.85f)).Smooth(34)
            .Paint(static (point, normal) => normal.Y switch
            {
                < -0.3f => Pale,
                > 0.95f => RaiderColors.Cut,
                _ => Color.Lerp(Palette.DarkCrimson, Palette.Crimson, (point.Y + 0.05f) * 1.6f),
            }),
        Palisades.Stakes(1.9f, 0.5f).Up(0.75f),
    ];

    /// <summary>A mushroom in which raiders sleep below the cap and keep watch on top of it.</summary>
    private static Shape Turret(float radius) =>
    [
        Lathe(10, (radius * 0.85f, -0.4f), (radius * 0.6f, 0.5f), (radius * 0.5f, 2), (radius * 0.62f, 2.9f)).Smooth(40)
            .Paint(Shadow, Pale),
        Platform().Up(2.75f),
        Parts.Window(0.42f, 0.5f).At(0, 1.35f, radius * 0.53f),
    ];

    /// <summary>A window in a cap, with a small roof.</summary>
    private static Shape Dormer() =>
    [
        Box(1.3f, 1, 1.6f, 0.05f).Paint(RaiderColors.Timber, RaiderColors.Cut),
        Roofs.GableRoof(1.3f, 0.7f, 1.6f, 0.25f, 0.14f).Up(1).Shingled(Palette.Crimson),
        Roofs.Gable(1.3f, 0.7f, 1.5f).Up(1).Paint(RaiderColors.Cut),
        Parts.Window(0.55f, 0.5f).At(0, 0.3f, 0.81f),
    ];
}
