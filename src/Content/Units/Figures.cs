using Content.Clips;
using Content.Models;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Units;

/// <summary>Everyone on the islands.</summary>
public static class Figures
{
    private static readonly Color Ginger = Color.Hex("#C8612B");
    private static readonly Color Brown = Color.Hex("#6B4228");
    private static readonly Color Grey = Color.Hex("#D9D6DE");
    private static readonly Color Leather = Color.Hex("#8A5634");
    private static readonly Color Linen = Color.Hex("#F3E3C3");
    private static readonly Color Slate = Color.Hex("#4A5578");
    private static readonly Color Oilskin = Color.Hex("#F4B92E");
    private static readonly Color Moss = Color.Hex("#4E8C4A");

    public static readonly Figure Warden = new("Warden")
    {
        HeadShape = () =>
        [
            Anatomy.Face(Palette.Skin),
            Hair(Ginger),
            Lump(0.15f).Scale(1.3f, 0.75f, 1).Smooth(50).Turn(0, 0, -14).At(0.1f, 0.6f, 0.19f).Paint(Ginger, Ginger.Shade(1.15f)),
            Lump(0.11f).Scale(1.2f, 0.75f, 1).Smooth(50).Turn(0, 0, 18).At(-0.1f, 0.585f, 0.22f).Paint(Ginger, Ginger.Shade(1.1f)),
            Band(Palette.Gold),
        ],
        TorsoShape = () =>
        [
            Anatomy.Torso(Palette.Blue, Leather),
            Cape(Palette.Crimson),
            Collar(Palette.Gold),
        ],
        ArmShape = () => [Anatomy.Arm(Palette.Blue, Palette.Skin), Pauldron(Palette.Gold)],
        LegShape = () => Anatomy.Leg(Slate, Leather),
    };

    public static readonly Figure Fisher = new("Fisher")
    {
        HeadShape = () =>
        [
            Anatomy.Face(Palette.Skin),
            Beard(Grey),
            SouWester(Oilskin),
        ],
        TorsoShape = () =>
        [
            Anatomy.Torso(Oilskin, Slate, 1.04f, 0.7f),
            Collar(Palette.Blue),
            Parts.Slab(0.05f, 0.36f, 0.03f).At(0, 0.14f, 0.235f).Paint(Slate),
        ],
        ArmShape = () => Anatomy.Arm(Oilskin, Palette.Skin),
        LegShape = () => Anatomy.Leg(Slate, Palette.DarkBlue),
    };

    public static readonly Figure Knight = new("Knight")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Helmet(Palette.Iron), Plume(Palette.Blue)],
        TorsoShape = () => [Anatomy.Torso(Palette.Iron, Palette.Gold, 1.06f), Tabard(Palette.Blue), Cape(Palette.Blue)],
        ArmShape = () => [Anatomy.Arm(Palette.Iron, Palette.DarkIron, 1.05f), Pauldron(Palette.Gold, 1.15f)],
        LegShape = () => Anatomy.Leg(Palette.Iron, Palette.DarkIron),
    };

    public static readonly Figure Ranger = new("Ranger")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Hood(Moss), Feather(Palette.Gold)],
        TorsoShape = () => [Anatomy.Torso(Moss, Leather), Cape(Moss.Shade(0.8f)), Collar(Leather)],
        ArmShape = () => [Anatomy.Arm(Linen, Leather), Pauldron(Moss)],
        LegShape = () => Anatomy.Leg(Brown, Leather),
    };

    public static readonly Figure Jester = new("Jester")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), JesterCap()],
        TorsoShape = () =>
        [
            Anatomy.Torso(Palette.Crimson, Palette.Gold).Paint((point, normal) => MathF.Abs(point.Y - 0.1f) < 0.06f
                ? Palette.Gold : point.X + normal.X * 0.01f > 0 ? Palette.Crimson : Palette.Blue),
            Collar(Palette.Gold),
        ],
        ArmShape = () => [Anatomy.Arm(Palette.Gold, Palette.Skin), Pauldron(Palette.Blue)],
        LegShape = () => Anatomy.Leg(Palette.Gold, Palette.Crimson),
    };

    public static readonly Figure Militia = new("Militia")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), KettleHat(Palette.Iron, Palette.Blue)],
        TorsoShape = () => [Anatomy.Torso(Linen, Leather), Tabard(Palette.Blue)],
        ArmShape = () => [Anatomy.Arm(Palette.Blue, Palette.Skin), Pauldron(Palette.Iron)],
        LegShape = () => Anatomy.Leg(Slate, Leather),
        Tool = () => Tools.Spear,
        OtherTool = () => Tools.Buckler,
    };

    public static readonly Figure Archer = new("Archer")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Hood(Palette.Blue), Feather(Palette.Gold)],
        TorsoShape = () => [Anatomy.Torso(Palette.Blue, Leather, 0.95f), Quiver(Palette.Gold), Collar(Palette.DarkBlue)],
        ArmShape = () => Anatomy.Arm(Linen, Leather),
        LegShape = () => Anatomy.Leg(Slate, Leather),
        OtherTool = () => Tools.Bow,
        Attack = PeopleClips.Shoot,
    };

    public static readonly Figure Guard = new("Guard")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Helmet(Palette.Gold), Plume(Palette.Blue)],
        TorsoShape = () => [Anatomy.Torso(Palette.Iron, Palette.Gold, 1.1f), Tabard(Palette.Blue), Collar(Palette.Gold)],
        ArmShape = () => [Anatomy.Arm(Palette.Iron, Palette.DarkIron, 1.1f), Pauldron(Palette.Gold, 1.3f)],
        LegShape = () => Anatomy.Leg(Palette.Blue, Palette.DarkIron),
        Tool = () => Tools.Greatsword,
        Size = 1.2f,
        Breadth = 1.1f,
    };

    public static readonly Figure Buyer = new("Buyer")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Hair(Brown), Bun(Brown), Band(Palette.Blossom)],
        TorsoShape = () => [Anatomy.Torso(Color.Hex("#E78FA8"), Linen, 0.98f, 0.76f), Apron(Linen), Collar(Linen)],
        ArmShape = () => Anatomy.Arm(Linen, Palette.Skin),
        LegShape = () => Anatomy.Leg(Linen, Leather),
        OtherTool = () => Tools.Basket,
    };

    public static readonly Figure MarketBuyer = new("Market buyer")
    {
        HeadShape = () => [Anatomy.Face(Palette.TannedSkin), Moustache(Brown), Beret(Color.Hex("#7A55B5"))],
        TorsoShape = () => [Anatomy.Torso(Color.Hex("#7A55B5"), Palette.Gold, 1.12f, 0.72f), Collar(Palette.Gold)],
        ArmShape = () => Anatomy.Arm(Color.Hex("#7A55B5"), Palette.TannedSkin),
        LegShape = () => Anatomy.Leg(Linen, Brown),
        OtherTool = () => Tools.Basket,
    };

    public static readonly Figure Seller = new("Seller")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Moustache(Ginger), StrawHat(0.52f, Palette.Blue)],
        TorsoShape = () => [Anatomy.Torso(Linen, Palette.Blue, 1.12f), Apron(Palette.Blue)],
        ArmShape = () => Anatomy.Arm(Linen, Palette.Skin),
        LegShape = () => Anatomy.Leg(Brown, Leather),
    };

    public static readonly Figure Porter = new("Porter")
    {
        HeadShape = () => [Anatomy.Face(Palette.TannedSkin), Bandana(Palette.Gold)],
        TorsoShape = () => [Anatomy.Torso(Linen, Palette.Blue, 1.06f), Pack()],
        ArmShape = () => Anatomy.Arm(Palette.TannedSkin, Palette.TannedSkin, 1.12f),
        LegShape = () => Anatomy.Leg(Palette.Blue, Leather),
    };

    public static readonly Figure Woodcutter = new("Woodcutter")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Beard(Ginger), Beanie(Palette.Crimson)],
        TorsoShape = () => [Anatomy.Torso(Moss, Leather, 1.08f), Braces(Leather)],
        ArmShape = () => Anatomy.Arm(Moss, Palette.Skin, 1.08f),
        LegShape = () => Anatomy.Leg(Slate, Leather),
        Tool = () => Tools.Axe,
    };

    public static readonly Figure Quarrier = new("Quarrier")
    {
        HeadShape = () => [Anatomy.Face(Palette.TannedSkin), Moustache(Grey), MinersHelmet()],
        TorsoShape = () => [Anatomy.Torso(Color.Hex("#B65F37"), Brown, 1.08f), Braces(Slate)],
        ArmShape = () => Anatomy.Arm(Linen, Leather, 1.08f),
        LegShape = () => Anatomy.Leg(Slate, Brown),
        Tool = () => Tools.Pickaxe,
    };

    public static readonly Figure Shepherd = new("Shepherd")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Hair(Palette.Straw), StrawHat(0.56f, Palette.Crimson)],
        TorsoShape = () => [Anatomy.Torso(Palette.Blue, Leather), Fleece()],
        ArmShape = () => Anatomy.Arm(Palette.Blue, Palette.Skin),
        LegShape = () => Anatomy.Leg(Brown, Leather),
        Tool = () => Tools.Scissors,
    };

    public static readonly Figure Angler = new("Angler")
    {
        HeadShape = () => [Anatomy.Face(Palette.TannedSkin), Moustache(Brown), SouWester(Color.Hex("#4FA9C9"))],
        TorsoShape = () => [Anatomy.Torso(Color.Hex("#4FA9C9"), Brown), Collar(Linen)],
        ArmShape = () => Anatomy.Arm(Linen, Palette.TannedSkin),
        LegShape = () => Anatomy.Leg(Slate, Oilskin),
        Tool = () => Tools.Rod,
    };

    public static readonly Figure Raider = new("Raider")
    {
        HeadShape = () => [Scowl(Palette.TannedSkin), Bandana(Palette.Crimson), Mask(Palette.DarkViolet)],
        TorsoShape = () => [Anatomy.Torso(Palette.Violet, Palette.Crimson), Collar(Palette.DarkViolet)],
        ArmShape = () => [Anatomy.Arm(Palette.TannedSkin, Palette.DarkViolet, 1.05f), Pauldron(Palette.DarkIron)],
        LegShape = () => Anatomy.Leg(Palette.DarkViolet, Palette.DarkCrimson),
        Tool = () => Tools.RaiderAxe,
        OtherTool = () => Tools.RaiderShield,
    };

    public static readonly Figure Hunter = new("Hunter")
    {
        HeadShape = () => [Scowl(Palette.TannedSkin), Hood(Palette.Crimson), Mask(Palette.DarkViolet)],
        TorsoShape = () => [Anatomy.Torso(Palette.Crimson, Palette.DarkViolet, 0.95f), Quiver(Palette.DarkIron), Collar(Palette.DarkCrimson)],
        ArmShape = () => Anatomy.Arm(Palette.Violet, Palette.DarkViolet),
        LegShape = () => Anatomy.Leg(Palette.Violet, Palette.DarkViolet),
        OtherTool = () => Tools.RaiderBow,
        Attack = PeopleClips.Shoot,
    };

    public static readonly Figure Brute = new("Brute")
    {
        HeadShape = () => [Scowl(Palette.TannedSkin), Horned(Palette.DarkIron, 1), Beard(Color.Hex("#3A2A33"))],
        TorsoShape = () => [Anatomy.Torso(Palette.DarkCrimson, Palette.DarkViolet, 1.4f, 0.66f), FurCollar()],
        ArmShape = () => [Anatomy.Arm(Palette.TannedSkin, Palette.TannedSkin, 1.6f), Pauldron(Palette.DarkIron, 1.6f)],
        LegShape = () => Anatomy.Leg(Palette.Violet, Palette.DarkViolet).Scale(1.15f, 1, 1.1f),
        Tool = () => Tools.Club,
        Size = 1.45f,
        Breadth = 1.4f,
    };

    public static readonly Figure Captain = new("Captain")
    {
        HeadShape = () => [Scowl(Palette.Skin), Beard(Palette.DarkCrimson), Horned(Palette.Gold, 1.35f)],
        TorsoShape = () =>
        [
            Anatomy.Torso(Palette.DarkViolet, Palette.Gold, 1.3f, 0.68f),
            FurCollar(),
            Cape(Palette.Crimson).Scale(1.3f, 1.1f, 1.2f),
            Parts.Shield(Palette.Crimson, 0.28f).At(0, 0.32f, 0.3f),
        ],
        ArmShape = () => [Anatomy.Arm(Palette.Violet, Palette.DarkIron, 1.45f), Pauldron(Palette.Gold, 1.6f)],
        LegShape = () => Anatomy.Leg(Palette.Crimson, Palette.DarkViolet).Scale(1.1f, 1, 1.1f),
        Tool = () => Tools.RaiderAxe,
        Size = 1.75f,
        Breadth = 1.3f,
    };

    private static Shape Hair(Color color) =>
        Anatomy.SkullCap(0.045f).Jitter(0.015f, 3).Paint(color.Shade(0.85f), color);

    private static Shape Bun(Color color) =>
        Lump(0.15f).Smooth().At(0, 0.62f, -0.2f).Paint(color, color.Shade(1.15f));

    private static Shape Band(Color color) => Cylinder(0.368f, 0.075f, 9, 0).Open(0, 1, 0).Open(0, -1, 0)
        .Turn(-16, 0, 0).At(0, 0.42f, -0.01f).Paint(color);

    private static Shape Beard(Color color) =>
        Lathe(7, (0, -0.2f), (0.15f, -0.15f), (0.24f, 0), (0.2f, 0.1f)).Scale(1.05f, 1, 0.75f).Jitter(0.02f, 5).Smooth(50)
            .At(0, 0.12f, 0.16f).Paint(color.Shade(0.85f), color);

    private static Shape Moustache(Color color) =>
        Lump(0.09f).Scale(1.5f, 0.6f, 0.7f).Smooth(60).Turn(0, 0, -18).At(0.1f, 0.17f, 0.32f).BothSides().Paint(color);

    private static Shape Helmet(Color metal) =>
    [
        Anatomy.SkullCap(0.07f, 0.05f, 24).Paint(metal.Shade(0.85f), metal.Shade(1.06f)),
        Band(Palette.Gold).Scale(1.06f, 1, 1.06f).Up(-0.03f),
        Box(0.07f, 0.26f, 0.05f, 0).At(0, 0.24f, 0.36f).Paint(Palette.Gold),
        Box(0.06f, 0.3f, 0.24f, 0).Taper(1, 0.8f).At(0.35f, 0.1f, 0.05f).BothSides().Paint(metal),
    ];

    private static Shape Plume(Color color) =>
        Tube(5, (new(0, 0.66f, 0.08f), 0.05f), (new(0, 0.85f, 0.06f), 0.1f), (new(0, 0.9f, -0.18f), 0.12f),
            (new(0, 0.66f, -0.42f), 0.08f), (new(0, 0.42f, -0.46f), 0.02f)).Paint(color.Shade(0.85f), color.Shade(1.15f));

    private static Shape KettleHat(Color metal, Color band) =>
    [
        Lathe(10, (0.36f, 0.02f), (0.52f, -0.05f), (0.5f, 0), (0.34f, 0.09f), (0.27f, 0.24f), (0, 0.33f)).Smooth(50)
            .Open(0, -1, 0).Turn(-10, 0, 0).At(0, 0.45f, -0.02f).Paint(metal.Shade(0.85f), metal.Shade(1.08f)),
        Cylinder(0.355f, 0.07f, 10, 0).Open(0, 1, 0).Open(0, -1, 0).Turn(-10, 0, 0).At(0, 0.5f, -0.03f).Paint(band),
    ];

    private static Shape Horned(Color metal, float size) =>
    [
        Anatomy.SkullCap(0.06f, 0.03f, 24).Paint(metal.Shade(0.8f), metal),
        Band(Palette.Crimson).Scale(1.05f, 1, 1.05f),
        Tube(6, (new(0.3f, 0.5f, 0), 0.09f), (new(0.46f, 0.56f, 0.02f), 0.075f), (new(0.54f, 0.5f + 0.22f * size, 0.05f), 0.045f),
            (new(0.5f, 0.52f + 0.36f * size, 0.1f), 0)).BothSides().Paint(Palette.Straw, Palette.Plaster),
    ];

    private static Shape MinersHelmet() =>
    [
        Anatomy.SkullCap(0.06f, 0.02f, 20).Paint(Palette.Gold.Shade(0.85f), Palette.Gold),
        Cylinder(0.1f, 0.09f, 7, 0.01f).Turn(78, 0, 0).At(0, 0.5f, 0.32f).Paint(Palette.DarkIron),
        Lathe(7, (0.075f, 0), (0, 0.05f)).Turn(78, 0, 0).At(0, 0.52f, 0.41f).Paint(Color.Hex("#FFF3B0")),
    ];

    private static Shape Hood(Color color) =>
    [
        Lathe(9, (0.33f, -0.24f), (0.4f, -0.05f), (0.39f, 0.14f), (0.24f, 0.36f), (0, 0.48f)).Smooth(80).Open(0, -1, 0)
            .Warp(point => point with { Z = point.Z - 0.17f - MathF.Max(0, point.Y - 0.1f) * 0.5f }).Up(0.32f)
            .Paint(color.Shade(0.8f), color),
        Tube(5, (new(-0.3f, 0.1f, 0.12f), 0.06f), (new(-0.33f, 0.38f, 0.13f), 0.07f), (new(-0.16f, 0.6f, 0.13f), 0.08f),
            (new(0.16f, 0.6f, 0.13f), 0.08f), (new(0.33f, 0.38f, 0.13f), 0.07f), (new(0.3f, 0.1f, 0.12f), 0.06f))
            .Paint(color, color.Shade(1.15f)),
    ];

    private static Shape Feather(Color color) =>
        Extrude([new(0, 0), new(0.09f, 0.16f), new(0.06f, 0.38f), new(-0.05f, 0.46f), new(-0.05f, 0.14f)], 0.03f)
            .Turn(-32, 90, 0).At(0.3f, 0.5f, -0.05f).Paint(color.Shade(0.9f), Color.White);

    private static Shape StrawHat(float brim, Color band) =>
    [
        Lathe(10, (0.3f, 0.02f), (brim, -0.05f), (brim, 0), (0.29f, 0.09f), (0.25f, 0.25f), (0, 0.29f)).Smooth(50)
            .Open(0, -1, 0).Turn(-12, 0, 0).At(0, 0.47f, -0.02f).Paint(Palette.Straw.Shade(0.88f), Palette.Straw.Shade(1.08f)),
        Cylinder(0.3f, 0.08f, 10, 0).Open(0, 1, 0).Open(0, -1, 0).Turn(-12, 0, 0).At(0, 0.54f, -0.04f).Paint(band),
    ];

    private static Shape SouWester(Color color) =>
        Lathe(10, (0.3f, 0), (0.47f, -0.1f), (0.48f, -0.06f), (0.35f, 0.06f), (0.28f, 0.24f), (0, 0.34f)).Smooth(60)
            .Open(0, -1, 0).Warp(point => point with { Z = point.Z < 0 ? point.Z * 1.25f : point.Z, Y = point.Y + point.Z * 0.12f })
            .Turn(-10, 0, 0).At(0, 0.46f, -0.01f).Paint(color.Shade(0.84f), color.Shade(1.08f));

    private static Shape Beret(Color color) =>
        Lathe(9, (0.34f, 0), (0.44f, 0.1f), (0.3f, 0.2f), (0, 0.22f)).Smooth(80).Open(0, -1, 0).Turn(-12, 0, -14)
            .At(0.04f, 0.47f, -0.03f).Paint(color.Shade(0.8f), color.Shade(1.1f));

    private static Shape Beanie(Color color) =>
    [
        Anatomy.SkullCap(0.05f, 0.02f, 22).Paint(color.Shade(0.85f), color),
        Band(Linen).Scale(1.07f, 1.3f, 1.07f).Up(-0.13f),
        Lump(0.09f).At(0, 0.7f, -0.14f).Paint(Linen),
    ];

    private static Shape Bandana(Color color) =>
    [
        Anatomy.SkullCap(0.04f, 0.02f, 24).Paint(color.Shade(0.82f), color),
        Lump(0.07f).At(0.1f, 0.22f, -0.38f).Paint(color),
        Extrude([new(0, 0), new(0.16f, -0.24f), new(0.03f, -0.28f), new(-0.05f, -0.04f)], 0.03f).At(0.1f, 0.2f, -0.4f)
            .Paint(color.Shade(0.8f)),
    ];

    private static Shape JesterCap()
    {
        var horn = Tube(6, (new(0.08f, 0.5f, 0), 0.2f), (new(0.34f, 0.72f, 0), 0.14f), (new(0.56f, 0.6f, 0), 0.07f),
            (new(0.62f, 0.42f, 0), 0.02f));
        return
        [
            Anatomy.SkullCap(0.05f, 0.02f, 22).Paint((point, _) => point.X > 0 ? Palette.Blue : Palette.Crimson),
            horn.Copy().Paint(Palette.Blue),
            horn.Scale(-1, 1, 1).Paint(Palette.Crimson),
            Lump(0.08f).Smooth().At(0.62f, 0.38f, 0).BothSides().Paint(Palette.Gold),
            Band(Palette.Gold).Scale(1.05f, 1, 1.05f),
        ];
    }

    /// <summary>A face with brows drawn together.</summary>
    private static Shape Scowl(Color skin) =>
    [
        Anatomy.Face(skin),
        Box(0.17f, 0.05f, 0.05f, 0).Turn(0, 0, 20).At(0.125f, 0.365f, 0.3f).BothSides().Paint(Palette.Ink),
    ];

    private static Shape Mask(Color color) =>
        Lathe(9, (0.2f, -0.3f), (0.335f, -0.16f), (0.352f, -0.05f)).Open(0, 1, 0).Open(0, -1, 0).Smooth(80)
            .Up(Anatomy.HeadMiddle).Paint(color);

    private static Shape Collar(Color color) =>
        Loft(0.13f, (0.5f, 0.4f, 0.47f), (0.36f, 0.32f, 0.6f)).Open(0, -1, 0).Paint(color);

    private static Shape FurCollar() =>
        Lathe(8, (0.3f, 0.4f), (0.48f, 0.46f), (0.42f, 0.6f), (0.2f, 0.64f)).Scale(1.1f, 1, 0.8f).Jitter(0.05f, 4).Flat()
            .Open(0, -1, 0).Paint(Color.Hex("#8C7A72"), Color.Hex("#C4B2A4"));

    private static Shape Cape(Color color) =>
        Loft(0, (0.74f, 0.06f, -0.28f), (0.58f, 0.08f, 0.12f), (0.42f, 0.08f, 0.56f)).Bend(14).At(0, 0, -0.3f).Smooth(70)
            .Paint(color.Shade(0.82f), color);

    private static Shape Tabard(Color color) =>
    [
        Loft(0, (0.4f, 0.5f, -0.16f), (0.4f, 0.47f, 0.1f), (0.42f, 0.5f, 0.32f), (0.32f, 0.42f, 0.52f)).Smooth(60)
            .Open(0, 1, 0).Open(0, -1, 0).Paint(color.Shade(0.85f), color),
        Parts.Slab(0.14f, 0.14f, 0.02f).Turn(0, 0, 45).At(0, 0.2f, 0.245f).Paint(Palette.Gold),
    ];

    private static Shape Apron(Color color) =>
        Loft(0, (0.46f, 0.04f, -0.14f), (0.4f, 0.04f, 0.12f), (0.3f, 0.04f, 0.4f)).Turn(-2, 0, 0).At(0, 0, 0.235f)
            .Paint(color.Shade(0.92f), color);

    private static Shape Braces(Color color) =>
        Loft(0, (0.07f, 0.49f, 0.1f), (0.07f, 0.51f, 0.32f), (0.07f, 0.43f, 0.53f)).Open(0, -1, 0).At(0.13f, 0, 0).BothSides()
            .Paint(color);

    private static Shape Fleece() =>
        Loft(0.14f, (0.64f, 0.5f, 0.18f), (0.66f, 0.52f, 0.36f), (0.46f, 0.38f, 0.58f)).Jitter(0.04f, 6).Flat()
            .Open(0, -1, 0).Paint(Linen, Color.White);

    private static Shape Quiver(Color color) => new Shape
    {
        Cylinder(0.1f, 0.5f, 6, 0).Paint(Leather),
        Cylinder(0.11f, 0.06f, 6, 0).Up(0.44f).Paint(color),
        Box(0.05f, 0.2f, 0.05f, 0).At(0.03f, 0.48f, 0).BothSides().Paint(Color.White),
    }.Turn(0, 0, 24).At(0.08f, 0.08f, -0.28f);

    private static Shape Pack() => new Shape
    {
        Box(0.5f, 0.08f, 0.34f, 0.02f).Paint(Leather),
        Box(0.07f, 0.7f, 0.07f, 0).At(0.2f, 0, 0.14f).BothSides().Paint(Palette.Wood),
        Box(0.5f, 0.07f, 0.06f, 0).At(0, 0.62f, 0.14f).Paint(Palette.Wood),
    }.At(0, 0, -0.38f);

    private static Shape Pauldron(Color color, float size = 1) =>
        Lathe(6, (0.15f, -0.06f), (0.125f, 0.08f), (0, 0.14f)).Open(0, -1, 0).Scale(size).At(0.02f, 0, 0)
            .Paint(color.Shade(0.88f), color.Shade(1.05f));
}
