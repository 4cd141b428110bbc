/*
 * Builds furnished floors for buildings from a width, a depth and a colour. The origin is the
 * middle of the floor, so half the width or depth leads to an outer edge, and the back is at
 * negative Z. The enclosed kinds start with the same walls and planks and then add furniture,
 * while the open ones lay only planks, plant rows or stay empty. Most furniture keeps fixed
 * distances to the edges and isn't scaled, so a small floor makes pieces overlap. Heights build on
 * each other: planks end at 0.08, and rugs and carpets start slightly below that.
 */
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// How people live and work, seen over walls that end below one's belt. The door is at the front, towards +Z.
/// </summary>
public static class Rooms
{
    /// <summary>Over the floor. One looks in over the front.</summary>
    private const float Back = 0.5f, Side = 0.42f, Front = 0.24f;

    /// <summary>
    /// Thickness of the walls. They lie inside the given width and depth, so furniture that is
    /// placed from the outer edge has to allow for it.
    /// </summary>
    private const float Wall = 0.15f;

    /// <summary>
    /// Width of the gap in the front wall.
    /// </summary>
    private const float Doorway = 0.8f;

    private static readonly Color Ember = Color.Hex("#FF6A2B");

    private static readonly Color Flame = Color.Hex("#FFD84D");

    /// <summary>
    /// The bed's headboard ends 0.25 from the outer edge, which leaves 0.1 to the wall. The stools
    /// stand about 0.53 from the middle of the table, barely more than both radii together, 0.36
    /// and 0.16, so moving one closer makes them touch.
    /// </summary>
    public static Shape Home(float wide, float deep, Color walls) =>
    [
        Room(wide, deep, walls),
        Rug(0.62f, 0.45f, Palette.Blue).At(-0.05f, 0, 0.12f),
        Bed(Palette.Crimson).At(0.6f - wide / 2, 0, 0.95f - deep / 2),
        Hearth().At(wide / 2 - 0.62f, 0, 0.42f - deep / 2),
        Table().At(wide / 2 - 0.72f, 0, 0.3f),
        Stool().At(wide / 2 - 1.25f, 0, 0.42f),
        Stool().At(wide / 2 - 0.6f, 0, 0.82f),
    ];

    /// <summary>A bench with what is being made, and a fire for glue, iron or soup.</summary>
    public static Shape Workshop(float wide, float deep, Color walls) =>
    [
        Room(wide, deep, walls),
        Bench(wide * 0.5f).At(-wide * 0.18f, 0, 0.48f - deep / 2),
        Hearth().At(wide / 2 - 0.62f, 0, 0.42f - deep / 2),
        Parts.Barrel(0.5f).At(0.42f - wide / 2, 0, 0.1f),
        Parts.Crate(0.42f).Turn(14).At(wide / 2 - 0.5f, 0, 0.5f),
        Stool().At(-0.1f, 0, 0.05f),
        Rug(0.5f, 0.34f, Palette.Straw).At(0.1f, 0, 0.55f),
    ];

    /// <summary>A workshop without walls.</summary>
    public static Shape Shed(float wide, float deep, Color floor) =>
    [
        Planks(wide - 0.2f, deep - 0.2f),
        Bench(wide * 0.45f).At(-wide * 0.12f, 0, 0.45f - deep / 2),
        Parts.Barrel(0.5f).At(wide / 2 - 0.45f, 0, 0.45f - deep / 2),
        Parts.Crate(0.42f).Turn(14).At(0.5f - wide / 2, 0, 0.2f),
        Stool().At(0.4f, 0, -0.3f),
    ];

    /// <summary>Bunks side by side, each as neat as the next.</summary>
    public static Shape Quarters(float wide, float deep, Color walls)
    {
        // Rounded down, so that only whole beds count. A width of 4 gives 3.6 / 0.85, so 4 beds,
        // from X -1.275 to 1.275 in steps of 0.85. The first position depends on the count, which
        // keeps the row centred. Below a width of about 1.25, the count is 0.
        var beds = (int)((wide - 0.4f) / 0.85f);
        return
        [
            Room(wide, deep, walls),
            Bed(Palette.Blue).At((1 - beds) * 0.425f, 0, 0.95f - deep / 2).Repeat(beds, 0.85f, 0, 0),
            Rug(wide * 0.3f, 0.24f, Palette.Crimson).At(0, 0, deep / 2 - 0.62f),
            Parts.Crate(0.36f).At(wide / 2 - 0.42f, 0, deep / 2 - 0.5f),
        ];
    }

    /// <summary>
    /// The goods get the outer size too. Their middles are at least 0.46 from its edges, which
    /// leaves room for walls of 0.15.
    /// </summary>
    public static Shape Store(float wide, float deep, Color walls) => [Room(wide, deep, walls), Wares(wide, deep, walls)];

    /// <summary>Open to all sides.</summary>
    public static Shape Market(float wide, float deep, Color floor) =>
    [
        Planks(wide - 0.3f, deep - 0.3f),
        Carpet(1.1f, deep - 0.4f),
        Wares(wide - 0.4f, deep - 0.4f, floor),
    ];

    /// <summary>Goods along the rim of a floor.</summary>
    private static Shape Wares(float wide, float deep, Color floor) =>
    [
        Parts.Crate(0.5f).Turn(6).At(0.55f - wide / 2, 0, 0.5f - deep / 2),
        Parts.Crate(0.42f).Turn(-12).At(1.1f - wide / 2, 0, 0.46f - deep / 2),
        Parts.Sack(0.55f, Palette.Cloth).At(0.5f - wide / 2, 0, 0.15f),
        Parts.Sack(0.5f, Palette.Straw).At(0.9f - wide / 2, 0, -0.1f),
        Parts.Barrel(0.55f).At(wide / 2 - 0.5f, 0, 0.5f - deep / 2).Repeat(2, -0.55f, 0, 0),
        Parts.Barrel(0.5f).At(wide / 2 - 0.48f, 0, 0.1f),
        Rug(0.6f, 0.36f, Palette.Blue).At(0.1f, 0, 0.4f),
    ];

    /// <summary>A long carpet leads to the throne, past tables that are always laid.</summary>
    public static Shape Hall(float wide, float deep, Color walls) =>
    [
        Room(wide, deep, walls),
        Carpet(1.1f, deep - 0.5f),
        Throne().At(0, 0, 0.6f - deep / 2),
        new Shape
        {
            Box(0.7f, 0.08f, deep * 0.55f, 0.02f).Up(0.42f).Paint(Palette.PaleWood),
            Box(0.4f, 0.42f, deep * 0.45f, 0).Paint(Palette.DarkWood),
            Box(0.24f, 0.24f, deep * 0.5f, 0.02f).At(0.6f, 0, 0).Paint(Palette.Wood),
            Plate().At(0, 0.5f, -deep * 0.2f).Repeat(4, 0, 0, deep * 0.13f),
        }.At(wide * 0.27f, 0, 0.2f).BothSides(),
    ];

    /// <summary>Rows of seedlings between the trees.</summary>
    public static Shape Beds(float wide, float deep, Color ground)
    {
        var row = new Shape { Loft(0.02f, (wide - 0.9f, 0.44f, 0), (wide - 1, 0.2f, 0.13f)).Paint(ground, Color.Hex("#B8845A")) };
        // A width of 4 gives 3 / 0.45, so 6 plants. The first one is at -0.225 * 5 = -1.125 and
        // the last at 1.125, so they are centred on the ridge.
        var plants = (int)((wide - 1) / 0.45f);
        row.Add(new Shape
        {
            Lump(0.15f).Scale(1, 0.8f, 1).Up(0.2f).Paint(Palette.Leaves, Palette.LightLeaves),
        }.At(-0.225f * (plants - 1), 0, 0).Repeat(plants, 0.45f, 0, 0));
        // Rows are 0.44 deep and 0.62 apart, which leaves paths of 0.18. They are counted from the
        // back and not centred: a depth of 4 gives 4 rows, from Z -1.5 to 0.36, and the rest stays
        // free at the front.
        return row.At(0, 0, 0.5f - deep / 2).Repeat((int)((deep - 1.2f) / 0.62f), 0, 0, 0.62f);
    }

    /// <summary>What stands in the open air has all it needs.</summary>
    public static Shape None(float wide, float deep, Color ground) => [];

    private static Shape Room(float wide, float deep, Color walls)
    {
        // The middle lines of the walls, half a thickness inside the outer edges.
        var (half, front) = (wide / 2 - Wall / 2, deep / 2 - Wall / 2);
        // The door is left of the middle by a fifth of the width.
        var door = -wide * 0.2f;
        // Lengths of the front wall on both sides of the door. With a width of 4, the door is at
        // -0.8, and 0.8 of wall, 0.8 of gap and 2.4 of wall add up to 4. The left part needs a
        // width of more than about 1.33, or nothing is left of it.
        var (left, right) = (door - Doorway / 2 + wide / 2, wide / 2 - door - Doorway / 2);
        // The side walls are shorter by two thicknesses, so that they fit between front and back
        // without overlapping. The posts hide these joints, and those at the back reach 0.6, just
        // over the beam, which ends at 0.57.
        return
        [
            Planks(wide - Wall, deep - Wall),
            Stretch(wide, Back, Wall, walls).At(0, 0, -front),
            Stretch(Wall, Side, deep - 2 * Wall, walls).At(half, 0, 0).BothSides(),
            Stretch(left, Front, Wall, walls).At((left - wide) / 2, 0, front),
            Stretch(right, Front, Wall, walls).At((wide - right) / 2, 0, front),
            Box(0.22f, Back + 0.1f, 0.22f, 0.02f).At(half, 0, -front).BothSides().Paint(Palette.DarkWood, Palette.Wood),
            Box(0.22f, Side, 0.22f, 0.02f).At(half, 0, front).BothSides().Paint(Palette.DarkWood, Palette.Wood),
        ];
    }

    /// <summary>Of a wall, with a beam on it.</summary>
    private static Shape Stretch(float wide, float high, float deep, Color color) =>
    [
        Box(wide, high, deep, 0).Paint(color),
        Box(wide + 0.03f, 0.07f, deep + 0.05f, 0).Up(high).Paint(Palette.Wood),
    ];

    private static Shape Planks(float wide, float deep)
    {
        // Rounded up, so that no plank takes more than 0.3. A depth of 2 gives 7 rows of 0.286
        // each.
        var rows = (int)MathF.Ceiling(deep / 0.3f);
        var floor = new Shape { Box(wide, 0.05f, deep, 0).Open(0, -1, 0).Paint(Palette.Wood) };
        for (var i = 0; i < rows; i++)
        {
            // Each plank is 0.035 narrower than its row, so the darker box below shows as a gap.
            // The remainder runs through 0, 2, 1, which gives shades of 0.96, 1.1 and 1.03, so
            // neighbours differ.
            floor.Add(Box(wide, 0.03f, deep / rows - 0.035f, 0).Open(0, -1, 0)
                .At(0, 0.05f, (i + 0.5f) * deep / rows - deep / 2).Paint(Palette.PaleWood.Shade(0.96f + 0.07f * (i * 2 % 3))));
        }

        return floor;
    }

    /// <summary>
    /// Both sizes are half of what the rug covers, since they scale a radius of 1. Each smaller
    /// layer lies 0.02 higher, so that it isn't hidden in the one below.
    /// </summary>
    private static Shape Rug(float half, float deep, Color color) =>
    [
        Cylinder(1, 0.03f, 14, 0).Open(0, -1, 0).Scale(half, 1, deep).Up(0.07f).Paint(Palette.Gold),
        Cylinder(1, 0.03f, 14, 0).Open(0, -1, 0).Scale(half * 0.84f, 1, deep * 0.8f).Up(0.09f).Paint(color),
        Cylinder(1, 0.03f, 14, 0).Open(0, -1, 0).Scale(half * 0.4f, 1, deep * 0.36f).Up(0.11f).Paint(Palette.Cloth),
    ];

    /// <summary>
    /// Takes full sizes, unlike a rug. The blue strip leaves a tenth of the width as a golden
    /// border on each side.
    /// </summary>
    private static Shape Carpet(float wide, float deep) =>
    [
        Box(wide, 0.03f, deep, 0).Open(0, -1, 0).Up(0.07f).Paint(Palette.Gold),
        Box(wide * 0.8f, 0.03f, deep, 0).Open(0, -1, 0).Up(0.09f).Paint(Palette.Blue),
    ];

    /// <summary>Its head to the back.</summary>
    private static Shape Bed(Color blanket) =>
    [
        Box(0.7f, 0.2f, 1.3f, 0.03f).Up(0.04f).Paint(Palette.DarkWood, Palette.Wood),
        Box(0.74f, 0.5f, 0.08f, 0.03f).At(0, 0.04f, -0.66f).Paint(Palette.Wood),
        Box(0.64f, 0.12f, 0.4f, 0.05f).At(0, 0.23f, -0.42f).Paint(Color.White),
        Box(0.72f, 0.13f, 0.84f, 0.05f).At(0, 0.22f, 0.22f).Paint(blanket.Shade(0.88f), blanket),
        Box(0.73f, 0.14f, 0.13f, 0.04f).At(0, 0.22f, -0.16f).Paint(Palette.Cloth),
    ];

    /// <summary>
    /// The top ends at 0.47, which is where the plate and the jug stand.
    /// </summary>
    private static Shape Table() =>
    [
        Cylinder(0.36f, 0.07f, 10, 0.02f).Up(0.4f).Paint(Palette.PaleWood),
        Cylinder(0.09f, 0.4f, 6, 0).Paint(Palette.DarkWood),
        Plate().At(-0.12f, 0.47f, 0.08f),
        Lathe(7, (0.07f, 0), (0.1f, 0.1f), (0.05f, 0.2f), (0.06f, 0.25f)).At(0.14f, 0.47f, -0.08f).Paint(Palette.Blue),
    ];

    /// <summary>With an apple on it.</summary>
    private static Shape Plate() =>
    [
        Cylinder(0.13f, 0.03f, 8, 0).Paint(Color.White),
        Lump(0.06f).Up(0.07f).Paint(Palette.Crimson),
    ];

    private static Shape Stool() =>
    [
        Cylinder(0.16f, 0.06f, 8, 0.01f).Up(0.24f).Paint(Palette.Wood),
        Cylinder(0.1f, 0.24f, 5, 0).Paint(Palette.DarkWood),
    ];

    /// <summary>
    /// The top ends at 0.48, where the things on it lie. The legs reach 0.02 into it. The iron head
    /// is offset by 0.08 and 0.14, which is 0.16 along a handle turned by 30 degrees, so a new
    /// angle needs a new offset.
    /// </summary>
    private static Shape Bench(float wide) =>
    [
        Box(wide, 0.1f, 0.5f, 0.02f).Up(0.38f).Paint(Palette.PaleWood),
        Box(0.12f, 0.4f, 0.4f, 0).At(wide / 2 - 0.12f, 0, 0).BothSides().Paint(Palette.DarkWood),
        Parts.Log(0.07f, 0.5f).Turn(70).At(-wide * 0.2f, 0.48f, 0),
        Box(0.07f, 0.05f, 0.34f, 0).Turn(30).At(wide * 0.18f, 0.48f, 0).Paint(Palette.Wood),
        Box(0.2f, 0.11f, 0.1f, 0.01f).Turn(30).At(wide * 0.18f + 0.08f, 0.48f, 0.14f).Paint(Palette.DarkIron, Palette.Iron),
    ];

    /// <summary>
    /// The flames start at 0.22 in their own outlines, level with the top of the slab, so they need
    /// no lift. Its back is 0.3 from the middle, and the rooms place it 0.42 from the edge, so it
    /// reaches slightly into the wall.
    /// </summary>
    private static Shape Hearth() =>
    [
        Box(0.85f, 0.22f, 0.6f, 0.04f).Paint(Palette.Rock, Palette.Stone),
        Box(0.85f, 0.55f, 0.16f, 0.04f).At(0, 0, -0.22f).Paint(Palette.Rock, Palette.Stone),
        Parts.Log(0.05f, 0.45f).Turn(70).At(0, 0.22f, 0.08f),
        Lathe(5, (0.17f, 0.22f), (0.12f, 0.36f), (0, 0.56f)).At(0, 0, 0.06f).Paint(Ember, Flame),
        Lathe(5, (0.1f, 0.22f), (0, 0.42f)).At(0.17f, 0, 0.1f).BothSides().Paint(Ember, Flame),
    ];

    /// <summary>
    /// The base is 0.45 deep behind the middle. The hall puts that middle 0.6 from the outer edge,
    /// so the base just touches the inner side of the wall.
    /// </summary>
    private static Shape Throne() =>
    [
        Box(1.3f, 0.12f, 0.9f, 0.03f).Paint(Palette.Stone),
        Box(0.6f, 0.26f, 0.5f, 0.03f).Up(0.12f).Paint(Palette.Gold),
        Box(0.52f, 0.08f, 0.44f, 0.03f).Up(0.38f).Paint(Palette.Crimson),
        Box(0.66f, 0.75f, 0.1f, 0.03f).At(0, 0.12f, -0.25f).Paint(Palette.Gold),
        Box(0.12f, 0.5f, 0.5f, 0.02f).At(0.33f, 0.12f, 0).BothSides().Paint(Palette.Gold),
    ];
}
