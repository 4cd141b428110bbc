/*
 * Describes the workshops as staged models, each with a builder that gets a level and returns the
 * shape for it. Parts written as "level < n ? [] : part" appear from level n on and stay at higher
 * levels, while some sizes, such as those of the saw, the sword and the cauldron, grow with the
 * level. LonelyAnvil is a single scene whose builder ignores its argument. The private methods
 * build props around their own origin, mostly standing on y = 0, and the models turn and place
 * them. The front of a building is towards positive Z, and BothSides mirrors a part in X.
 */
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Buildings in which goods, weapons and meals are made.</summary>
public static class Workshops
{
    /// <summary>
    /// Static fields are initialised from top to bottom, so the colours have to stay above the
    /// models whose builders read them. A builder that ran before this line would get a default
    /// colour.
    /// </summary>
    private static readonly Color Clay = Color.Hex("#C7623C");
    /// <summary>
    /// Used for the glowing horseshoe of LonelyAnvil and for the flames under the cauldron.
    /// </summary>
    private static readonly Color Fire = Color.Hex("#FFB03A");

    /// <summary>An anvil in the grass without a smith. A horseshoe still glows on it.</summary>
    public static readonly StagedModel LonelyAnvil = new("Lonely anvil", 1, 1, _ =>
    [
        Anvil().Scale(1.25f),
        Ring(0.2f, 0.055f, 10, 5).Open(0, 0, -1).Turn(90, 0, 0).At(-0.1f, 1.05f, 0).Paint(Fire, Color.Hex("#FF7A2B")),
        Grindstone().Turn(-25).At(-1.05f, 0, 0.1f),
        Parts.Barrel(0.5f).At(0.75f, 0, -0.85f),
        Rack().Turn(12).At(-0.35f, 0, -1.15f),
    ]);

    /// <summary>An open shed with a huge saw blade.</summary>
    public static readonly StagedModel Sawmill = BuildingModel.Of("Sawmill", level =>
    [
        // The floor, the posts and the back wall.
        Box(4.2f, 0.2f, 3, 0.06f).Paint(Palette.Soil, Palette.Wood),
        Parts.Post(2).At(1.9f, 0.15f, 1.25f).BothSides(),
        Parts.Post(2).At(1.9f, 0.15f, -1.25f).BothSides(),
        Box(3.9f, 1.9f, 0.16f, 0.02f).At(0, 0.15f, -1.3f).Paint(Palette.DarkWood, Palette.Wood),
        Parts.Slab(0.08f, 1.8f, 0.04f).At(-1.5f, 0.2f, -1.22f).Repeat(5, 0.75f, 0, 0).Paint(Palette.DarkWood),
        // The roof and its ridge.
        GableRoof(2.9f, 1.1f, 4, 0.35f, 0.18f, 4).Turn(90).Up(2.1f)
            .Shingled(level > 1 ? Color.Hex("#C9783A") : Palette.Straw),
        Box(4.9f, 0.16f, 0.3f, 0.04f).At(0, 3.27f, 0).Paint(Palette.DarkWood, Palette.Wood),
        level < 2 ? [] : Dormer().At(-0.95f, 2.4f, 0),
        Gable(2.9f, 1.1f, 3.8f).Turn(90).Up(2.1f).Paint(Palette.Wood),
        // The bench with the saw and a log.
        Box(2.3f, 0.6f, 0.9f, 0.04f).At(0.2f, 0, 1.55f).Paint(Palette.DarkWood, Palette.PaleWood),
        Saw(0.85f + 0.1f * level).At(0.35f, 0.75f, 1.55f),
        Parts.Log(0.24f, 1.5f).Turn(90).At(0.95f, 0.6f, 1.82f),
        Parts.LogPile(0.2f, 1.5f).Turn(90).At(-2.95f, 0, 0.3f),
        level < 2 ? [] : WaterWheel().At(2.5f, 1.15f, -0.1f),
        level < 3 ? [] : Parts.Chimney(2.3f).At(-1.2f, 1.9f, -0.6f),
        level < 3 ? [] : Parts.Flag(Palette.Gold).At(1.9f, 3.1f, 0),
    ], backOffset: 0.75f);

    /// <summary>A window in the front of the roof.</summary>
    private static Shape Dormer() =>
    [
        Box(0.9f, 0.62f, 1, 0.02f).At(0, 0, 0.7f).Paint(Palette.Wood, Palette.PaleWood),
        Parts.Window(0.46f, 0.36f).At(0, 0.16f, 1.21f),
        GableRoof(0.9f, 0.4f, 1.2f, 0.14f, 0.1f, 2).At(0, 0.6f, 0.7f).Paint(Color.Hex("#A85F2E"), Color.Hex("#D98A48")),
    ];

    /// <summary>A brick dome with a glowing opening and a tall chimney.</summary>
    public static readonly StagedModel Kiln = BuildingModel.Of("Kiln", level =>
    [
        // The base and the dome.
        Lathe(10, (1.75f, 0), (1.7f, 0.25f), (1.5f, 0.27f)).Paint(Palette.Rock, Palette.Stone),
        Lathe(10, (1.42f, 0.2f), (1.45f, 0.8f), (1.25f, 1.45f), (0.8f, 1.95f), (0.4f, 2.15f)).Smooth(30)
            .Paint(Clay.Shade(0.8f), Clay.Shade(1.12f)).Mottle(0.05f),
        // The chimney.
        Lathe(8, (0.5f, 1.95f), (0.4f, 2.3f + 0.5f * level), (0.52f, 2.4f + 0.5f * level),
            (0.52f, 2.6f + 0.5f * level), (0.3f, 2.6f + 0.5f * level))
            .Paint(Clay, Palette.Stone),
        Cylinder(0.34f, 0.03f, 8, 0).Up(2.6f + 0.5f * level).Paint(Palette.Ink),
        // The fire in its opening.
        Extrude(Parts.Arch(0.6f, 1.1f), 0.6f).At(0, 0.2f, 1.3f).Paint(Palette.Stone.Shade(0.9f)),
        Card(Parts.Arch(0.42f, 0.85f)).At(0, 0.2f, 1.62f).Paint(Color.Hex("#FF6A2B"), Color.Hex("#FFD84D")),
        Bricks().At(1.95f, 0, 0.9f),
        // A shelter for more bricks.
        level < 2 ? [] : new Shape
        {
            Parts.Post(1.6f).At(0.9f, 0, 0.8f).BothSides(),
            Coverings.Awning(2.3f, 1.4f, Palette.Blue, 15, 5).At(0, 1.95f, -0.4f),
            Bricks().At(0, 0, 0.2f),
        }.Turn(-70).At(-2.1f, 0, 0.1f),
        level < 3 ? [] : Bricks().At(1.9f, 0, -0.4f),
        // A golden ring around the chimney.
        level < 3 ? [] : Lathe(8, (0.56f, 3.75f), (0.62f, 3.85f), (0.56f, 3.95f)).Paint(Palette.Gold),
    ], backOffset: 0.35f);

    /// <summary>A house with a spool of yarn on its roof, and fresh cloth on a line.</summary>
    public static readonly StagedModel Weaver = BuildingModel.Of("Weaver", level =>
    [
        Parts.Hall(2.8f, 1.6f, 2.5f, 1.5f, Palette.Plaster, level > 1 ? Color.Hex("#A65BB8") : Palette.Straw),
        Parts.Door().At(-0.6f, 0, 1.25f),
        Parts.Window().At(0.75f, 0.65f, 1.25f),
        Spool(0.42f + 0.07f * level).At(0, 3.4f + 0.05f * level, 0.6f),
        ClothesLine(Color.Hex("#E85C7A"), Palette.Gold, Palette.Blue).Turn(-20).At(2.6f, 0, 0.5f),
        level < 2 ? [] : ClothesLine(Palette.Blue, Color.Hex("#8C5BE8"), Color.Hex("#5FC943")).Turn(12).At(-2.6f, 0, 0.4f),
        level < 3 ? [] : Parts.Chimney(3.2f).At(0.9f, 0.2f, -0.7f),
        level < 3 ? [] : Spool(0.3f).Turn(90, 0, 0).At(1.6f, 0.35f, 1.5f),
    ], backOffset: 0.55f);

    /// <summary>An open forge. The sword above its entrance is visible from the shore.</summary>
    public static readonly StagedModel Weaponsmith = BuildingModel.Of("Weaponsmith", level =>
    [
        Parts.Hall(3, 1.75f, 2.6f, 1.5f, Palette.Stone, level > 1 ? Color.Hex("#5D6A8C") : Palette.Straw),
        // The forge, in front of the base of the house.
        Extrude(Parts.Arch(0.75f, 1.4f), 0.24f).At(-0.35f, 0, 1.34f).Paint(Palette.Rock),
        Card(Parts.Arch(0.6f, 1.22f)).At(-0.35f, 0, 1.48f).Paint(Color.Hex("#FF7A2B"), Color.Hex("#5E3140")),
        // Low, so that it doesn't hide the signs of the orchard.
        Parts.Chimney(3.7f).Scale(1.5f, 1, 1.5f).At(-1.2f, 0, -0.4f),
        Sword(level).At(0, 2.35f, 1.78f),
        Anvil().At(1.15f, 0, 1.75f),
        Parts.Barrel(0.65f).At(-1.55f, 0, 1.5f),
        level < 2 ? [] : Rack().Turn(-90).At(-1.95f, 0, 0.2f),
        level < 3 ? [] : Parts.Banner(Palette.Blue, 0.55f, 1.2f).At(1.1f, 1.7f, 1.3f),
        level < 3 ? [] : Parts.Flag(Palette.Gold).At(0, 3.2f, 1.2f),
    ]);

    /// <summary>A house with a cauldron on the fire, and a pan as its sign.</summary>
    public static readonly StagedModel Kitchen = BuildingModel.Of("Kitchen", level =>
    [
        Parts.Hall(2.9f, 1.65f, 2.5f, 1.4f, Palette.Plaster, level > 1 ? Color.Hex("#D9603F") : Palette.Straw),
        Parts.Door().At(0.65f, 0, 1.25f),
        Parts.Window(0.8f, 0.6f).At(-0.65f, 0.7f, 1.25f),
        Coverings.Awning(1.3f, 0.7f, Color.Hex("#E85C4A"), 38, 4).At(-0.65f, 1.62f, 1.25f),
        Parts.Chimney(3.6f).Scale(1.35f, 1, 1.35f).At(-0.95f, 0.2f, -0.5f),
        Pan().At(0.1f, 2.5f, 1.65f),
        Cauldron(0.55f + 0.06f * level).At(-1.95f, 0, 1.3f),
        level < 2 ? [] : [Parts.Barrel(0.6f).At(1.8f, 0, 1), Parts.Sack(0.6f, Palette.Cloth).At(1.85f, 0, 0.35f)],
        level < 3 ? [] : ChefsHat().At(0, 3.1f, 0.1f),
    ]);

    /// <summary>
    /// A blade that stands in the XY plane with its centre at the origin. Sawmill passes 0.85 + 0.1
    /// * level, so the radius grows from 0.95 at level 1 to 1.15 at level 3.
    /// </summary>
    private static Shape Saw(float radius)
    {
        const int teeth = 14;
        // Gets two points per tooth, 28 in all, going around the centre in one direction so that
        // the outline doesn't cross itself.
        var outline = new List<Vector2>();
        for (var tooth = 0; tooth < teeth; tooth++)
        {
            // Tooth 0 points straight up, since the sine is used for X and the cosine for Y. The
            // teeth are 360 / 14 = 25.7 degrees apart.
            var (sin, cos) = MathF.SinCos(MathF.Tau * tooth / teeth);

            // The gap behind the tooth.
            var (gapSin, gapCos) = MathF.SinCos(MathF.Tau * (tooth + 0.25f) / teeth);
            // The tip lies on the full radius and the gap at 84% of it, only a quarter of a step
            // later. One flank thus spans 6.4 degrees and the other 19.3, which gives the teeth
            // their slant.
            outline.Add(new Vector2(sin, cos) * radius);
            outline.Add(new Vector2(gapSin, gapCos) * radius * 0.84f);
        }

        // The hub is a cylinder that stands on y = 0, so it is turned to lie along Z and then
        // moved back by half its length of 0.2 to be centred on z = 0.
        return
        [
            Extrude(outline, 0.08f).Paint(Palette.Iron.Shade(1.05f)),
            Cylinder(radius * 0.25f, 0.2f, 8, 0).Turn(90, 0, 0).At(0, 0, -0.1f).Paint(Palette.Gold),
        ];
    }

    /// <summary>
    /// A box is placed by the middle of its base, so the side paddles go down by half their height,
    /// 0.14, to be level with the axle. The final turn swings the wheel from the XY plane into the
    /// plane of the shed's side wall. Sawmill puts the axle at y = 1.15, and the lowest paddle
    /// reaches 1.12 below it, so the wheel clears the ground by 0.03.
    /// </summary>
    private static Shape WaterWheel() => new Shape
    {
        Parts.Wheel(1.1f, 0.3f),
        // Paddles.
        Box(0.28f, 0.1f, 0.55f, 0).At(0, 1.05f, 0).Paint(Palette.PaleWood),
        Box(0.28f, 0.1f, 0.55f, 0).At(0, -1.12f, 0).Paint(Palette.PaleWood),
        Box(0.1f, 0.28f, 0.55f, 0).At(1.08f, -0.14f, 0).BothSides().Paint(Palette.PaleWood),
    }.Turn(90);

    /// <summary>
    /// Three layers, each 0.23 above the previous one while a brick is 0.22 high, which leaves a
    /// thin gap. The two bricks of the second layer lie across those of the first, and a single
    /// brick on top brings the pile to 0.68. Repeat moves the second brick by 0.42, which leaves
    /// 0.02 between bricks that are 0.4 wide.
    /// </summary>
    private static Shape Bricks() =>
    [
        Box(0.8f, 0.22f, 0.4f, 0.03f).At(0, 0, 0.2f).Repeat(2, 0, 0, -0.42f).Paint(Clay),
        Box(0.4f, 0.22f, 0.8f, 0.03f).At(-0.2f, 0.23f, 0).Repeat(2, 0.42f, 0, 0).Paint(Clay.Shade(1.12f)),
        Box(0.8f, 0.22f, 0.4f, 0.03f).At(0, 0.46f, 0).Paint(Clay.Shade(1.05f)),
    ];

    /// <summary>
    /// Built upright and centred, with the yarn from -0.5 to 0.5 and a disc of 0.12 at each end,
    /// and then laid along X. The radius only changes the thickness, and the length stays 1.24.
    /// Weaver raises the spool by 0.05 per level while the radius grows by 0.07, so its lower edge
    /// stays near y = 2.85 above the house and the spool seems to rest in the same place.
    /// </summary>
    private static Shape Spool(float radius) => new Shape
    {
        Cylinder(radius * 1.15f, 0.12f, 9, 0).Up(-0.62f).Paint(Palette.PaleWood),
        Cylinder(radius, 1, 9, 0).Bulge(1.12f).Up(-0.5f).Paint(Color.Hex("#E85C7A"), Color.Hex("#FF93A8")),
        Cylinder(radius * 1.15f, 0.12f, 9, 0).Up(0.5f).Paint(Palette.PaleWood),
    }.Turn(0, 0, 90);

    /// <summary>
    /// The line is 1.9 long and ends at the posts at x = -0.95 and 0.95. Sheets are 0.5 wide and
    /// 0.58 apart, so there is 0.08 between them, and a wider sheet needs a larger step and a
    /// longer line. The colours go from negative to positive X.
    /// </summary>
    private static Shape ClothesLine(Color first, Color second, Color third) =>
    [
        Parts.Post(1.7f).Scale(0.7f, 1, 0.7f).At(0.95f, 0, 0).BothSides(),
        Box(1.9f, 0.05f, 0.05f, 0).Up(1.6f).Paint(Palette.Cloth),
        Sheet(first).At(-0.58f, 0, 0),
        Sheet(second),
        Sheet(third).At(0.58f, 0, 0),
    ];

    /// <summary>
    /// The heights are already those of a sheet on the line, so callers only move it along X. Its
    /// top, at 1.66 and 0.06 thick, wraps the line, which is 0.05 thick and ends at 1.65. Changing
    /// the height of the line means changing these numbers too.
    /// </summary>
    private static Shape Sheet(Color color) =>
        Loft(0, (0.5f, 0.05f, 0.62f), (0.5f, 0.05f, 1.1f), (0.48f, 0.06f, 1.66f)).Bend(10)
            .Paint(color.Shade(0.88f), color);

    /// <summary>
    /// Modelled with the tip up at y = 1.3 and the pommel down at -0.78, then turned by 180 degrees
    /// so that it points down. Up comes after Scale, so the shift is 0.5 at every level. At level 1
    /// the scale is 1 and the tip is at -0.8, which Weaponsmith lifts by 2.35 to 1.55. At level 3
    /// the scale is 1.2 and the tip hangs at 1.29.
    /// </summary>
    private static Shape Sword(int level) => new Shape
    {
        // Blade, guard, grip and pommel.
        Extrude([new(-0.15f, -0.2f), new(0.15f, -0.2f), new(0.13f, 1.05f), new(0, 1.3f), new(-0.13f, 1.05f)], 0.1f,
            0.03f)
            .Paint(Palette.Iron, Color.White),
        Box(0.66f, 0.13f, 0.16f, 0.03f).Up(-0.3f).Paint(Palette.Gold),
        Box(0.12f, 0.34f, 0.12f, 0).Up(-0.62f).Paint(Palette.Blue),
        Icosphere(0.12f).Up(-0.66f).Paint(Palette.Gold),
    }.Scale(0.9f + 0.1f * level).Turn(0, 0, 180).Up(0.5f);

    /// <summary>
    /// The iron starts at 0.44, just inside the stump that is 0.45 high, so no gap shows. The horn
    /// is a cone laid along positive X, from 0.24, inside the edge of the top at 0.25, to 0.58. The
    /// top is at 0.8, and LonelyAnvil scales it by 1.25 to 1.0 and lays its horseshoe at 1.05, so a
    /// new height here has to be followed there.
    /// </summary>
    private static Shape Anvil() =>
    [
        // A tree stump with the anvil and its horn.
        Cylinder(0.32f, 0.45f, 7, 0.02f).Paint(Palette.DarkWood, Palette.Wood),
        Loft(0, (0.42f, 0.26f, 0.44f), (0.26f, 0.18f, 0.58f), (0.5f, 0.3f, 0.68f), (0.5f, 0.3f, 0.8f))
            .Paint(Palette.DarkIron, Palette.Iron),
        Lathe(5, (0.12f, 0), (0, 0.34f)).Turn(0, 0, -90).At(0.24f, 0.72f, 0).Paint(Palette.Iron),
    ];

    /// <summary>A wheel on a trestle, with a crank.</summary>
    private static Shape Grindstone() =>
    [
        // The stone, the trestle, the axle and the crank.
        Cylinder(0.34f, 0.14f, 12, 0.02f).Up(-0.07f).Turn(0, 0, 90).At(0, 0.62f, 0).Paint(Palette.Rock, Palette.Stone),
        Parts.Slab(0.08f, 0.72f, 0.42f).At(0.16f, 0, 0).BothSides().Paint(Palette.DarkWood, Palette.Wood),
        Box(0.5f, 0.06f, 0.06f, 0).At(0.1f, 0.59f, 0).Paint(Palette.DarkIron),
        Box(0.05f, 0.24f, 0.05f, 0).At(0.36f, 0.59f, 0).Paint(Palette.DarkIron),
    ];

    /// <summary>
    /// The shields hang at z = 0.12, in front of the fence. Weaponsmith turns the rack by -90
    /// degrees, so that they face away from the side wall of the house.
    /// </summary>
    private static Shape Rack() =>
    [
        Parts.Fence(1.3f, 2),
        Parts.Shield(Palette.Blue, 0.5f).At(0.3f, 0.5f, 0.12f),
        Parts.Shield(Palette.Crimson, 0.5f).At(-0.32f, 0.5f, 0.12f),
    ];

    /// <summary>
    /// Modelled lying flat with the handle towards negative Z. The first turn stands it up, with
    /// the egg facing the front and the handle pointing up. The second is a separate call because
    /// it has to follow the first: it tilts the upright pan by 25 degrees without turning the egg
    /// away from the front.
    /// </summary>
    private static Shape Pan() => new Shape
    {
        // The pan.
        Lathe(10, (0.36f, 0), (0.46f, 0.12f), (0.38f, 0.12f), (0.34f, 0.05f)).Paint(Palette.DarkIron, Palette.Iron),
        // A fried egg.
        Lathe(7, (0.2f, 0.05f), (0, 0.1f)).Paint(Color.White),
        Icosphere(0.08f).Smooth().Up(0.1f).Paint(Palette.Gold),
        // The handle.
        Box(0.1f, 0.07f, 0.62f, 0.02f).At(0, 0.04f, -0.7f).Paint(Palette.DarkWood),
    }.Turn(90, 0, 0).Turn(0, 0, -25);

    /// <summary>
    /// The radius changes only the width of the pot. All heights are fixed, so the fire and the
    /// soup fit at any level. The flame reaches 0.5, above the bottom of the pot at 0.36, but is
    /// narrow enough there for its tip to vanish inside. The profile goes up the outside to the rim
    /// at 1.18 and down the inside to 1.08, and the soup at 1.1 is slightly wider than the inner
    /// wall, which closes the gap.
    /// </summary>
    private static Shape Cauldron(float radius) =>
    [
        // The fire.
        Parts.Log(0.1f, 0.9f).Turn(30).Around(3),
        Lathe(5, (0.25f, 0.1f), (0.14f, 0.3f), (0, 0.5f)).Paint(Color.Hex("#FF6A2B"), Fire),
        // The cauldron and the soup.
        Lathe(9, (radius * 0.5f, 0.36f), (radius, 0.62f), (radius * 0.98f, 0.95f), (radius * 0.8f, 1.1f),
            (radius * 0.92f, 1.18f),
            (radius * 0.75f, 1.18f), (radius * 0.72f, 1.08f)).Paint(Palette.Ink, Palette.DarkIron),
        Lathe(9, (radius * 0.75f, 1.1f), (0, 1.14f)).Open(0, -1, 0).Paint(Color.Hex("#E8823A")),
        Icosphere(0.08f).At(0.12f, 1.13f, 0.1f).Paint(Palette.LightLeaves),
    ];

    /// <summary>
    /// The puffed top starts at 0.52 with a radius of 0.3, inside the band that is 0.32 wide and
    /// 0.6 high, so the seam is hidden. The blue ribbon is 0.02 wider than the band, since equal
    /// surfaces would flicker. The middle of the top, at 0.94, is lower than the ring around it at
    /// 0.98, which makes a dent.
    /// </summary>
    private static Shape ChefsHat() =>
    [
        // The band and the puffed top.
        Cylinder(0.32f, 0.6f, 9, 0).Paint(Color.Hex("#D2CAE2"), Color.White),
        Cylinder(0.34f, 0.14f, 9, 0).Up(0.12f).Paint(Palette.Blue),
        Lathe(9, (0.3f, 0.52f), (0.54f, 0.68f), (0.52f, 0.86f), (0.3f, 0.98f), (0, 0.94f)).Smooth()
            .Paint(Color.Hex("#D2CAE2"), Color.White),
    ];
}
