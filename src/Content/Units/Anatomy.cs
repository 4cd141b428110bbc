using Content.Models;
using static Engine.Modelling.Shapes;

namespace Content.Units;

/// <summary>
/// Basic shapes that all people share, with a large head, big hands and feet. Clothes are painted on or added on top.
/// </summary>
internal static class Anatomy
{
    /// <summary>Height of the neck above the hips.</summary>
    public const float Neck = 0.56f;

    /// <summary>Height of the middle of the head above the neck.</summary>
    public const float HeadMiddle = 0.3f;

    private const float HeadRadius = 0.34f;

    /// <summary>Position of the joint of the right leg, relative to the ground between the feet.</summary>
    public static readonly Vector3 Hip = new(0.15f, 0.4f, 0);

    /// <summary>Position of the right shoulder, relative to the hips.</summary>
    public static readonly Vector3 Shoulder = new(0.31f, 0.45f, 0);

    /// <summary>Position of the right palm, relative to the shoulder.</summary>
    public static readonly Vector3 Palm = new(0.07f, -0.4f, 0.03f);

    /// <summary>A bald head with eyes, a nose and a smile. Its centre is at <see cref="HeadMiddle"/>.</summary>
    public static Shape Face(Color skin) => [Head(skin), Features.Smile.Up(HeadMiddle)];

    /// <summary>A bald head without a mouth, for faces whose mouth is added separately.</summary>
    public static Shape Head(Color skin) => new Shape
    {
        // The top is left out, since it is always covered by hair or a hat.
        Skull.Open(0, 1, 0).Paint(skin.Shade(0.94f), skin),

        // The eyes and the light reflected in them.
        OnSkull(Dot(0.055f, 1.45f).Scale(1, 1, 0.3f).At(0, 0, 0.004f).Paint(Palette.Ink), 21, 1).BothSides(),
        OnSkull(Dot(0.02f, sides: 4).Scale(1, 1, 0.3f).At(0, 0, 0.013f).Paint(Color.White), 23, -3).BothSides(),

        // The nose and the cheeks.
        OnFace(Icosphere(0.062f).Smooth().Paint(skin.Shade(0.93f) * Color.Hex("#FFE4DC")), 0, 11),
        OnFace(Dot(0.055f, 0.7f, 5).Paint(Color.Lerp(skin, Color.Hex("#F0705E"), 0.35f)), 40, 18).BothSides(),
    }.Up(HeadMiddle);

    private static Shape Skull => Ball(HeadRadius, 9, 5).Scale(1.04f, 0.96f, 1);

    /// <summary>Moves a shape from the middle of the face to the side and down, by degrees.</summary>
    public static Shape OnFace(Shape shape, float aside, float down) => shape.At(0, 0, HeadRadius).Turn(down, aside, 0);

    /// <summary>
    /// Does the same as <see cref="OnFace"/>, but the shape follows the flat sides of the skull, so that it doesn't stick
    /// out when seen from the side.
    /// </summary>
    public static Shape OnSkull(Shape shape, float aside, float down)
    {
        var skull = Skull;
        var rotation = Rotations.Euler(down, aside, 0);
        return shape.Warp(point =>
        {
            var direction = Vector3.Normalize(Vector3.Transform(point with { Z = HeadRadius }, rotation));
            var skullRadius = skull.Faces.Select(face => DistanceTo(face, direction))
                .Where(static distance => distance > 0).Min();
            return direction * (point.Z + skullRadius);
        });

        // Distance from the centre to the plane of the face, in this direction.
        float DistanceTo(Face face, Vector3 direction)
        {
            var corner = skull.Points[face.A];
            var normal = Vector3.Cross(skull.Points[face.B] - corner, skull.Points[face.C] - corner);
            return Vector3.Dot(normal, corner) / Vector3.Dot(normal, direction);
        }
    }

    /// <summary>A close-fitting cap of hair or cloth that ends at the brow.</summary>
    /// <param name="back">Angle by which it is pushed to the back of the head, in degrees.</param>
    public static Shape SkullCap(float thickness, float depth = 0.02f, float back = 30) => Lathe(9,
            (HeadRadius + thickness * 0.3f, -depth), (HeadRadius + thickness, 0.04f),
            (HeadRadius * 0.72f + thickness, HeadRadius * 0.74f), (0, HeadRadius + thickness * 1.2f))
        .Smooth(80).Open(0, -1, 0).Turn(-back, 0, 0).Up(HeadMiddle);

    /// <summary>A ring around the lower edge of a <see cref="SkullCap"/>.</summary>
    public static Shape Brim(float thickness, float back = 30) =>
        Lathe(9, (HeadRadius + thickness + 0.04f, 0), (HeadRadius + thickness - 0.02f, 0.13f)).Open(0, 1, 0).Open(0, -1, 0)
            .Smooth(80).Turn(-back, 0, 0).Up(HeadMiddle);

    /// <param name="girth">Factor for the width, where 1 is average.</param>
    /// <param name="skirt">Width of the lower edge of the coat.</param>
    /// <param name="apron">
    /// Colour of the apron. It is painted on, since separate cloth would stick out when the person bows.
    /// </param>
    /// <param name="tabard">Colour of the tabard, which is painted on the chest and back.</param>
    public static Shape Torso(Color coat, Color belt, float girth = 1, float skirt = 0.62f, Color? apron = null,
        Color? tabard = null) =>
    [
        Loft(0.15f, (skirt * girth, 0.47f * girth, -0.12f), (0.54f * girth, 0.42f * girth, 0.1f),
            (0.58f * girth, 0.46f * girth, 0.3f), (0.52f, 0.4f, 0.5f), (0.3f, 0.26f, 0.6f)).Smooth(80)
            .Open(0, 1, 0).Paint((point, normal) =>
                TorsoColor(normal, coat, apron, tabard).Shade(0.86f + 0.14f * (point.Y + 0.12f) / 0.72f)),
        Loft(0.15f, (0.575f * girth, 0.46f * girth, 0.05f), (0.575f * girth, 0.46f * girth, 0.15f))
            .Open(0, 1, 0).Open(0, -1, 0).Paint(belt),

        // The buckle, which an apron would cover.
        apron is not null ? [] : Box(0.13f, 0.13f, 0.04f, 0).Open(0, 0, -1).At(0, 0.035f, 0.235f * girth)
            .Paint(Palette.Gold),
    ];

    private static Color TorsoColor(Vector3 normal, Color coat, Color? apron, Color? tabard)
    {
        var isFront = normal.Z > 0.85f;
        if (isFront && apron is { } apronColor)
            return apronColor;

        var isChestOrBack = MathF.Abs(normal.Z) > 0.3f && MathF.Abs(normal.Y) < 0.5f;
        return isChestOrBack && tabard is { } tabardColor ? tabardColor : coat;
    }

    /// <summary>The right arm. It is rounded at the joint, so that it fits the torso in every pose.</summary>
    public static Shape Arm(Color sleeve, Color hand, float girth = 1) =>
    [
        Lathe(6, (0.1f, -0.34f), (0.14f, -0.02f), (0.1f, 0.1f), (0, 0.14f)).Scale(girth, 1, girth).Smooth(80)
            .Turn(0, 0, 9).Paint(sleeve.Shade(0.9f), sleeve),
        Icosphere(0.135f * girth).Smooth().At(Palm).Paint(hand),
    ];

    public static Shape Leg(Color trousers, Color boot) =>
    [
        Lathe(6, (0.105f, -0.3f), (0.13f, 0.05f)).Open(0, 1, 0).Open(0, -1, 0).Paint(trousers.Shade(0.88f), trousers),
        Loft(0.07f, (0.23f, 0.36f, -0.4f), (0.25f, 0.38f, -0.32f), (0.22f, 0.26f, -0.2f)).Smooth(80)
            .Warp(point => point with { Z = point.Z + 0.06f * (-0.2f - point.Y) / 0.2f })
                .Paint(boot.Shade(0.85f), boot),
    ];

    /// <summary>A flat dot that faces along Z.</summary>
    private static Shape Dot(float radius, float height = 1, int sides = 7) =>
        Lathe(sides, (radius, 0), (0, radius * 0.45f)).Open(0, -1, 0).Turn(90, 0, 0).Scale(1, height, 1);
}
