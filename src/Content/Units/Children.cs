/*
 * Describes two children with the body shapes that adults share, adding hair, clothes and a toy.
 * The shapes are given as functions, so declaring a figure doesn't yet model anything. The figures
 * hold no child's scale themselves; that is applied to the finished body in Build.
 */
using Content.Models;
using static Content.Units.Clothes;
using static Content.Units.Headwear;

namespace Content.Units;

/// <summary>The figures of children. They are small and have relatively large heads.</summary>
public static class Children
{
    /// <summary>Scale of the body compared to an adult.</summary>
    private const float Size = 0.68f;

    /// <summary>Additional scale of the head.</summary>
    private const float HeadSize = 1.22f;

    private static readonly Color Ginger = Color.Hex("#D9702F");
    private static readonly Color Teal = Color.Hex("#3FA79B");
    private static readonly Color Coral = Color.Hex("#F2705F");

    /// <summary>
    /// The boots are painted in the colour of the skin, so that he looks barefoot.
    /// </summary>
    public static readonly Figure Boy = new("Boy")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Hair(Ginger), PaperHat()],
        TorsoShape = () => [Anatomy.Torso(Teal, Palette.Leather), Collar(Palette.Linen)],
        ArmShape = () => Anatomy.Arm(Palette.Linen, Palette.Skin),
        LegShape = () => Anatomy.Leg(Palette.Leather, Palette.Skin),
        Tool = () => Tools.WoodenSword,
    };

    /// <summary>
    /// The skirt is 0.76 * 0.98, about 0.74 wide, instead of 0.62. Because an apron is given, the
    /// torso has no buckle.
    /// </summary>
    public static readonly Figure Girl = new("Girl")
    {
        HeadShape = () =>
        [
            Anatomy.Face(Palette.TannedSkin), Hair(Palette.DarkWood), Pigtails(Palette.DarkWood, Palette.Gold),
            Band(Palette.Gold),
        ],
        TorsoShape = () => [Anatomy.Torso(Coral, Palette.Gold, 0.98f, 0.76f, Palette.Linen), Collar(Palette.Linen)],
        ArmShape = () => Anatomy.Arm(Palette.Linen, Palette.TannedSkin),
        LegShape = () => Anatomy.Leg(Palette.Linen, Coral),
        Tool = () => Tools.Pinwheel,
    };

    public static SceneObject Build(Figure child)
    {
        var body = child.Build();
        body.Transform.LocalScale = new Vector3(Size);
        // The neck also inherits the scale of the body, so the head ends up at 0.68 * 1.22, about
        // 0.83.
        Figure.PartOf(body, Figure.Neck).Transform.LocalScale = new Vector3(HeadSize);
        return body;
    }
}
