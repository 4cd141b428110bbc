/*
 * Describes how the adults of the game look: a Figure holds delegates that build body parts,
 * headwear and tools, plus plain values such as Cape, Attack, Size and Breadth. Class
 * initialisation only stores the delegates; shapes come into being when one is called, while the
 * plain values are worked out at once. Static fields initialise from top to bottom, so the colours
 * stand before the figures, and the seven hero figures before Heroes, which reads their names.
 * CreateChief builds both chiefs from one template, and JesterColor colours a coat point by point.
 */
using Content.Clips;
using Content.Models;
using static Content.Units.Clothes;
using static Content.Units.Headwear;
using static Engine.Modelling.Shapes;

namespace Content.Units;

/// <summary>The figures of all adults.</summary>
public static class Figures
{
    /// <summary>
    /// Shared by the hair of Warden and Herald, the Seller's moustache and the beards of Woodcutter
    /// and Brute, so a change here reaches five figures.
    /// </summary>
    private static readonly Color Ginger = Color.Hex("#C8612B");
    /// <summary>
    /// Serves for hair as well as cloth: a new tone for the Buyer's hair would also change the legs
    /// of Ranger, Gardener, Seller and Shepherd.
    /// </summary>
    private static readonly Color Brown = Color.Hex("#6B4228");
    private static readonly Color Grey = Color.Hex("#D9D6DE");
    private static readonly Color Slate = Color.Hex("#4A5578");
    private static readonly Color Oilskin = Color.Hex("#F4B92E");
    /// <summary>
    /// Must stay above Ranger, whose Cape calls Moss.Shade(0.8f) during class initialisation; from
    /// below, Ranger would get a shade of an unset colour. The other uses lie inside delegates and
    /// run later.
    /// </summary>
    private static readonly Color Moss = Color.Hex("#4E8C4A");

    /// <summary>
    /// The hair is part of HatShape here, not of HeadShape, so whatever replaces the hat replaces
    /// the hair too. Two flattened spheres add tufts: the first extends 0.15 * 1.3 = 0.195 to each
    /// side, so from its centre at x = 0.1 it reaches about -0.095 and overlaps its neighbour at x
    /// = -0.1. Both are scaled and turned before At moves them, so that they tilt about their own
    /// centres.
    /// </summary>
    public static readonly Figure Warden = new("Warden")
    {
        HasMoods = true,
        HeadShape = () => Anatomy.Head(Palette.Skin),
        HatShape = () =>
        [
            Hair(Ginger),
            Icosphere(0.15f).Scale(1.3f, 0.75f, 1).Smooth(50).Turn(0, 0, -14).At(0.1f, 0.6f, 0.19f)
                .Paint(Ginger, Ginger.Shade(1.15f)),
            Icosphere(0.11f).Scale(1.2f, 0.75f, 1).Smooth(50).Turn(0, 0, 18).At(-0.1f, 0.585f, 0.22f)
                .Paint(Ginger, Ginger.Shade(1.1f)),
            Band(Palette.Gold),
        ],
        TorsoShape = () =>
        [
            Anatomy.Torso(Palette.Blue, Palette.Leather),
            Collar(Palette.Gold),
        ],
        Cape = Palette.Crimson,
        ArmShape = () => [Anatomy.Arm(Palette.Blue, Palette.Skin), Pauldron(Palette.Gold)],
        LegShape = () => Anatomy.Leg(Slate, Palette.Leather),
    };

    /// <summary>
    /// The slate slab is a separate shape in front of the coat. Its z of 0.235 isn't derived from
    /// the torso, so a change to the proportions 1.04 and 0.7 may bury it or leave it floating.
    /// </summary>
    public static readonly Figure Fisher = new("Fisher")
    {
        HasMoods = true,
        HeadShape = () => [Anatomy.Head(Palette.Skin), Beard(Grey)],
        HatShape = () => SouWester(Oilskin),
        TorsoShape = () =>
        [
            Anatomy.Torso(Oilskin, Slate, 1.04f, 0.7f),
            Collar(Palette.Blue),
            Parts.Slab(0.05f, 0.36f, 0.03f).At(0, 0.14f, 0.235f).Paint(Slate),
        ],
        ArmShape = () => Anatomy.Arm(Oilskin, Palette.Skin),
        LegShape = () => Anatomy.Leg(Slate, Palette.DarkBlue),
    };

    /// <summary>
    /// Shoulder plates are matched to the arms by hand: 1.15 over an arm of 1.05 here, 1.3 over 1.1
    /// for Guard. A thicker arm may need a larger Pauldron, or it pokes through.
    /// </summary>
    public static readonly Figure Knight = new("Knight")
    {
        HasMoods = true,
        HeadShape = () => Anatomy.Head(Palette.Skin),
        HatShape = () => [Helmet(Palette.Iron, Palette.Gold), Plume(Palette.Blue)],
        TorsoShape = () => [Anatomy.Torso(Palette.Iron, Palette.Gold, 1.06f, tabard: Palette.Blue), Crest()],
        Cape = Palette.Blue,
        ArmShape = () => [Anatomy.Arm(Palette.Iron, Palette.DarkIron, 1.05f), Pauldron(Palette.Gold, 1.15f)],
        LegShape = () => Anatomy.Leg(Palette.Iron, Palette.DarkIron),
    };

    /// <summary>
    /// The hood is divided: the cowl belongs to the head, and only its point and the feather are in
    /// HatShape, so the head stays covered without them.
    /// </summary>
    public static readonly Figure Ranger = new("Ranger")
    {
        HasMoods = true,
        HeadShape = () => [Anatomy.Head(Palette.Skin), Cowl(Moss, Moss.Shade(1.25f))],
        HatShape = () => [HoodPoint(Moss), Feather(Palette.Gold)],
        TorsoShape = () => [Anatomy.Torso(Moss, Palette.Leather), Collar(Palette.Leather)],
        Cape = Moss.Shade(0.8f),
        ArmShape = () => [Anatomy.Arm(Palette.Linen, Palette.Leather), Pauldron(Moss)],
        LegShape = () => Anatomy.Leg(Brown, Palette.Leather),
    };

    /// <summary>
    /// Paint works on the torso alone and lets JesterColor decide each point, so the two colours
    /// handed to Anatomy.Torso don't show. The collar is a shape of its own and stays gold.
    /// </summary>
    public static readonly Figure Jester = new("Jester")
    {
        HasMoods = true,
        HeadShape = () => [Anatomy.Head(Palette.Skin), JesterCap()],
        HatShape = () => Band(Palette.Gold, 0.05f, 22),
        TorsoShape = () =>
        [
            Anatomy.Torso(Palette.Crimson, Palette.Gold).Paint(JesterColor),
            Collar(Palette.Gold),
        ],
        ArmShape = () => [Anatomy.Arm(Palette.Gold, Palette.Skin), Pauldron(Palette.Blue)],
        LegShape = () => Anatomy.Leg(Palette.Gold, Palette.Crimson),
    };

    /// <summary>
    /// Unlike the Warden's, this hair belongs to HeadShape, so it doesn't depend on the hat.
    /// </summary>
    public static readonly Figure Gardener = new("Gardener")
    {
        HasMoods = true,
        HeadShape = () => [Anatomy.Head(Palette.TannedSkin), Hair(Brown)],
        HatShape = () => [StrawHat(0.52f, Moss), Feather(Palette.Crimson)],
        TorsoShape = () =>
        [
            Anatomy.Torso(Palette.Linen, Palette.Leather, tabard: Moss),
            Collar(Moss),
        ],
        ArmShape = () => Anatomy.Arm(Palette.Linen, Palette.TannedSkin),
        LegShape = () => Anatomy.Leg(Brown, Moss.Shade(0.7f)),
    };

    /// <summary>
    /// Heroes files this figure under the key "HeroSailor". A new hero has to be declared above
    /// that dictionary and added to its array; declared below, it would not be set yet when the
    /// array is built. Names must differ, since ToDictionary throws on duplicate keys.
    /// </summary>
    public static readonly Figure Sailor = new("Sailor")
    {
        HasMoods = true,
        HeadShape = () => [Anatomy.Head(Palette.TannedSkin), Moustache(Brown)],
        HatShape = () => Bandana(Palette.Crimson),
        TorsoShape = () => [Anatomy.Torso(Palette.Linen, Palette.Crimson), Stripes(Palette.Blue)],
        ArmShape = () => Anatomy.Arm(Palette.Linen, Palette.TannedSkin),
        LegShape = () => Anatomy.Leg(Palette.DarkBlue, Palette.Leather),
    };

    /// <summary>The figures of the hero, one for each skin, by model name.</summary>
    public static readonly IReadOnlyDictionary<string, Figure> Heroes =
        new[] { Warden, Fisher, Knight, Ranger, Jester, Gardener, Sailor }.ToDictionary(static figure => "Hero" + figure.Name);

    /// <summary>
    /// Attack is left out, so the default of Figure applies. The hat is part of HeadShape, as no
    /// soldier here sets HatShape.
    /// </summary>
    public static readonly Figure Militia = new("Militia")
    {
        IsSoldier = true,
        HeadShape = () => [Anatomy.Head(Palette.Skin), KettleHat(Palette.Iron, Palette.Blue)],
        TorsoShape = () => [Anatomy.Torso(Palette.Linen, Palette.Leather, tabard: Palette.Blue), Crest()],
        ArmShape = () => [Anatomy.Arm(Palette.Blue, Palette.Skin), Pauldron(Palette.Iron)],
        LegShape = () => Anatomy.Leg(Slate, Palette.Leather),
        Tool = () => Tools.Spear,
        OtherTool = () => Tools.Buckler,
    };

    /// <summary>
    /// The bow is the OtherTool, and Tool stays unset. The clip matters beyond the shot itself:
    /// FigureAnimator.Build compares its argument with BattleClips.Shoot to choose the aimed bow as
    /// guard pose, and takes the raised weapon for any other clip.
    /// </summary>
    public static readonly Figure Archer = new("Archer")
    {
        IsSoldier = true,
        HeadShape = () => [Anatomy.Head(Palette.TannedSkin), Hood(Palette.Blue, Palette.Gold), Feather(Palette.Gold)],
        TorsoShape = () => [Anatomy.Torso(Palette.Leather, Palette.Gold, 0.95f), Quiver(Palette.Blue, Palette.Gold)],
        ArmShape = () => Anatomy.Arm(Palette.Linen, Palette.Leather),
        LegShape = () => Anatomy.Leg(Slate, Palette.Leather),
        OtherTool = () => Tools.Bow,
        Attack = BattleClips.Shoot,
    };

    /// <summary>
    /// Size sets the big fighters apart: 1.2 here, 1.45 for Brute, 1.75 for Captain and 1.95 for
    /// King. Figures that don't set it keep the default.
    /// </summary>
    public static readonly Figure Guard = new("Guard")
    {
        IsSoldier = true,
        HeadShape = () => [Anatomy.Head(Palette.Skin), Helmet(Palette.Gold, Palette.Blue), Plume(Palette.Blue)],
        TorsoShape = () => [Anatomy.Torso(Palette.Iron, Palette.Gold, 1.1f, tabard: Palette.Blue), Crest(),
            Collar(Palette.Gold)],
        ArmShape = () => [Anatomy.Arm(Palette.Iron, Palette.DarkIron, 1.1f), Pauldron(Palette.Gold, 1.3f)],
        LegShape = () => Anatomy.Leg(Palette.Blue, Palette.DarkIron),
        Tool = () => Tools.Greatsword,
        Size = 1.2f,
        Breadth = 1.1f,
    };

    /// <summary>The standard bearer. His clothes are different from those of soldiers.</summary>
    public static readonly Figure Herald = new("Herald")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Hair(Ginger), Beret(Palette.Gold)],
        TorsoShape = () =>
        [
            Anatomy.Torso(Palette.Gold, Palette.Linen, 0.98f, 0.74f)
                .Paint(static (point, _) => point.X > 0 ? Palette.Gold : Palette.Linen),
            Collar(Palette.Blue),
        ],
        ArmShape = () => Anatomy.Arm(Palette.Linen, Palette.Skin),
        LegShape = () => Anatomy.Leg(Palette.Gold, Palette.Leather),
    };

    /// <summary>
    /// The last Palette.Linen goes to Anatomy.Torso by position, whereas other figures name their
    /// tabard or apron. A parameter inserted before the fifth would silently change what this
    /// colour means.
    /// </summary>
    public static readonly Figure Buyer = new("Buyer")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Hair(Brown), Bun(Brown), Band(Palette.Blossom)],
        TorsoShape = () => [Anatomy.Torso(Color.Hex("#E78FA8"), Palette.Linen, 0.98f, 0.76f, Palette.Linen),
            Collar(Palette.Linen)],
        ArmShape = () => Anatomy.Arm(Palette.Linen, Palette.Skin),
        LegShape = () => Anatomy.Leg(Palette.Linen, Palette.Leather),
        OtherTool = () => Tools.Basket,
    };

    /// <summary>
    /// The same violet is written out for beret, coat and sleeves, so all three have to change
    /// together.
    /// </summary>
    public static readonly Figure MarketBuyer = new("Market buyer")
    {
        HeadShape = () => [Anatomy.Face(Palette.TannedSkin), Moustache(Brown), Hair(Brown), Beret(Color.Hex("#7A55B5"))],
        TorsoShape = () => [Anatomy.Torso(Color.Hex("#7A55B5"), Palette.Gold, 1.12f, 0.72f), Collar(Palette.Gold)],
        ArmShape = () => Anatomy.Arm(Color.Hex("#7A55B5"), Palette.TannedSkin),
        LegShape = () => Anatomy.Leg(Palette.Linen, Brown),
        OtherTool = () => Tools.Basket,
    };

    /// <summary>
    /// The apron is passed by name because the fourth argument, which both buyers give, is skipped
    /// here and keeps its default.
    /// </summary>
    public static readonly Figure Seller = new("Seller")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Moustache(Ginger), StrawHat(0.52f, Palette.Blue)],
        TorsoShape = () => Anatomy.Torso(Palette.Linen, Palette.Blue, 1.12f, apron: Palette.Blue),
        ArmShape = () => Anatomy.Arm(Palette.Linen, Palette.Skin),
        LegShape = () => Anatomy.Leg(Brown, Palette.Leather),
    };

    /// <summary>A merchant from overseas.</summary>
    public static readonly Figure Trader = new("Trader")
    {
        HeadShape = () => [Anatomy.Face(Palette.TannedSkin), Beard(Brown), Moustache(Brown), Bandana(Palette.Crimson)],
        TorsoShape = () => [Anatomy.Torso(Moss, Palette.Gold, 1.16f, 0.72f), Collar(Palette.Gold)],
        ArmShape = () => Anatomy.Arm(Moss, Palette.TannedSkin, 1.08f),
        LegShape = () => Anatomy.Leg(Slate, Palette.Leather),
    };

    /// <summary>
    /// Giving Anatomy.Arm the same skin colour twice leaves the arms bare, with no sleeve to be
    /// seen.
    /// </summary>
    public static readonly Figure Porter = new("Porter")
    {
        HeadShape = () => [Anatomy.Face(Palette.TannedSkin), Bandana(Palette.Gold)],
        TorsoShape = () => [Anatomy.Torso(Palette.Linen, Palette.Blue, 1.06f), Pack()],
        ArmShape = () => Anatomy.Arm(Palette.TannedSkin, Palette.TannedSkin, 1.12f),
        LegShape = () => Anatomy.Leg(Palette.Blue, Palette.Leather),
    };

    /// <summary>
    /// The axe is the first entry of Gear.Axe, looked up only when the delegate is called. Chopping
    /// is his Attack because he always uses the same tool; the Chop state in FigureAnimator answers
    /// to the trigger AttackAxe instead.
    /// </summary>
    public static readonly Figure Woodcutter = new("Woodcutter")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Beard(Ginger), Beanie(Palette.Crimson)],
        TorsoShape = () => [Anatomy.Torso(Moss, Palette.Leather, 1.08f), Braces(Palette.Leather)],
        ArmShape = () => Anatomy.Arm(Moss, Palette.Skin, 1.08f),
        LegShape = () => Anatomy.Leg(Slate, Palette.Leather),
        Tool = () => Gear.Axe[0],
        Attack = PeopleClips.Chop,
    };

    /// <summary>
    /// Tool and Attack are set independently, so they have to be changed as a pair: with another
    /// tool he would still swing it like a pickaxe.
    /// </summary>
    public static readonly Figure Quarrier = new("Quarrier")
    {
        HeadShape = () => [Anatomy.Face(Palette.TannedSkin), Moustache(Grey), MinersHelmet()],
        TorsoShape = () => [Anatomy.Torso(Color.Hex("#B65F37"), Brown, 1.08f), Braces(Slate)],
        ArmShape = () => Anatomy.Arm(Palette.Linen, Palette.Leather, 1.08f),
        LegShape = () => Anatomy.Leg(Slate, Brown),
        Tool = () => Gear.Pickaxe[0],
        Attack = PeopleClips.Mine,
    };

    public static readonly Figure Shepherd = new("Shepherd")
    {
        HeadShape = () => [Anatomy.Face(Palette.Skin), Hair(Palette.Straw), StrawHat(0.56f, Palette.Crimson)],
        TorsoShape = () => [Anatomy.Torso(Palette.Blue, Palette.Leather), Fleece()],
        ArmShape = () => Anatomy.Arm(Palette.Blue, Palette.Skin),
        LegShape = () => Anatomy.Leg(Brown, Palette.Leather),
        Tool = () => Gear.Scissors[0],
        Attack = PeopleClips.Shear,
    };

    /// <summary>
    /// Has a tool but no Attack, since FigureAnimator plays fishing through the states FishCast,
    /// FishWait and FishPull.
    /// </summary>
    public static readonly Figure Angler = new("Angler")
    {
        HeadShape = () => [Anatomy.Face(Palette.TannedSkin), Moustache(Brown), SouWester(Color.Hex("#4FA9C9"))],
        TorsoShape = () => [Anatomy.Torso(Color.Hex("#4FA9C9"), Brown), Collar(Palette.Linen)],
        ArmShape = () => Anatomy.Arm(Palette.Linen, Palette.TannedSkin),
        LegShape = () => Anatomy.Leg(Slate, Oilskin),
        Tool = () => Gear.Rod[0],
    };

    /// <summary>
    /// Foes wear a Scowl where townspeople have Anatomy.Face. CreateChief hands out the same
    /// RaiderAxe, so a change to that tool reaches the chiefs too.
    /// </summary>
    public static readonly Figure Raider = new("Raider")
    {
        HeadShape = () => [Scowl(Palette.Skin), Helmet(Palette.DarkIron, Palette.Crimson), Spike(Palette.Crimson),
            Mask(Palette.DarkViolet)],
        TorsoShape = () => [Anatomy.Torso(Palette.Violet, Palette.Crimson), Collar(Palette.DarkViolet)],
        ArmShape = () => [Anatomy.Arm(Palette.Skin, Palette.DarkViolet, 1.05f), Pauldron(Palette.DarkIron)],
        LegShape = () => Anatomy.Leg(Palette.DarkViolet, Palette.DarkCrimson),
        Tool = () => Tools.RaiderAxe,
        OtherTool = () => Tools.RaiderShield,
    };

    /// <summary>
    /// Built like Archer, with a bow as OtherTool and the Shoot clip, so a change to how bows are
    /// held or drawn concerns both.
    /// </summary>
    public static readonly Figure Hunter = new("Hunter")
    {
        HeadShape = () => [Scowl(Palette.Skin), Hood(Palette.Crimson, Palette.DarkViolet),
            Mask(Palette.DarkViolet)],
        TorsoShape = () => [Anatomy.Torso(Palette.Violet, Palette.Crimson, 0.95f),
            Quiver(Palette.DarkCrimson, Palette.DarkIron)],
        ArmShape = () => Anatomy.Arm(Palette.Violet, Palette.DarkViolet),
        LegShape = () => Anatomy.Leg(Palette.Violet, Palette.DarkViolet),
        OtherTool = () => Tools.RaiderBow,
        Attack = BattleClips.Shoot,
    };

    /// <summary>
    /// The legs are scaled by 1.15 and 1.1 in x and z but keep 1 in height, so they grow thicker
    /// while their length stays the same.
    /// </summary>
    public static readonly Figure Brute = new("Brute")
    {
        HeadShape = () => [Scowl(Palette.Skin), HornedHelmet(Palette.DarkIron, 1), Beard(Ginger)],
        TorsoShape = () => [Anatomy.Torso(Palette.DarkCrimson, Palette.DarkViolet, 1.4f, 0.66f), FurCollar()],
        ArmShape = () => [Anatomy.Arm(Palette.Skin, Palette.Skin, 1.6f), Pauldron(Palette.DarkIron, 1.6f)],
        LegShape = () => Anatomy.Leg(Palette.Violet, Palette.DarkViolet).Scale(1.15f, 1, 1.1f),
        Tool = () => Tools.Club,
        Attack = BattleClips.Smash,
        Size = 1.45f,
        Breadth = 1.4f,
    };

    /// <summary>
    /// The colours are coat first, then cape, and King has them the other way round. Both are of
    /// type Color, so the compiler won't notice a mix-up.
    /// </summary>
    public static readonly Figure Captain = CreateChief("Captain",
        static () => [Beard(Palette.DarkCrimson), HornedHelmet(Palette.Gold, 1.35f)],
        Palette.DarkViolet, Palette.Crimson, size: 1.75f);

    public static readonly Figure King = CreateChief("King", static () => [Beard(Palette.Plaster), Crown()],
        Palette.Crimson, Palette.DarkViolet, size: 1.95f);

    /// <summary>
    /// The delegates capture the arguments, and head is called inside HeadShape, so beard and
    /// headgear are built together with the scowl and not during class initialisation. The cape is
    /// modelled into the torso, not given as a colour in Cape as for Warden, Knight and Ranger, so
    /// it moves rigidly with the body. It is widened by 1.3 to match the torso, and its colour also
    /// paints the shield on the chest.
    /// </summary>
    private static Figure CreateChief(string name, Func<Shape> head, Color coat, Color cape, float size) => new(name)
    {
        HeadShape = () => [Scowl(Palette.Skin), head()],
        TorsoShape = () =>
        [
            Anatomy.Torso(coat, Palette.Gold, 1.3f, 0.68f),
            FurCollar(),
            Cape(cape).Scale(1.3f, 1.1f, 1.2f),
            Parts.Shield(cape, 0.28f).At(0, 0.32f, 0.3f),
        ],
        ArmShape = () => [Anatomy.Arm(Palette.Violet, Palette.DarkIron, 1.45f), Pauldron(Palette.Gold, 1.6f)],
        LegShape = () => Anatomy.Leg(Palette.Crimson, Palette.DarkViolet).Scale(1.1f, 1, 1.1f),
        Tool = () => Tools.RaiderAxe,
        Attack = BattleClips.Crush,
        Size = size,
        Breadth = 1.3f,
    };

    /// <summary>A coat with one half in each colour, and a belt.</summary>
    private static Color JesterColor(Vector3 point, Vector3 normal)
    {
        // The belt covers heights between 0.04 and 0.16: a point at y = 0.12 is 0.02 from the
        // middle and turns gold, one at y = 0.2 is 0.1 away and doesn't.
        var isBelt = MathF.Abs(point.Y - 0.1f) < 0.06f;
        if (isBelt)
            return Palette.Gold;

        // The normal decides for points on the seam, where x alone can't: at x = 0, a normal.X of
        // 0.5 gives 0.005 and crimson, and -0.5 gives -0.005 and blue. A sum of exactly 0 is blue.
        // With unit normals the seam shifts by 0.01 at most.
        return point.X + normal.X * 0.01f > 0 ? Palette.Crimson : Palette.Blue;
    }
}
