/*
 * Builds the staged models of the working houses and three orchards, each held in a static field
 * from class initialisation on. A house is described by a lambda that takes a level and returns
 * its parts: the fixed ones come first, and conditions such as `level < 2 ? []` leave out what
 * belongs to a higher level, so additions accumulate. Private helpers return parts around their
 * own origin, and the lambda turns and moves them into place. The houses read their roof colour
 * through ShingleColor, which gives straw at level 1. The orchards have no such lambda and only
 * name their fruits.
 */
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>The houses of workers who gather goods, and the orchards.</summary>
public static class Harvesters
{
    /// <summary>
    /// The roof colours stand above the models because static fields are initialised in the order
    /// of the text. A builder that ran during initialisation would read a default colour from a
    /// field further down. ShingleColor lets this one through only from level 2.
    /// </summary>
    private static readonly Color LumberHutRoof = Color.Hex("#B5653A");
    private static readonly Color QuarryHutRoof = Color.Hex("#6F7FA3");
    /// <summary>
    /// Goes to Coverings.RoundRoof as an argument, as the warehouse colour does, while the lumber,
    /// quarry and fisher huts hand theirs to Shingled.
    /// </summary>
    private static readonly Color ShepherdRoof = Color.Hex("#F0E4CB");
    private static readonly Color FisherHutRoof = Color.Hex("#2FA5A0");
    private static readonly Color PortersRoof = Color.Hex("#E08A2E");
    /// <summary>
    /// The same palette entry paints the shields that the warehouse gets at level 3. They read
    /// Palette.Blue directly, so another colour here would change the roof and leave the shields as
    /// they are.
    /// </summary>
    private static readonly Color WarehouseRoof = Palette.Blue;

    /// <summary>A log cabin with a huge axe in front of it.</summary>
    public static readonly StagedModel LumberHut = BuildingModel.Of("Lumber hut", level =>
    [
        Cabin(2.6f, 1.5f, 2.3f),
        GableRoof(2.6f, 1.5f, 2.3f, 0.4f, 0.2f).Up(1.5f).Shingled(ShingleColor(level, LumberHutRoof)),
        Gable(2.6f, 1.5f, 2.2f).Up(1.5f).Paint(Palette.Wood),
        Parts.Door().At(0, 0, 1.17f),
        BigAxe().Turn(20).At(1.95f, 0, 1.15f),
        Parts.LogPile(0.17f, 1.3f).At(-1.95f, 0, 0.3f),
        level < 2 ? [] : Parts.Chimney(2.9f).At(0.75f, 0.2f, -0.5f),
        // A lit window in the gable.
        level < 2 ? [] : Parts.Slab(0.4f, 0.4f, 0.08f).Up(-0.2f).Turn(0, 0, 45).At(0, 2.15f, 1.12f)
            .Paint(Palette.Glass),
        level < 3 ? [] : Parts.LogPile(0.17f, 1.3f).Turn(90).At(0.2f, 0, -1.9f),
        level < 3 ? [] : Parts.Flag(Palette.Gold).At(0, 2.9f, -1),
    ], backOffset: 0.35f);

    /// <summary>A stone hut next to a crane with a block on its hook.</summary>
    public static readonly StagedModel QuarryHut = BuildingModel.Of("Quarry hut", level =>
    [
        Loft(0.3f, (2.7f, 2.4f, 0), (2.5f, 2.2f, 1.5f)).Paint(Palette.Rock.Shade(0.9f), Palette.Stone),
        Parts.Stones(2.2f, 1.2f, Palette.Rock, 6, 2, lean: 0.08f).At(0, 0.1f, 1.19f),
        HipRoof(2.5f, 1.2f, 2.2f, 0.35f, 2).Up(1.5f).Shingled(ShingleColor(level, QuarryHutRoof)),
        Parts.Door().At(-0.35f, 0, 1.12f),
        Crane(2.6f + 0.3f * level).At(1.85f, 0, 0.5f),
        Boulder(0.35f, 1).At(-1.75f, 0.15f, 0.9f),
        Boulder(0.26f, 2).At(-1.5f, 0.1f, 1.45f),
        level < 2 ? [] : Parts.Chimney(2.6f).At(-0.7f, 0.3f, -0.5f),
        level < 2 ? [] : Boulder(0.4f, 3).At(-1.9f, 0.15f, 0.2f),
        level < 3 ? [] : Parts.Flag(Palette.Gold).At(0, 2.5f, 0),
    ], backOffset: 0.8f);

    /// <summary>A barn with a round roof, a pen and a heap of fleece.</summary>
    public static readonly StagedModel Shepherd = BuildingModel.Of("Shepherd", level =>
    [
        // The barn.
        Box(2.8f, 1.3f, 2.6f, 0).Paint(Color.Hex("#A8433A"), Color.Hex("#D1584A")),
        Extrude(Dome(1.4f, 1.2f), 2.6f).Up(1.3f).Paint(Color.Hex("#D1584A")),
        Coverings.RoundRoof(2.8f, 1.2f, 2.5f, ShingleColor(level, ShepherdRoof)).Up(1.3f),
        // The gate, with a white frame and a cross.
        Parts.Slab(1.1f, 1.25f, 0.06f).At(0, 0, 1.3f).Paint(Palette.Cloth),
        Parts.Slab(0.92f, 1.1f, 0.08f).At(0, 0, 1.3f).Paint(Color.Hex("#A8433A")),
        Parts.Beam(-0.45f, 0.02f, 0.45f, 1.1f, 0.1f).At(0, 0, 1.36f).Paint(Palette.Cloth),
        Parts.Beam(0.45f, 0.02f, -0.45f, 1.1f, 0.1f).At(0, 0, 1.37f).Paint(Palette.Cloth),
        // The hatch above the gate.
        Parts.Slab(0.5f, 0.5f, 0.06f).At(0, 1.6f, 1.3f).Paint(Palette.Cloth),
        Parts.Slab(0.34f, 0.34f, 0.08f).At(0, 1.68f, 1.3f).Paint(Palette.Ink),
        // The pen.
        Parts.Fence(1.9f, 3).Turn(90).At(2.9f, 0, 0.3f),
        Parts.Fence(1.5f, 2).At(2.15f, 0, 1.25f),
        Fleece().At(2.1f, 0.1f, 0.2f),
        level < 2 ? [] : Silo().At(-2, 0, -0.4f),
        level < 3 ? [] : Parts.Flag(Palette.Gold, 1.7f).At(0, 2.2f, 0.9f),
        level < 3 ? [] : Fleece().Scale(1.25f).At(-1.9f, 0.1f, 0.9f),
    ], backOffset: 0.2f);

    /// <summary>A hut on stilts with a large fish as its weathervane.</summary>
    public static readonly StagedModel FisherHut = BuildingModel.Of("Fisher hut", level =>
    [
        // The platform on its posts.
        Box(3.4f, 0.14f, 3.2f, 0.03f).Up(0.5f).Paint(Palette.Wood, Palette.PaleWood),
        Parts.Post(0.95f).At(1.55f, 0, 1.45f).BothSides(),
        Parts.Post(0.95f).At(1.55f, 0, -1.45f).BothSides(),
        // The hut, with white battens on its front.
        Box(2.2f, 1.45f, 1.9f, 0.04f).At(0, 0.62f, -0.35f).Paint(Color.Hex("#4F8FB5"), Color.Hex("#7DBAD6")),
        Parts.Slab(0.07f, 1.4f, 0.04f).At(-0.95f, 0.64f, 0.6f).Repeat(6, 0.38f, 0, 0).Paint(Palette.Cloth),
        GableRoof(2.2f, 1.1f, 1.9f, 0.35f, 0.18f, 2).At(0, 2.05f, -0.35f).Shingled(ShingleColor(level, FisherHutRoof)),
        Gable(2.2f, 1.1f, 1.8f).At(0, 2.05f, -0.35f).Paint(Color.Hex("#7DBAD6")),
        Parts.Door(0.75f, 1.15f).At(-0.3f, 0.62f, 0.62f),
        BigFish(0.9f + 0.15f * level).At(0, 3.55f, 0.2f),
        Parts.Barrel(0.55f).At(1.25f, 0.62f, 1),
        // Two steps up to the platform.
        Box(1.1f, 0.42f, 0.36f, 0.02f).At(0, 0, 1.7f).Paint(Palette.Wood),
        Box(1.1f, 0.2f, 0.36f, 0.02f).At(0, 0, 2.02f).Paint(Palette.Wood),
        level < 2 ? [] : [Parts.Fence(1.5f, 2).At(0.85f, 0.6f, 1.5f), Parts.Chimney(2.2f).At(0.6f, 1, -0.7f)],
        // A lifebelt.
        level < 3 ? [] : Ring(0.28f, 0.08f, 10, 5).At(0.68f, 1.45f, 0.66f).Paint((point, _) =>
            (point.X - 0.68f) * (point.Y - 1.45f) > 0 ? Palette.Crimson : Color.White),
    ], backOffset: 0.8f);

    /// <summary>
    /// Two of the three entries are the same fruit, so the list names two kinds. The fruits are
    /// handed over in this order, and no level is handled here.
    /// </summary>
    public static readonly StagedModel YardOrchard = OrchardModel.Of("Orchard",
        Fruits.Apple, Fruits.Apple, Fruits.Pear);

    public static readonly StagedModel FieldOrchard = OrchardModel.Of("Second orchard",
        Fruits.Plum, Fruits.Plum, Fruits.Cherry);

    /// <summary>
    /// Passes four entries where the other two orchards pass three, so OrchardModel.Of has to go on
    /// accepting lists of different lengths.
    /// </summary>
    public static readonly StagedModel GroveOrchard = OrchardModel.Of("Third orchard",
        Fruits.Orange, Fruits.Banana, Fruits.Banana, Fruits.Mango);

    /// <summary>A stable with carts.</summary>
    public static readonly StagedModel Porters = BuildingModel.Of("Porters", level =>
    [
        Parts.Hall(3.1f, 1.6f, 2.4f, 1.2f, Palette.PaleWood, ShingleColor(level, PortersRoof)),
        // The gate, with a wheel above it.
        Extrude(Parts.Arch(0.8f, 1.35f), 0.12f).Open(0, 0, -1).At(0, 0, 1.25f).Paint(Palette.DarkWood),
        Card(Parts.Arch(0.66f, 1.2f)).At(0, 0, 1.32f).Paint(Palette.Ink),
        Parts.Wheel(0.5f).At(0, 2.25f, 1.36f),
        Cart().Turn(-35).At(2.3f, 0, 1.3f),
        Parts.Crate(0.6f).At(-1.95f, 0, 0.8f),
        Parts.Crate(0.5f).Turn(15).At(-1.95f, 0.61f, 0.8f),
        level < 2 ? [] :
        [
            Parts.Crate(0.6f).Turn(8).At(-1.95f, 0, 0.1f),
            Parts.Sack(0.6f, Palette.Cloth).At(-1.3f, 0, 1.5f),
        ],
        level < 3 ? [] : Parts.Flag(Palette.Gold).At(1.4f, 2, 1.2f).BothSides(),
    ], backOffset: 0.5f);

    /// <summary>A large barn for the player's goods.</summary>
    public static readonly StagedModel Warehouse = BuildingModel.Of("Warehouse", level =>
    [
        // The barn, with battens on its front and its sides.
        Box(4.6f, 0.3f, 3.6f, 0.08f).Paint(Palette.Rock),
        Box(4.2f, 1.9f, 3.2f, 0.06f).Up(0.2f).Paint(Palette.Wood.Shade(0.85f), Palette.Wood),
        Parts.Slab(0.08f, 1.8f, 0.05f).At(-1.9f, 0.25f, 1.6f).Repeat(7, 0.63f, 0, 0).Paint(Palette.DarkWood),
        new Shape
        {
            Parts.Slab(0.08f, 1.8f, 0.05f).At(-1.4f, 0.25f, 0).Repeat(5, 0.7f, 0, 0).Paint(Palette.DarkWood),
            Parts.Window().At(-0.7f, 0.95f, 0.03f).Repeat(2, 1.4f, 0, 0),
        }.At(0, 0, 2.1f).Turn(90).BothSides(),
        // The round gable and the roof.
        Extrude(Dome(2.1f, 1.7f), 3.1f).Up(2.05f).Paint(Palette.PaleWood),
        Parts.Beam(-2.1f, 2.08f, 2.1f, 2.08f, 0.16f).At(0, 0, 1.6f),
        Coverings.RoundRoof(4.2f, 1.7f, 3.1f, ShingleColor(level, WarehouseRoof), 0.3f).Up(2.1f),
        // The gate.
        Extrude(Parts.Arch(0.95f, 1.7f), 0.14f).Open(0, 0, -1).At(0, 0.2f, 1.62f).Paint(Palette.DarkWood),
        Card(Parts.Arch(0.8f, 1.55f)).At(0, 0.2f, 1.7f).Paint(Palette.Ink),
        // A crate that hangs from a beam above the gate.
        Box(0.18f, 0.18f, 1.1f, 0).At(0, 3.1f, 1.9f).Paint(Palette.DarkWood),
        Box(0.04f, 0.8f, 0.04f, 0).At(0, 2.35f, 2.3f).Paint(Palette.Cloth),
        Parts.Crate(0.5f).At(0, 1.95f, 2.3f),
        Parts.Barrel(0.75f).At(1.7f, 0, 2.1f),
        Parts.Crate(0.65f).Turn(14).At(-1.7f, 0, 2.15f),
        level < 2 ? [] : [Parts.Crate(0.5f).Turn(30).At(-1.7f, 0.66f, 2.15f), Parts.Barrel(0.75f).At(2.35f, 0, 1.5f)],
        level < 3 ? [] :
        [
            Parts.Flag(Palette.Gold).At(0, 3.8f, -1.4f),
            Parts.Shield(Palette.Blue, 0.7f).At(0.95f, 2.65f, 1.6f).BothSides(),
        ],
    ], backOffset: 0.5f);

    /// <summary>Straw on the first level, and later a colour by which the building can be recognised.</summary>
    private static Color ShingleColor(int level, Color finalColor) => level > 1 ? finalColor : Palette.Straw;

    /// <summary>
    /// Stacks rows of logs against a plain box, along the front and both sides; the back gets no
    /// logs and shows the box. The walls end exactly at the given height, so a caller has to raise
    /// its roof and gable by the same amount, as LumberHut does with 1.5.
    /// </summary>
    private static Shape Cabin(float width, float height, float depth)
    {
        // The core is 0.2 narrower and shallower than the cabin, which puts its faces 0.1 inside
        // the nominal walls. The logs are placed on that same plane and their flat backs reach
        // 0.12 behind it, so no gap opens between log and core.
        var cabin = new Shape { Box(width - 0.2f, height, depth - 0.2f, 0).Paint(Palette.DarkWood) };
        // Rounds down to whole rows of at least about 0.3 each; dividing the height by this count
        // then stretches the logs to fill the wall. A height of 1.5 gives 5 rows of 0.3, and 1.7
        // would give 5 rows of 0.34. Below 0.3 the count is 0, the loop is skipped, and just the
        // core remains.
        var rows = (int)(height / 0.3f);
        for (var row = 0; row < rows; row++)
        {
            // Multiplies before dividing, so that the division is not done on whole numbers. With
            // a height of 1.5 the rows start at 0, 0.3, 0.6, 0.9 and 1.2.
            var y = height * row / rows;

            // Every other row is longer at the sides and shorter at the front, as logs overlap at the corners.
            var inset = row % 2 * 0.12f;
            // The tone alternates with the same parity as the inset, so a log that is shorter at
            // the front is also the lighter one, and the front and side logs of a row match.
            var tone = row % 2 == 0 ? Palette.Wood : Palette.Wood.Shade(1.12f);
            // For a width of 2.6 the front logs are 2.8 long in even rows and 2.68 in odd ones.
            cabin.Add(WallLog(width + 0.2f - inset, height / rows).At(0, y, depth / 2 - 0.1f).Paint(tone));
            // For a depth of 2.3 the side logs are 2.35 long in even rows and 2.47 in odd ones,
            // the reverse of the front. BothSides has to follow At: it mirrors the log that
            // already stands at the right wall to the left one. Mirrored first, both copies would
            // be moved to the right.
            cabin.Add(WallLog(depth + 0.05f + inset, height / rows).Turn(90).At(width / 2 - 0.1f, y, 0).BothSides()
                .Paint(tone));
        }

        return cabin;
    }

    /// <summary>A log of a wall, which is only round on the visible side.</summary>
    private static Shape WallLog(float length, float height) =>
        Extrude([new(-0.12f, 0), new(0.06f, 0), new(0.13f, height * 0.3f), new(0.13f, height * 0.7f),
            new(0.06f, height), new(-0.12f, height)],
            length).Smooth(60).Turn(-90);

    /// <summary>
    /// The axe is modelled upright, with its handle along Y, and then tilted as a group into the
    /// stump. Its head is painted before the tilt, so the test for X above 0.5 uses the upright
    /// coordinates and whitens just the cutting edge, whose corners lie between 0.6 and 0.72. The
    /// pale disc starts at 0.505, a little above the stump's top at 0.5, so that the two surfaces
    /// do not coincide.
    /// </summary>
    private static Shape BigAxe() =>
    [
        // A tree stump with the axe in it.
        Lathe(8, (0.5f, 0), (0.42f, 0.45f), (0.4f, 0.5f)).Paint(Palette.DarkWood, Palette.Wood),
        Lathe(8, (0.36f, 0.505f), (0, 0.51f)).Open(0, -1, 0).Paint(Color.Hex("#F0CB8D")),
        new Shape
        {
            Cylinder(0.08f, 1.6f, 6, 0).Paint(Palette.DarkWood, Palette.PaleWood),
            Extrude([new(-0.16f, -0.2f), new(0.2f, -0.18f), new(0.62f, -0.4f), new(0.72f, 0), new(0.6f, 0.38f),
                new(0.2f, 0.18f),
                new(-0.16f, 0.2f)], 0.16f, 0.04f).Up(0.1f)
                    .Paint((point, _) => point.X > 0.5f ? Color.White : Palette.Iron),
        }.Turn(0, 0, -62).At(-0.2f, 0.85f, 0),
    ];

    /// <summary>
    /// Only the post, the arm, the brace and the rope follow the height; the block stays at 0.7.
    /// The rope starts at 1.15, inside the block, which ends at 1.2, and its length of height -
    /// 1.35 brings it exactly to the underside of the arm at height - 0.2. At level 1 the quarry
    /// passes 2.9, so the rope is 1.55 long and ends at 2.7. The height must stay above 1.35, or
    /// the rope has no length.
    /// </summary>
    private static Shape Crane(float height) =>
    [
        // The post with its arm and a brace.
        Box(0.9f, 0.16f, 0.9f, 0.03f).Paint(Palette.DarkWood),
        Box(0.22f, height, 0.22f, 0).Paint(Palette.DarkWood, Palette.Wood),
        Box(0.18f, 0.18f, 1.9f, 0).At(0, height - 0.2f, 0.55f).Paint(Palette.PaleWood),
        Box(0.13f, 1, 0.13f, 0).Turn(50, 0, 0).At(0, height - 0.85f, 0.05f).Paint(Palette.Wood),
        // The rope and the block.
        Box(0.04f, height - 1.35f, 0.04f, 0).At(0, 1.15f, 1.35f).Paint(Palette.Cloth),
        Box(0.62f, 0.5f, 0.5f, 0.06f).At(0, 0.7f, 1.35f).Paint(Palette.Rock, Color.Hex("#D3DCE6")),
    ];

    /// <summary>
    /// The jitter grows with the radius, so small and large rocks look equally rough: a radius of
    /// 0.4 gives 0.06. The centre is at the origin, and callers raise it by less than the radius to
    /// leave the rock partly sunk in the ground. QuarryHut gives each rock its own seed.
    /// </summary>
    private static Shape Boulder(float radius, int seed) =>
        Icosphere(radius).Jitter(radius * 0.15f, seed).Paint(Palette.Rock.Shade(0.85f), Color.Hex("#D3DCE6"));

    /// <summary>
    /// The balls overlap into one heap: the lower two are about 0.42 apart, while their radii add
    /// up to 0.58. They reach 0.14 below the origin, so the callers' lift of 0.1 leaves the heap
    /// slightly in the ground. Shepherd enlarges its second heap before moving it, which keeps its
    /// position unscaled.
    /// </summary>
    private static Shape Fleece() => new Shape
    {
        Icosphere(0.3f).Smooth().At(-0.2f, 0.16f, 0),
        Icosphere(0.28f).Smooth().At(0.22f, 0.14f, 0.06f),
        Icosphere(0.26f).Smooth().At(0, 0.4f, 0),
    }.Paint(Color.Hex("#DDD5EA"), Color.White);

    /// <summary>Staves held together by hoops, under a pointed roof.</summary>
    private static Shape Silo() =>
    [
        Cylinder(0.4f, 2.2f, 9, 0).Paint(Palette.Wood, Palette.PaleWood),
        Cylinder(0.43f, 0.1f, 9, 0).Up(0.45f).Repeat(3, 0, 0.6f, 0).Paint(Palette.DarkIron),
        Coverings.ConeRoof(0.52f, 0.7f, Color.Hex("#D1584A"), 1).Up(2.2f),
    ];

    /// <summary>
    /// The body is turned on a lathe around Y and then laid along X with its nose at +X, which is
    /// why the eyes have a positive X and the tail a negative one. Flattening Z to 0.6 brings the
    /// body's side at the eyes to about 0.11, the Z at which they sit, so the two numbers belong
    /// together. The final scale includes the rod: FisherHut passes 1.05 at level 1 and 1.35 at
    /// level 3, and the rod's foot goes down from 2.71 to 2.47.
    /// </summary>
    private static Shape BigFish(float size) => new Shape
    {
        // The rod.
        Cylinder(0.05f, 0.7f, 5, 0).Up(-0.8f).Paint(Palette.DarkWood),
        // Body, tail and eyes.
        Lathe(7, (0.02f, -0.62f), (0.24f, -0.2f), (0.27f, 0.15f), (0.13f, 0.5f), (0, 0.58f)).Smooth().Turn(0, 0, -90)
            .Scale(1, 1, 0.6f)
            .Paint(Color.Hex("#FFE9C9"), Color.Hex("#F5853A")),
        Extrude([new(-0.5f, 0), new(-0.9f, 0.32f), new(-0.78f, 0), new(-0.9f, -0.32f)], 0.07f).Paint(Palette.Gold),
        Icosphere(0.05f).At(0.36f, 0.08f, 0.11f).Paint(Palette.Ink),
        Icosphere(0.05f).At(0.36f, 0.08f, -0.11f).Paint(Palette.Ink),
    }.Scale(size);

    /// <summary>
    /// Outlines half an ellipse from the right end over the top to the left end; the straight base
    /// is left to the extrusion that closes the outline. Shepherd and Warehouse use it for the wall
    /// below a RoundRoof, so half must remain half of the roof's width and the heights must agree:
    /// 1.4 with 2.8 and 1.2, 2.1 with 4.2 and 1.7.
    /// </summary>
    private static Vector2[] Dome(float half, float height) =>
        [.. Enumerable.Range(0, 7).Select(step =>
        {
            // Seven points make six steps of 30 degrees, so the divisor must stay one less than
            // the number of points, or the arc no longer ends at the left base.
            var (sin, cos) = MathF.SinCos(MathF.PI * step / 6);
            // For a half width of 2.1 and a height of 1.7, step 0 gives (2.1, 0), step 1 about
            // (1.82, 0.85), step 3 the top at (0, 1.7) and step 6 (-2.1, 0), apart from rounding.
            return new Vector2(cos * half, sin * height);
        })];

    /// <summary>
    /// The wheels are raised by their own size, 0.42, so that they stand on the ground; change both
    /// numbers together. The sacks start at 0.7, inside the box that ends at 0.9, and therefore
    /// look sunk into the load.
    /// </summary>
    private static Shape Cart() =>
    [
        // The box, the wheels and the shafts.
        Box(1, 0.5f, 1.3f, 0.04f).Up(0.4f).Paint(Palette.Wood, Palette.PaleWood),
        Parts.Wheel(0.42f).Turn(90).At(0.6f, 0.42f, 0).BothSides(),
        Box(0.1f, 0.1f, 1.1f, 0).Turn(14, 0, 0).At(0.35f, 0.45f, 1.1f).BothSides().Paint(Palette.DarkWood),
        Parts.Sack(0.6f, Palette.Cloth).At(0.12f, 0.7f, 0.2f),
        Parts.Sack(0.55f, Palette.Straw).At(-0.15f, 0.7f, -0.25f),
    ];
}
