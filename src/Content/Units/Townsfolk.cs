/*
 * Builds the looks of the people who come to buy, as two fixed lists of figures that are created
 * once, when the class is first used. Three private methods each hold the clothes that one kind of
 * customer shares, and the list entries add a name, colours and what is on the head. UnitTemplates
 * walks through each list by a running number modulo its length, so the order here is the order of
 * appearance: with six buyers, the seventh looks like the first again.
 */
using Content.Models;
using static Content.Units.Clothes;
using static Content.Units.Headwear;

namespace Content.Units;

/// <summary>The figures of customers. They are used in turn, so that the people in a queue look different.</summary>
public static class Townsfolk
{
    /// <summary>
    /// These colours have to stay above the lists. Static initialisers run from top to bottom, and
    /// an entry such as the gardener passes Moss by value at once, so a colour declared further
    /// down would still be unset.
    /// </summary>
    private static readonly Color Chestnut = Color.Hex("#8A4B2A");
    private static readonly Color Silver = Color.Hex("#DDDAE4");
    private static readonly Color Teal = Color.Hex("#3FA79B");
    private static readonly Color Moss = Color.Hex("#5E9A4C");
    private static readonly Color Plum = Color.Hex("#A57BCB");
    private static readonly Color Apricot = Color.Hex("#EE9A55");

    /// <summary>Customers of the market stalls.</summary>
    public static IReadOnlyList<Figure> Buyers { get; } =
    [
        Figures.Buyer,
        CreateMan("Gardener", Moss, Palette.Skin, () => [Beard(Chestnut), StrawHat(0.5f, Moss)]),
        CreateWoman("Weaver", Teal, Palette.TannedSkin, () => Bandana(Palette.Linen)),
        CreateMan("Baker", Palette.Linen, Palette.Skin, () => [Moustache(Chestnut), Hair(Chestnut), Beret(Apricot)]),
        CreateWoman("Grandmother", Plum, Palette.Skin, () => [Hair(Silver), Bun(Silver)]),
        CreateWoman("Dairymaid", Palette.Gold, Palette.Skin, () => [Hair(Palette.Straw), Bun(Palette.Straw), Band(Palette.Blue)]),
    ];

    /// <summary>Customers of the market hall.</summary>
    public static IReadOnlyList<Figure> Merchants { get; } =
    [
        Figures.MarketBuyer,
        CreateMerchant("Spice merchant", Teal, Palette.Skin, () => [Beard(Silver), Hair(Silver), Beret(Teal)]),
        CreateMerchant("Cloth merchant", Apricot, Palette.TannedSkin, () => [Hair(Chestnut), Beret(Palette.Linen)]),
    ];

    /// <summary>
    /// The dress colour also covers the arms, so sleeves and torso match. The hair function runs
    /// only when the head shape is requested, and its result is laid over the face.
    /// </summary>
    private static Figure CreateWoman(string name, Color dress, Color skin, Func<Shape> hair) => new(name)
    {
        HeadShape = () => [Anatomy.Face(skin), hair()],
        TorsoShape = () => [Anatomy.Torso(dress, Palette.Linen, 0.98f, 0.76f, Palette.Linen), Collar(Palette.Linen)],
        ArmShape = () => Anatomy.Arm(dress, skin),
        LegShape = () => Anatomy.Leg(Palette.Linen, Palette.Leather),
        OtherTool = () => Tools.Basket,
    };

    /// <summary>
    /// Trousers are Chestnut for every man, so only shirt, skin and head tell them apart.
    /// </summary>
    private static Figure CreateMan(string name, Color shirt, Color skin, Func<Shape> head) => new(name)
    {
        HeadShape = () => [Anatomy.Face(skin), head()],
        TorsoShape = () => [Anatomy.Torso(shirt, Palette.Leather, 1.08f), Braces(Palette.Leather)],
        ArmShape = () => Anatomy.Arm(shirt, skin, 1.05f),
        LegShape = () => Anatomy.Leg(Chestnut, Palette.Leather),
        OtherTool = () => Tools.Basket,
    };

    /// <summary>
    /// Gold trim and collar are common to these merchants, whatever the coat.
    /// </summary>
    private static Figure CreateMerchant(string name, Color coat, Color skin, Func<Shape> head) => new(name)
    {
        HeadShape = () => [Anatomy.Face(skin), head()],
        TorsoShape = () => [Anatomy.Torso(coat, Palette.Gold, 1.12f, 0.72f), Collar(Palette.Gold)],
        ArmShape = () => Anatomy.Arm(coat, skin),
        LegShape = () => Anatomy.Leg(Palette.Linen, Chestnut),
        OtherTool = () => Tools.Basket,
    };
}
