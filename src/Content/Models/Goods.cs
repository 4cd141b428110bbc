/*
 * Builds one shared mesh per item from simple solids. A property creates its mesh on first
 * reading: field ??= evaluates the shape while nothing is stored, keeps the result and returns the
 * same Mesh from then on. Parts are placed and painted inside the braces; calls after the braces
 * affect the whole item, and ToMesh finishes it with a name and a Finish. The private methods
 * supply parts that several items share, such as Stem and Leaf, and outlines computed from angles,
 * such as Star and Petals.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// Everything that can be gathered, carried or used to pay. The models stand on the ground, are about half a unit in
/// size, and differ in colour and silhouette.
/// </summary>
public static class Goods
{
    /// <summary>
    /// The fresh, light wood shared by the planks and the core of the cloth roll.
    /// </summary>
    private static readonly Color CutWood = Color.Hex("#F0CB8D");

    /// <summary>
    /// A few logs. They often lie in large piles, as coins do, so there is a simpler version for distant ones.
    /// </summary>
    public static Mesh Wood => field ??= Logs().ToMesh("Wood", Finish.Loose, WithLowDetail(Logs));

    /// <summary>
    /// The larger stone is about 0.23 high from its centre but is lifted by only 0.2, so it sinks
    /// slightly into the ground and doesn't seem to balance on a point.
    /// </summary>
    public static Mesh Stone => field ??= new Shape
    {
        Icosphere(0.27f).Scale(1.1f, 0.85f, 0.95f).Jitter(0.04f, 5).Up(0.2f)
            .Paint(Palette.Rock.Shade(0.9f), Color.Hex("#D3DCE6")),
        Icosphere(0.15f).Jitter(0.03f, 6).At(0.24f, 0.12f, 0.12f).Paint(Palette.Rock, Color.Hex("#D3DCE6")),
    }.ToMesh("Stone", Finish.Loose);

    /// <summary>
    /// Formed like the larger stone, only longer and flatter; colour and the bright finish make the
    /// difference.
    /// </summary>
    public static Mesh Nugget => field ??= new Shape { Icosphere(0.27f).Scale(1.2f, 0.8f, 0.9f).Jitter(0.05f, 5).Up(0.2f) }
        .Paint(Palette.Gold.Shade(0.75f), Palette.Gold).ToMesh("Nugget", Finish.Bright);

    /// <summary>
    /// The three balls are painted after they are joined, as one fleece. The with expression makes
    /// a changed copy, so Finish.Loose keeps its own darkening for the other items.
    /// </summary>
    public static Mesh Wool => field ??= new Shape
    {
        Icosphere(0.2f).Smooth().At(-0.12f, 0.18f, 0),
        Icosphere(0.2f).Smooth().At(0.14f, 0.17f, 0.05f),
        Icosphere(0.2f).Smooth().At(0, 0.3f, -0.04f),
    }.Paint(Color.Hex("#D9D2E6"), Color.White).ToMesh("Wool", Finish.Loose with { Darkening = 0.2f });

    /// <summary>
    /// The body is turned along z first and painted while its middle is still at y = 0. The colour
    /// formula relies on that: below about -0.06 the belly is pale, above about 0.09 the back is
    /// fully blue, and y = 0 gives a mix of 0.4. The tail starts at 0.28 behind the middle, inside
    /// the body, which ends at 0.34. Only then is the whole fish turned sideways and lifted.
    /// </summary>
    public static Mesh Fish => field ??= new Shape
    {
        // Body, tail, fin and eyes.
        Lathe(7, (0.02f, -0.34f), (0.13f, -0.1f), (0.14f, 0.08f), (0.07f, 0.27f), (0, 0.32f)).Smooth().Turn(90, 0, 0)
            .Scale(0.65f, 1, 1).Paint((point, _) => Color.Lerp(Color.Hex("#FFF3E0"), Color.Hex("#4E9FD8"),
                Math.Clamp(point.Y * 7 + 0.4f, 0, 1))),
        Extrude([new(-0.28f, 0), new(-0.48f, 0.17f), new(-0.42f, 0), new(-0.48f, -0.17f)], 0.04f).Turn(-90)
            .Paint(Color.Hex("#F58A3C")),
        Extrude([new(-0.14f, 0.1f), new(-0.1f, 0.23f), new(0.1f, 0.12f)], 0.03f).Turn(-90).Paint(Color.Hex("#F58A3C")),
        Icosphere(0.028f).At(0.075f, 0.035f, 0.2f).BothSides().Paint(Palette.Ink),
    }.Turn(0, 90, 0).Up(0.17f).ToMesh("Fish", Finish.Loose);

    /// <summary>
    /// The three round fruits differ only in peel and height. The number stretches the body and
    /// moves the stem with it.
    /// </summary>
    public static Mesh Apple => field ??= Round(Fruits.AppleRed, 1)
        .ToMesh("Apple", Finish.Loose);

    public static Mesh Orange => field ??= Round(Fruits.OrangePeel, 1.02f)
        .ToMesh("Orange", Finish.Loose);

    public static Mesh Plum => field ??= Round(Fruits.PlumPurple, 1.2f)
        .ToMesh("Plum", Finish.Loose);

    /// <summary>
    /// The stem starts at 0.44, just below the pear's top at 0.46, so that no gap shows.
    /// </summary>
    public static Mesh Pear => field ??= new Shape
    {
        Lathe(8, (0, 0), (0.16f, 0.05f), (0.21f, 0.17f), (0.13f, 0.32f), (0.09f, 0.42f), (0, 0.46f)).Smooth()
            .Paint(Fruits.PearGreen.Low, Fruits.PearGreen.High),
        Stem(0.44f),
    }.ToMesh("Pear", Finish.Loose);

    /// <summary>
    /// Both stalks begin at 0.2, inside the cherries, whose tops are at 0.24, and end in the same
    /// point, where the leaf hides the joint.
    /// </summary>
    public static Mesh Cherry => field ??= new Shape
    {
        Ball(0.12f, 7, 5).At(-0.14f, 0.12f, 0).Paint(Fruits.CherryRed.Low, Fruits.CherryRed.High),
        Ball(0.12f, 7, 5).At(0.13f, 0.12f, 0.04f).Paint(Fruits.CherryRed.Low, Fruits.CherryRed.High),
        // Short and thick, so that leaves and fruit look connected from a distance.
        Tube(4, (new(-0.14f, 0.2f, 0), 0.03f), (new(0.02f, 0.4f, 0), 0.032f)).Paint(Palette.Leaves),
        Tube(4, (new(0.13f, 0.2f, 0.04f), 0.03f), (new(0.02f, 0.4f, 0), 0.032f)).Paint(Palette.Leaves),
        Leaf().At(0.02f, 0.37f, 0),
    }.ToMesh("Cherry", Finish.Loose);

    /// <summary>A bunch of bananas that leans back, so that all of it is visible from above.</summary>
    public static Mesh Banana => field ??= new Shape
    {
        SingleBanana(0),
        SingleBanana(32),
        SingleBanana(-32),
        Lathe(5, (0.05f, 0), (0.035f, 0.12f)).At(0, 0.42f, -0.09f).Paint(Palette.DarkWood),
    }.Turn(-28, 0, 0).Up(-0.1f).ToMesh("Banana", Finish.Loose);

    /// <summary>
    /// Tilting the fruit by 32 degrees moves its top to about x = -0.16, y = 0.51, which is why the
    /// stem is shifted to -0.14. In the blush, 0.26 is subtracted to measure height from the
    /// fruit's centre: there the mix is 0.95, and at x = -0.2 it falls to 0.35.
    /// </summary>
    public static Mesh Mango => field ??= new Shape
    {
        Ball(0.2f, 8, 6).Scale(0.95f, 1.5f, 0.85f).Turn(0, 0, 32).Up(0.26f).Paint((point, _) =>
            Color.Lerp(Fruits.MangoBlush.Low, Fruits.MangoBlush.High,
                Math.Clamp(0.95f + point.X * 3 + point.Y - 0.26f, 0, 1))),
        Stem(0.46f).At(-0.14f, 0, 0),
    }.Turn(-28, 0, 0).Up(-0.02f).ToMesh("Mango", Finish.Loose);

    /// <summary>
    /// The upper board lies at 0.085 on boards 0.08 high. The small gap keeps the faces from
    /// coinciding.
    /// </summary>
    public static Mesh Plank => field ??= new Shape
    {
        Box(0.2f, 0.08f, 0.72f, 0.02f).At(-0.11f, 0, 0).Paint(Palette.PaleWood),
        Box(0.2f, 0.08f, 0.72f, 0.02f).At(0.12f, 0, 0.03f).Paint(CutWood),
        Box(0.2f, 0.08f, 0.72f, 0.02f).Turn(9).At(0, 0.085f, 0).Paint(CutWood, Palette.PaleWood),
    }.ToMesh("Plank", Finish.Loose);

    /// <summary>
    /// The third brick is lifted by 0.17, exactly the height of the two below, and lies across
    /// them.
    /// </summary>
    public static Mesh Brick => field ??= new Shape
    {
        SingleBrick(0).At(-0.13f, 0, 0),
        SingleBrick(1).At(0.14f, 0, 0.01f),
        SingleBrick(2).Turn(84).Up(0.17f),
    }.ToMesh("Brick", Finish.Loose);

    /// <summary>A roll with a loose end.</summary>
    public static Mesh Cloth => field ??= new Shape
    {
        // The roll and its core.
        Cylinder(0.16f, 0.56f, 9, 0).Turn(0, 0, 90).At(0.28f, 0.16f, 0)
            .Paint(Palette.Blue.Shade(0.9f), Color.Hex("#6EA4F2")),
        Cylinder(0.05f, 0.62f, 6, 0).Turn(0, 0, 90).At(0.31f, 0.16f, 0).Paint(CutWood),
        // The loose end with its golden border.
        Box(0.56f, 0.04f, 0.3f, 0).At(0, 0, 0.16f).Paint(Palette.Blue),
        Box(0.58f, 0.06f, 0.09f, 0).At(0, 0, 0.28f).Paint(Palette.Gold),
    }.ToMesh("Cloth", Finish.Loose);

    /// <summary>
    /// The cuts start at 0.27, just under the top of the loaf at about 0.28, so only a thin strip
    /// of each shows. Repeat places them at x = -0.13, 0 and 0.13.
    /// </summary>
    public static Mesh Bread => field ??= new Shape
    {
        // The loaf and the cuts in its crust.
        Capsule(0.17f, 0.6f, 8).Turn(0, 0, 90).Scale(1, 0.85f, 1).At(0.3f, 0.14f, 0)
            .Paint(Color.Hex("#C77B33"), Color.Hex("#EDB060")),
        Box(0.05f, 0.03f, 0.2f, 0).Turn(0, 28, 0).At(-0.13f, 0.27f, 0).Repeat(3, 0.13f, 0, 0)
            .Paint(Color.Hex("#FFE0A6")),
    }.ToMesh("Bread", Finish.Loose);

    /// <summary>
    /// The bowl's profile goes up the outside, over the rim and a little way down the inside. The
    /// soup is wider (0.235) than the inner wall at its end (0.22), so that its border disappears
    /// in the bowl.
    /// </summary>
    public static Mesh Stew => field ??= new Shape
    {
        // The bowl, the soup and some vegetables.
        Lathe(9, (0.14f, 0), (0.27f, 0.16f), (0.28f, 0.24f), (0.23f, 0.24f), (0.22f, 0.2f))
            .Paint(Palette.Wood.Shade(0.85f), Palette.PaleWood),
        Lathe(9, (0.235f, 0.2f), (0, 0.23f)).Open(0, -1, 0).Paint(Color.Hex("#D9642B")),
        Icosphere(0.06f).At(0.08f, 0.24f, 0.05f).Paint(Palette.LightLeaves),
        Icosphere(0.055f).At(-0.09f, 0.24f, 0.03f).Paint(Palette.Gold),
        Icosphere(0.05f).At(0, 0.24f, -0.1f).Paint(Palette.Cloth),
    }.ToMesh("Stew", Finish.Loose);

    /// <summary>
    /// The icing starts at 0.17, below the cake's top at 0.2, and is slightly wider, so that it
    /// hangs over the edge.
    /// </summary>
    public static Mesh Cake => field ??= new Shape
    {
        // The cake and its icing.
        Cylinder(0.28f, 0.2f, 10, 0.02f).Paint(Color.Hex("#E9B872")),
        Cylinder(0.295f, 0.12f, 10, 0.04f).Up(0.17f).Paint(Palette.Blossom, Color.Hex("#FFD9E4")),
        // Dabs of cream and a cherry.
        Icosphere(0.06f).Smooth().At(0, 0.32f, 0.18f).Around(5).Paint(Color.White),
        Ball(0.07f, 7, 4).Up(0.34f).Paint(Palette.Crimson),
    }.ToMesh("Cake", Finish.Loose);

    /// <summary>A coin on its edge, which glitters when it rotates.</summary>
    public static Mesh Coin => field ??= CoinShape().ToMesh("Coin", Finish.Loose,
        WithLowDetail(static () => Minted(0, static part => part.Ends(0, 1, 0))));

    /// <summary>A coin with a hole, which is earned on islands.</summary>
    public static Mesh Token => field ??= new Shape
    {
        Cylinder(0.25f, 0.1f, 8, 0.025f).Paint(Color.Hex("#7FA3B8")),
        Cylinder(0.18f, 0.118f, 8, 0).Up(-0.009f).Paint(Color.Hex("#CFE6F0")),
        Box(0.12f, 0.15f, 0.12f, 0).Turn(45).Up(-0.025f).Paint(Color.Hex("#3E6E8C")),
    }.Turn(90, 0, 0).At(0, 0.25f, -0.05f).ToMesh("Token", Finish.Loose);

    /// <summary>
    /// The ring is wider than the crest's foot (0.275 against 0.26) and so encloses it. The gems
    /// are painted after Around, so their colour depends on where the copies end up: crimson where
    /// x is positive, blue elsewhere.
    /// </summary>
    public static Mesh Crown => field ??= new Shape
    {
        // The points, the ring and the gems.
        Crest(7, 0.26f, 0.14f, 0.32f).Paint(Color.Hex("#EFA528"), Color.Hex("#FFE27A")),
        Cylinder(0.275f, 0.07f, 14, 0).Open(0, 1, 0).Open(0, -1, 0).Up(0.02f).Paint(Color.Hex("#FFE27A")),
        Icosphere(0.05f).At(0, 0.09f, 0.265f).Around(7).Paint((point, _) => point.X > 0 ? Palette.Crimson : Palette.Blue),
    }.ToMesh("Crown", Finish.Loose);

    /// <summary>
    /// Colour depends on the direction of a facet, which imitates sparkle without any light. The
    /// flat top is nearly white; the others get lighter the more they face up or towards positive
    /// x. A facet facing straight along x gets 0.85, one facing the other way 0.15.
    /// </summary>
    public static Mesh Gem => field ??= new Shape
    {
        Lathe(6, (0, 0), (0.26f, 0.3f), (0.15f, 0.46f)).Flat().Paint((_, normal) => normal.Y > 0.9f
            ? Color.Hex("#FFD6FF")
            : Color.Lerp(Color.Hex("#7A2BD0"), Color.Hex("#E27BFF"), 0.5f + 0.35f * normal.X + 0.45f * normal.Y)),
    }.ToMesh("Gem", Finish.Bright);

    /// <summary>
    /// Drawn around the origin, then tilted and lifted. After the tilt of 12 degrees the lowest
    /// corner is about 0.233 below the centre, so 0.24 keeps it just above the ground. Star and
    /// lines are thicker than the ticket (0.07 and 0.056 against 0.05) and thus stand out on both
    /// sides.
    /// </summary>
    public static Mesh Ticket => field ??= new Shape
    {
        // The ticket, with a notch at each end.
        Extrude([new(-0.32f, -0.17f), new(0.32f, -0.17f), new(0.32f, -0.06f), new(0.26f, 0), new(0.32f, 0.06f),
            new(0.32f, 0.17f),
            new(-0.32f, 0.17f), new(-0.32f, 0.06f), new(-0.26f, 0), new(-0.32f, -0.06f)], 0.05f, 0.012f)
                .Paint(Color.Hex("#8C5BE8"), Color.Hex("#A981F5")),
        // A star between two lines.
        Extrude(Star(0.12f), 0.07f).Paint(Palette.Gold),
        Box(0.025f, 0.25f, 0.056f, 0).At(0.19f, -0.125f, 0).BothSides().Paint(Color.Hex("#D9C6FF")),
    }.Turn(0, 0, 12).Up(0.24f).ToMesh("Ticket", Finish.Loose);

    /// <summary>
    /// Both keys have the same shape and are told apart by colour alone.
    /// </summary>
    public static Mesh SilverKey => field ??= Key(Palette.Iron.Shade(0.95f), Color.White)
        .ToMesh("Silver key", Finish.Loose);

    public static Mesh GoldKey => field ??= Key(Color.Hex("#EFA528"), Color.Hex("#FFE27A"))
        .ToMesh("Gold key", Finish.Loose);

    /// <summary>A star, for experience and ratings.</summary>
    public static Mesh StarBadge => field ??= new Shape
    {
        Extrude(Star(0.3f), 0.14f, 0.035f).Up(0.3f).Paint(Color.Hex("#F5A623"), Color.Hex("#FFE680")),
        // A dark outline, so that it is visible on golden bars, on sand and on cream-coloured cards.
        Extrude(Star(0.36f), 0.06f).Up(0.3f).Paint(Color.Hex("#4A2A12")),
    }.ToMesh("Star", Finish.Loose);

    /// <summary>A flower with which the neighbours thank the player.</summary>
    public static Mesh FlowerBadge => field ??= new Shape
    {
        Extrude(Petals(0.3f), 0.14f).Up(0.3f).Paint(Color.Hex("#E8618C"), Palette.Blossom),
        Cylinder(0.13f, 0.17f, 8, 0).Turn(90, 0, 0).At(0, 0.3f, -0.085f).Paint(Color.Hex("#F5A623")),
        // A dark outline, as around the star.
        Extrude(Petals(0.34f), 0.06f).Up(0.3f).Paint(Color.Hex("#6B2440")),
    }.ToMesh("Flower", Finish.Loose);

    /// <summary>A barrel of provisions, which every voyage requires.</summary>
    public static Mesh Energy => field ??= Parts.Barrel(0.7f).ToMesh("Energy", Finish.Loose);

    /// <summary>The outline of a flower with six petals.</summary>
    private static Vector2[] Petals(float radius) => [.. Enumerable.Range(0, 30).Select(point =>
    {
        // The angle of the point on its way round the flower, in steps of 12 degrees.
        var (sin, cos) = MathF.SinCos(point * MathF.Tau / 30);
        // The sine here passes zero at every fifth point, which gives six notches in thirty
        // points. There the radius is 0.72 of the full one; the following points reach about 0.93,
        // 0.99, 0.99 and 0.93. The square root makes the petals broad and the notches narrow.
        // Another number of petals requires changing both 30 and 10 so that the notches still fall
        // on points.
        return new Vector2(cos, sin) * radius * (0.72f + 0.28f * MathF.Sqrt(MathF.Abs(MathF.Sin(point * MathF.Tau / 10))));
    })];

    /// <summary>
    /// The detailed coin, with a bevel and unchanged raised parts. Each call builds a new Shape, so
    /// a caller can move or paint it without affecting the Coin mesh.
    /// </summary>
    public static Shape CoinShape() => Minted(0.025f, static part => part);

    /// <param name="raised">Changes the parts that stand out on both sides.</param>
    private static Shape Minted(float bevel, Func<Shape, Shape> raised) => new Shape
    {
        // The coin, a brighter disc on both sides, and the emblem.
        Cylinder(0.25f, 0.1f, 12, bevel).Paint(Color.Hex("#F2A927")),
        raised(Cylinder(0.185f, 0.118f, 12, 0).Up(-0.009f)).Paint(Color.Hex("#FFE27A")),
        raised(Extrude(Emblem(0.12f), 0.13f).Turn(-90, 0, 0).Up(0.05f)).Paint(Color.Hex("#E8941C")),
    }.Turn(90, 0, 0).At(0, 0.25f, -0.05f);

    /// <summary>
    /// Wood calls this for the near mesh and also hands over the method itself as the source for
    /// distant piles, so a change here affects both.
    /// </summary>
    private static Shape Logs() => new()
    {
        Parts.Log(0.13f, 0.6f).At(-0.13f, 0, 0),
        Parts.Log(0.13f, 0.56f).At(0.13f, 0, 0.02f),
        Parts.Log(0.13f, 0.6f).At(0, 0.21f, -0.01f),
    };

    /// <summary>
    /// The profile starts and ends on the axis, higher than its lowest ring and lower than its
    /// highest, which gives the hollows of an apple. The stem's foot at 0.3 is scaled by hand,
    /// because Scale applies to the body only. It stays just below the hollow at 0.31: for the
    /// plum, 0.36 against 0.372.
    /// </summary>
    private static Shape Round((Color Low, Color High) peel, float height) =>
    [
        Lathe(9, (0, 0.03f), (0.12f, 0), (0.22f, 0.14f), (0.2f, 0.28f), (0.1f, 0.35f), (0, 0.31f)).Smooth()
            .Scale(1, height, 1)
            .Paint(peel.Low, peel.High),
        Stem(0.3f * height),
    ];

    /// <summary>
    /// The height is that of the stem's foot, so callers pass a value slightly below the fruit's
    /// top. The leaf sits 0.06 above it, about halfway up.
    /// </summary>
    private static Shape Stem(float height) =>
    [
        Lathe(4, (0.02f, 0), (0.025f, 0.13f)).Turn(8, 0, 10).Up(height).Paint(Palette.DarkWood),
        Leaf().Up(height + 0.06f),
    ];

    private static Shape Leaf() =>
        Extrude([new(-0.04f, -0.02f), new(0.08f, 0.06f), new(0.175f, 0.02f), new(0.09f, -0.05f)], 0.02f).Turn(-35, 20, 10)
            .Paint(Palette.Leaves, Palette.LightLeaves);

    /// <summary>
    /// The first At moves the upper end to z = -0.01, almost onto the axis of the turn, while the
    /// lower end is 0.32 away from it. Turning therefore spreads the lower ends and keeps the upper
    /// ones together. The second At brings the upper ends to z = -0.09, where Banana puts the
    /// common stalk.
    /// </summary>
    private static Shape SingleBanana(float turn) => Tube(5, (new(0, 0.02f, 0.26f), 0.025f), (new(0, 0.08f, 0.21f), 0.07f),
            (new(0, 0.26f, 0.1f), 0.08f), (new(0, 0.43f, -0.07f), 0.035f)).Smooth().At(0, 0, 0.06f).Turn(turn)
                .At(0, 0, -0.08f)
        .Paint(Fruits.BananaYellow.Low, Fruits.BananaYellow.High);

    /// <summary>
    /// The tone lightens the darker colour in steps of 8 percent, from 1 to 1.16 for the three
    /// bricks, so that they can be told apart.
    /// </summary>
    private static Shape SingleBrick(int tone) =>
        Box(0.24f, 0.17f, 0.5f, 0.03f).Paint(Color.Hex("#B9502F").Shade(1 + 0.08f * tone), Color.Hex("#E17B4E"));

    /// <summary>
    /// The shaft ends at 0.36, within the lower arc of the bow. The teeth start at the shaft's
    /// middle and stick out to one side, at heights 0.02 and 0.13.
    /// </summary>
    private static Shape Key(Color low, Color high) => new Shape
    {
        // The bow, the shaft and two teeth.
        Ring(0.12f, 0.045f).Up(0.46f),
        Box(0.08f, 0.36f, 0.08f, 0.015f),
        Box(0.16f, 0.06f, 0.07f, 0.01f).At(0.08f, 0.02f, 0).Repeat(2, 0, 0.11f, 0),
    }.Paint(low, high);

    /// <summary>
    /// A closed, zigzag band that widens towards the top. The points are computed first and joined
    /// into faces afterwards, because the last faces need the first corner again.
    /// </summary>
    private static Shape Crest(int points, float radius, float lowHeight, float highHeight)
    {
        // Tall and low corners alternate. The doubled number is even, so the last corner is low
        // and the change also works where the band closes.
        var corners = points * 2;
        var crest = new Shape();
        for (var corner = 0; corner < corners; corner++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * corner / corners);
            var top = corner % 2 == 0 ? highHeight : lowHeight;
            // Tall corners lean out further: with the crown's radius of 0.26 the points end at
            // about 0.31 and the dips at about 0.27.
            var flare = corner % 2 == 0 ? 1.18f : 1.02f;

            // The outer side from bottom to top, then the inner side.
            crest.Points.AddRange(
            [
                new(sin * radius, 0, cos * radius), new(sin * radius * flare, top, cos * radius * flare),
                new(sin * radius * 0.86f, 0, cos * radius * 0.86f),
                new(sin * radius * flare * 0.92f, top, cos * radius * flare * 0.92f),
            ]);
        }

        for (var i = 0; i < corners; i++)
        {
            // Each corner owns four consecutive points: 0 is outer bottom, 1 outer top, 2 inner
            // bottom and 3 inner top. The offsets below depend on the order in which they were
            // added.
            var current = i * 4;
            // The remainder is taken before multiplying, so the last corner joins the first: for
            // 14 corners, 13 leads to index 0, not 56.
            var next = (i + 1) % corners * 4;
            // Outer side, inner side, top and bottom. Neighbouring faces run along their common
            // edge in opposite directions, so that all of them face outwards from the band's
            // material. Swapping indices in one of them would turn it inside out.
            crest.AddQuad(current, next, next + 1, current + 1, crease: 50);
            crest.AddQuad(next + 2, current + 2, current + 3, next + 3, crease: 50);
            crest.AddQuad(current + 1, next + 1, next + 3, current + 3, crease: 50);
            crest.AddQuad(next, current, current + 2, next + 2, crease: 50);
        }

        return crest;
    }

    private static Vector2[] Star(float radius) => [.. Enumerable.Range(0, 10).Select(corner =>
    {
        // Sine comes first as x, so corner 0 points straight up. Even corners are tips, odd ones
        // lie at 0.52 of the radius between them.
        var (sin, cos) = MathF.SinCos(MathF.Tau * corner / 10);
        return new Vector2(sin, cos) * (corner % 2 == 0 ? radius : radius * 0.52f);
    })];

    /// <summary>The outline of a small castle with three merlons.</summary>
    private static Vector2[] Emblem(float size) =>
    [
        new(-size, -size), new(size, -size), new(size, size), new(size * 0.5f, size), new(size * 0.5f, size * 0.45f),
        new(size * 0.22f, size * 0.45f), new(size * 0.22f, size), new(-size * 0.22f, size),
        new(-size * 0.22f, size * 0.45f),
        new(-size * 0.5f, size * 0.45f), new(-size * 0.5f, size), new(-size, size),
    ];
}
