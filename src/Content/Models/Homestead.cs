/*
 * Builds the small props of the home level as meshes, from benches and lamps to pets and a kite.
 * Each mesh property assembles a Shape at its first read, turns it into a mesh with a name and
 * sometimes a finish, and keeps that mesh for later reads. Props that need loops or sampled curves
 * get their Shape from a private method, and the animals come from Pets. Inside a Shape the order
 * of calls matters: parts are built around their own origin, then turned, mirrored or bent, and
 * moved last. LampShape is public and returns a new Shape at each call, so the lamp can also be
 * used unmeshed.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Small objects of everyday life, which make the home level look inhabited.</summary>
public static class Homestead
{
    /// <summary>
    /// BarrowShape goes through these in a cycle, so the number of colours is free as long as there
    /// is at least one; an empty array would make the remainder fail. With nine flowers the first
    /// colour appears three times and the others twice.
    /// </summary>
    private static readonly Color[] BarrowFlowers =
        [Color.Hex("#FF8FB4"), Palette.Gold, Color.Hex("#F2705F"), Color.Hex("#FFF3DC")];

    /// <summary>
    /// Used in a cycle along the bunting and never empty for the same reason. Ten flags over four
    /// colours give blue and gold three flags each, and the other two colours two each.
    /// </summary>
    private static readonly Color[] Pennants = [Palette.Blue, Palette.Gold, Palette.Cloth, Color.Hex("#F2705F")];

    /// <summary>
    /// The second board of the backrest is 0.22 higher and 0.05 further back, which follows the
    /// tilt of 12 degrees that the boards and their posts share (0.22 times the tangent of 12
    /// degrees is about 0.047). A different tilt needs a different step.
    /// </summary>
    public static Mesh Bench => field ??= new Shape
    {
        // The seat, the backrest and the legs.
        Box(1.7f, 0.1f, 0.2f, 0.02f).At(0, 0.42f, -0.12f).Repeat(2, 0, 0, 0.25f).Paint(Palette.PaleWood),
        Box(1.7f, 0.17f, 0.08f, 0.02f).Turn(-12, 0, 0).At(0, 0.66f, -0.32f).Repeat(2, 0, 0.22f, -0.05f)
            .Paint(Palette.PaleWood),
        Box(0.12f, 0.95f, 0.1f, 0).Turn(-12, 0, 0).At(0.66f, 0, -0.2f).BothSides().Paint(Palette.DarkIron),
        Box(0.12f, 0.44f, 0.1f, 0).At(0.66f, 0, 0.16f).BothSides().Paint(Palette.DarkIron),
    }.ToMesh("Bench");

    /// <summary>
    /// A light globe on an iron post. The collar and the cap are bright, so that they are visible from a distance.
    /// </summary>
    public static Mesh Lamp => field ??= LampShape().ToMesh("Street lamp");

    /// <summary>
    /// Small flags on a line along X, between poles on both sides of a path. People can walk below it.
    /// </summary>
    public static Mesh Bunting => field ??= BuntingShape(4.3f, 3.8f)
        .ToMesh("Bunting", Finish.Standing with { Darkening = 0.3f });

    public static Mesh WashingLine => field ??= WashingLineShape().ToMesh("Washing line");

    /// <summary>Sheaves that lean against each other, and one that has fallen over.</summary>
    public static Mesh Sheaves => field ??= new Shape
    {
        Sheaf(1).Turn(-11, 0, 0).At(-0.2f, 0, 0.45f),
        Sheaf(2).Scale(0.9f).Turn(4, 0, -13).At(-0.82f, 0, 0),
        Sheaf(3).Scale(0.9f).Turn(2, 0, 13).At(0.4f, 0, 0.06f),
        Sheaf(4).Scale(0.82f).Turn(12, 40, 0).At(-0.18f, 0, -0.45f),
        Sheaf(5).Scale(0.75f).Turn(84, 0, 0).Turn(70).At(0.35f, 0.25f, -0.8f),
    }.ToMesh("Sheaves");

    /// <summary>
    /// The hive and its dark entrance form one group, so Repeat copies them together to X -0.8, 0
    /// and 0.8. The hives start at 0.5, just inside the shelf, whose top is at 0.52, and the legs
    /// reach 0.02 into its underside, so no gaps show.
    /// </summary>
    public static Mesh Beehives => field ??= new Shape
    {
        // The shelf with three hives on it.
        Box(2.5f, 0.12f, 0.7f, 0.02f).Up(0.4f).Paint(Palette.PaleWood),
        Box(0.13f, 0.42f, 0.5f, 0).At(1, 0, 0).BothSides().Paint(Palette.DarkWood),
        new Shape
        {
            Lathe(8, (0.33f, 0), (0.37f, 0.13f), (0.33f, 0.17f), (0.35f, 0.32f), (0.28f, 0.37f), (0.27f, 0.5f),
                (0.14f, 0.62f), (0, 0.68f)).Smooth(30)
                .Paint(Color.Hex("#D08A32"), Color.Hex("#FFD36A")),
            Lathe(6, (0.1f, 0), (0, 0.02f)).Open(0, -1, 0).Turn(80, 0, 0).At(0, 0.16f, 0.36f).Paint(Palette.Ink),
        }.At(-0.8f, 0.5f, 0).Repeat(3, 0.8f, 0, 0),
    }.ToMesh("Beehives");

    /// <summary>Crates of fruit, a barrel and sacks.</summary>
    public static Mesh MarketGoods => field ??= new Shape
    {
        FruitCrate(Color.Hex("#E8453C")),
        FruitCrate(Color.Hex("#FFB02E")).Turn(12).At(0.85f, 0, 0.1f),
        FruitCrate(Color.Hex("#8FD05A")).Turn(-8).At(0.4f, 0, 0.75f),
        Parts.Barrel(0.8f).At(-0.75f, 0, -0.05f),
        Parts.Sack(0.65f, Palette.Cloth).At(-0.55f, 0, 0.7f),
        Parts.Sack(0.55f, Palette.Straw).At(1.35f, 0, 0.75f),
    }.ToMesh("Market goods");

    /// <summary>
    /// The second crate stands at 0.75 because that is the size of the crate below it; resize one
    /// and the other has to move.
    /// </summary>
    public static Mesh Stack => field ??= new Shape
    {
        Parts.Crate(0.75f).Turn(8),
        Parts.Crate(0.6f).Turn(25).At(0.05f, 0.75f, 0),
        Parts.Crate(0.62f).Turn(-14).At(0.82f, 0, 0.15f),
        Parts.Barrel(0.85f).At(-0.8f, 0, 0.1f),
        Parts.Barrel(0.7f).At(-0.5f, 0, 0.8f),
        Parts.Sack(0.7f, Palette.Cloth).At(0.45f, 0, 0.85f),
    }.ToMesh("Stack of goods");

    /// <summary>A cloth on the grass with a basket, a cake and apples.</summary>
    public static Mesh Picnic => field ??= PicnicShape()
        .ToMesh("Picnic", Finish.Loose with { Darkening = 0.15f });

    /// <summary>A wheelbarrow full of flowers.</summary>
    public static Mesh Barrow => field ??= BarrowShape().ToMesh("Flower barrow");

    /// <summary>A dog that sleeps on its blanket, with its head towards +Z.</summary>
    public static Mesh Dog => field ??= Pets.Dog()
        .ToMesh("Dog", Finish.Loose with { Darkening = 0.25f });

    /// <summary>A sitting cat with its tail around its feet.</summary>
    public static Mesh Cat => field ??= Pets.Cat(Color.Hex("#E8923C"), Color.Hex("#FFF3DC"))
        .ToMesh("Cat", Finish.Loose with { Darkening = 0.25f });

    /// <summary>
    /// Shares its form with Cat and differs in the two colours, so a change in Pets.Cat alters
    /// both. Each property still keeps a mesh of its own.
    /// </summary>
    public static Mesh GreyCat => field ??= Pets.Cat(Color.Hex("#7C7A92"), Color.White)
        .ToMesh("Grey cat", Finish.Loose with { Darkening = 0.25f });

    public static Mesh Kite => field ??= KiteShape().ToMesh("Kite", Finish.Bright);

    /// <summary>A signpost so high that people can walk below its boards.</summary>
    public static Mesh Signpost => field ??= new Shape
    {
        // The post, and a board to each side.
        Lathe(5, (0.1f, 0), (0.08f, 2.5f)).Paint(Palette.DarkWood, Palette.Wood),
        Lathe(4, (0.13f, 2.48f), (0, 2.7f)).Paint(Palette.Gold),
        Extrude([new(0, 0), new(1, 0), new(1.22f, 0.17f), new(1, 0.34f), new(0, 0.34f)], 0.09f).Turn(0, -20, 0)
            .At(-0.15f, 2, 0.08f).Paint(Palette.PaleWood),
        Extrude([new(0, 0), new(-0.9f, 0), new(-1.12f, 0.17f), new(-0.9f, 0.34f), new(0, 0.34f)], 0.09f)
            .Turn(0, 15, 0).At(0.15f, 1.58f, 0.08f).Paint(Palette.Blue),
    }.ToMesh("Signpost");

    /// <summary>A toy ship on a post, and an arrow that points down the street.</summary>
    public static Mesh HarbourSign => field ??= new Shape
    {
        Lathe(5, (0.1f, 0), (0.08f, 2)).Paint(Palette.DarkWood, Palette.Wood),
        // The arrow.
        Extrude([new(-0.17f, 0.95f), new(-0.17f, 0.45f), new(-0.42f, 0.45f), new(0, 0), new(0.42f, 0.45f), new(0.17f, 0.45f),
            new(0.17f, 0.95f)], 0.09f).Turn(0, 0, 30).At(0.25f, 0.9f, 0.08f).Paint(Palette.Blue),
        // The ship: hull, mast and striped sail.
        Extrude([new(-0.4f, 0), new(0.4f, 0), new(0.72f, 0.42f), new(0.5f, 0.3f), new(-0.5f, 0.3f), new(-0.72f, 0.42f)], 0.3f)
            .At(0, 1.98f, -0.15f).Paint(Palette.Gold),
        Lathe(5, (0.04f, 0), (0.04f, 1)).Up(2.2f).Paint(Palette.DarkWood),
        Extrude([new(-0.42f, 0), new(0.42f, 0), new(0.36f, 0.56f), new(-0.36f, 0.56f)], 0.06f).At(0, 2.5f, 0.05f)
            .Paint(Color.White),
        Extrude([new(-0.14f, 0), new(0.14f, 0), new(0.12f, 0.56f), new(-0.12f, 0.56f)], 0.08f).At(0, 2.5f, 0.05f)
            .Paint(Palette.Blue),
    }.ToMesh("Harbour sign");

    public static Mesh Chicken => field ??= Pets.Chicken(Color.White)
        .ToMesh("Chicken", Finish.Loose with { Darkening = 0.3f });

    /// <summary>
    /// The same form as Chicken in another colour, meshed and kept separately.
    /// </summary>
    public static Mesh BrownChicken => field ??= Pets.Chicken(Color.Hex("#D98A4C"))
        .ToMesh("Brown chicken", Finish.Loose with { Darkening = 0.3f });

    public static Mesh Chick => field ??= Pets.Chick()
        .ToMesh("Chick", Finish.Loose with { Darkening = 0.2f });

    /// <summary>
    /// The globe's centre and the Glow mark are both at 1.82, so they have to move together. The
    /// globe reaches down to 1.57, into the collar that ends at 1.62, and the cap starts at 2,
    /// below the globe's top at 2.07; both overlaps close the joints.
    /// </summary>
    public static Shape LampShape() => new Shape
    {
        // The post and its collar.
        Lathe(7, (0.26f, 0), (0.2f, 0.14f), (0.075f, 0.2f), (0.06f, 1.55f))
            .Paint(Color.Hex("#4D5A7A"), Color.Hex("#6F7FA3")),
        Lathe(7, (0.1f, 1.42f), (0.19f, 1.6f), (0.12f, 1.62f)).Paint(Palette.Blue),
        // The globe and its cap.
        Ball(0.25f, 8, 5).Up(1.82f).Paint(Color.Hex("#FFD35A").WithAlpha(0), Color.Hex("#FFF6C4").WithAlpha(0)),
        Lathe(6, (0.17f, 2), (0, 2.22f)).Open(0, -1, 0).Paint(Palette.Gold),
    }.Mark(Parts.Glow, 0, 1.82f, 0);

    /// <summary>
    /// Everything is placed from the width and height, with the path's middle at X 0. For 4.3 and
    /// 3.8 the poles stand at X -2.15 and 2.15 and are 3.95 high, and the lowest flag tips hang at
    /// about 2.72. A smaller height lowers those tips by the same amount.
    /// </summary>
    private static Shape BuntingShape(float width, float height)
    {
        var line = new Shape
        {
            // The poles.
            Lathe(5, (0.09f, 0), (0.07f, height + 0.15f)).At(width / 2, 0, 0).BothSides()
                .Paint(Palette.DarkWood, Palette.PaleWood),
            Ball(0.12f, 6, 4).At(width / 2, height + 0.2f, 0).BothSides().Paint(Palette.Gold),
        };

        // Sets both the number of flags and the share of the line each one takes, so another count
        // spreads the flags anew from pole to pole.
        const int flagCount = 10;
        // Samples the curve at seven points, which makes six straight pieces. The flags follow the
        // curve itself, which lies at most about 0.019 below these pieces. That is less than the
        // 0.035 given to the tube, so the flags still touch the rope; far fewer points would let
        // them hang free.
        line.Add(Tube(4, [.. Enumerable.Range(0, 7).Select(step => (PointAt(step / 6f), 0.035f))]).Paint(Palette.Cloth));

        for (var number = 0; number < flagCount; number++)
        {
            // Each flag takes the middle 76 percent of its tenth of the line, which leaves gaps of
            // about 0.1 at a width of 4.3. The first one runs from X -2.1 to -1.77.
            var from = PointAt((number + 0.12f) / flagCount);
            var to = PointAt((number + 0.88f) / flagCount);
            // A new Shape for each flag keeps the indices below simple: 0, 1 and 2 are the two
            // corners on the line and the tip.
            var flag = new Shape();
            flag.AddPoint(from);
            flag.AddPoint(to);
            // The tip hangs 0.42 below the middle of the upper edge and 0.12 towards -Z, as if a
            // light wind blew.
            flag.AddPoint((from + to) / 2 + new Vector3(0, -0.42f, -0.12f));
            flag.AddTriangle(0, 1, 2);
            // The same triangle in the opposite order, so that the flag has a face on both sides.
            // With one triangle it could vanish when seen from behind.
            flag.AddTriangle(2, 1, 0);
            line.Add(flag.Paint(Pennants[number % Pennants.Length]));
        }

        return line;

        // The line sags in the middle.
        Vector3 PointAt(float fraction)
        {
            // A parabola that is zero at both ends, so the line meets the poles at the full
            // height. In the middle it reaches 3 * 0.25 * 0.9 = 0.675.
            var sag = 3 * fraction * (1 - fraction) * 0.9f;
            // Fractions 0 and 1 give minus and plus half the width, exactly where the poles stand.
            return new((fraction - 0.5f) * width, height - sag, 0);
        }
    }

    private static Shape WashingLineShape()
    {
        var line = new Shape
        {
            // The posts and the line.
            Lathe(5, (0.08f, 0), (0.07f, 1.85f)).At(1.9f, 0, 0).BothSides().Paint(Palette.DarkWood, Palette.PaleWood),
            Box(0.08f, 0.08f, 0.5f, 0).At(1.9f, 1.75f, 0).BothSides().Paint(Palette.PaleWood),
            Tube(4, (new(-1.9f, 1.8f, 0), 0.03f), (new(0, 1.66f, 0), 0.03f), (new(1.9f, 1.8f, 0), 0.03f))
                .Paint(Palette.Cloth),
            // A basket with more washing.
            Lathe(8, (0.28f, 0), (0.38f, 0.3f), (0.32f, 0.3f)).At(0.5f, 0, 0.7f).Paint(Palette.Wood, Palette.Straw),
            Ball(0.26f, 7, 4).Scale(1, 0.6f, 1).At(0.5f, 0.32f, 0.7f).Paint(Palette.Cloth),
        };
        // One colour for each of the five cloths. The loop indexes this array directly, without a
        // cycle, so a sixth cloth needs a sixth colour or the index runs out of range.
        Color[] cloths = [Palette.Cloth, Color.Hex("#FF9CBB"), Palette.Blue, Palette.Cloth, Palette.Gold];
        for (var cloth = 0; cloth < 5; cloth++)
        {
            // Places the cloths at -1.4, -0.7, 0, 0.7 and 1.4, within the posts at 1.9 on each
            // side. Neighbours are 0.5 and 0.6 wide, so 0.15 stays free between them.
            var x = -1.4f + cloth * 0.7f;
            var width = 0.5f + 0.1f * (cloth % 2);
            // Widths repeat after two cloths and heights after three, so neighbours always differ.
            // The heights are 0.75, 0.95, 1.15, 0.75 and 0.95.
            var height = 0.75f + 0.2f * (cloth % 3);
            // The section at half height gives Warp points to bend between top and bottom. Warp
            // has to come before At, because it expects Y to run from 0 to the cloth's height: the
            // lower edge swings out by 0.14 and the upper one by nothing. The sine adds folds of
            // up to 0.05, shifted by the cloth's number so that they differ. Moving by 1.71 -
            // height then hangs each upper edge at 1.71, and the longest cloth ends at 0.56.
            line.Add(Loft(0, (width, 0.04f, 0), (width, 0.04f, height / 2), (width, 0.04f, height))
                .Warp(point => point with
                {
                    Z = point.Z + 0.14f * (1 - point.Y / height) + 0.05f * MathF.Sin(point.X * 9 + cloth),
                }).At(x, 1.71f - height, 0).Paint(cloths[cloth].Shade(0.93f), cloths[cloth]));
        }

        return line;
    }

    private static Shape BarrowShape()
    {
        // The wheel's size and its height are both 0.27, so it touches the ground. The shafts rise
        // from beside the wheel at +Z to the handles at -Z.
        var barrow = new Shape
        {
            // The tray, the shafts, the legs and the wheel.
            Loft(0, (0.6f, 0.7f, 0), (0.86f, 1.05f, 0.4f)).Up(0.3f).Paint(Palette.Blue.Shade(0.8f), Palette.Blue),
            Tube(5, (new(0.3f, 0.32f, 0.75f), 0.045f), (new(0.36f, 0.5f, -1.05f), 0.045f)).BothSides()
                .Paint(Palette.PaleWood),
            Box(0.07f, 0.34f, 0.07f, 0).At(0.3f, 0, -0.4f).BothSides().Paint(Palette.DarkWood),
            Parts.Wheel(0.27f).At(0, 0.27f, 0.78f),
        };

        // Nine flowers fill three rows of three: the remainder by 3 gives the column and the whole
        // division the row.
        for (var number = 0; number < 9; number++)
        {
            var flower = BarrowFlowers[number % BarrowFlowers.Length];
            // Size grows with the column, from 0.15 to 0.21. The height alternates between 0.74
            // and 0.79, and as a row has an odd number of flowers, this forms a chequered pattern
            // instead of stripes. Number 5, for example, has size 0.21 and lies at (0.25, 0.79,
            // 0). The centres are just above the tray's rim at 0.7, which hides the lower part of
            // the balls.
            barrow.Add(Ball(0.15f + 0.03f * (number % 3), 6, 4)
                .At(0.25f * (number % 3 - 1), 0.74f + 0.05f * (number % 2), 0.3f * (number / 3 - 1))
                .Paint(flower.Shade(0.85f), flower));
        }

        return barrow;
    }

    private static Shape PicnicShape()
    {
        // A cloth with five rows of five squares.
        var cloth = new Shape();
        for (var square = 0; square < 25; square++)
        {
            // The remainder gives the column and the division the row, and subtracting 2 centres
            // the five squares, from -0.74 to 0.74. Plain parity makes a chequered cloth only
            // because five is odd; with an even number of columns each column would have one
            // colour. The top of the cloth is at 0.03 + 0.05 = 0.08.
            cloth.Add(Box(0.37f, 0.05f, 0.37f, 0).Open(0, -1, 0)
                .At(0.37f * (square % 5 - 2), 0.03f, 0.37f * (square / 5 - 2))
                .Paint(square % 2 == 0 ? Color.Hex("#F2705F") : Palette.Cloth));
        }

        // What lies on the cloth starts at its top, 0.08: the basket, the cake and the jug
        // directly, and the apples by having their centres one radius higher, at 0.18. A thicker
        // cloth means raising them all.
        return
        [
            cloth,
            // The basket and its handle.
            Lathe(8, (0.26f, 0), (0.32f, 0.26f), (0.27f, 0.26f)).Scale(1.3f, 1, 0.9f).At(-0.4f, 0.08f, 0.35f)
                .Paint(Palette.Wood, Palette.Straw),
            Tube(4, (new(-0.72f, 0.3f, 0.35f), 0.03f), (new(-0.4f, 0.62f, 0.35f), 0.03f), (new(-0.08f, 0.3f, 0.35f), 0.03f))
                .Paint(Palette.Wood),
            // The cake.
            Lathe(9, (0.24f, 0), (0.27f, 0.1f), (0.2f, 0.17f), (0, 0.2f)).At(0.4f, 0.08f, -0.1f)
                .Paint(Color.Hex("#C9803A"), Color.Hex("#FFD98A")),
            // Apples.
            Ball(0.1f, 6, 4).At(0.02f, 0.18f, -0.5f).Paint(Color.Hex("#E8453C")),
            Ball(0.1f, 6, 4).At(0.2f, 0.18f, -0.62f).Paint(Color.Hex("#8FD05A")),
            // A jug.
            Lathe(7, (0.1f, 0), (0.14f, 0.14f), (0.07f, 0.28f), (0.09f, 0.36f), (0, 0.36f)).At(0.5f, 0.08f, 0.5f)
                .Paint(Palette.Blue.Shade(0.8f), Palette.Blue),
        ];
    }

    private static Shape FruitCrate(Color fruit)
    {
        var crate = new Shape { Loft(0, (0.62f, 0.5f, 0), (0.72f, 0.6f, 0.34f)).Paint(Palette.Wood, Palette.PaleWood) };
        for (var number = 0; number < 6; number++)
        {
            // Puts three fruits in each of two rows, at X -0.21, 0 and 0.21. Each is a low dome
            // without an underside that starts 0.01 below the crate's rim at 0.34, so the open
            // edge stays hidden. Its two shades are derived from the one colour passed in.
            crate.Add(Lathe(5, (0.13f, 0), (0.11f, 0.09f), (0, 0.13f)).Open(0, -1, 0)
                .At(-0.21f + 0.21f * (number % 3), 0.33f, number < 3 ? -0.13f : 0.14f)
                .Paint(fruit.Shade(0.86f), fruit.Shade(1.08f)));
        }

        return crate;
    }

    /// <summary>The sail faces Z, and the tail hangs down.</summary>
    private static Shape KiteShape()
    {
        // The four parts meet at (0, 0.15), and those diagonally opposite have the same colour.
        // The tail starts at -0.7, a little above the sail's lower corner at -0.75, so that it
        // stays attached.
        var kite = new Shape
        {
            // The sail in four parts, and the tail.
            Extrude([new(0, -0.75f), new(0.5f, 0.15f), new(0, 0.15f)], 0.03f).Paint(Color.Hex("#F2705F")),
            Extrude([new(0, -0.75f), new(0, 0.15f), new(-0.5f, 0.15f)], 0.03f).Paint(Palette.Gold),
            Extrude([new(0, 0.15f), new(0.5f, 0.15f), new(0, 0.55f)], 0.03f).Paint(Palette.Gold),
            Extrude([new(0, 0.15f), new(0, 0.55f), new(-0.5f, 0.15f)], 0.03f).Paint(Color.Hex("#F2705F")),
            Tube(3, (new(0, -0.7f, 0), 0.015f), (new(0.16f, -1.2f, 0), 0.015f), (new(-0.1f, -1.7f, 0), 0.015f),
                (new(0.12f, -2.2f, 0), 0.015f)).Paint(Palette.Cloth),
        };

        // Bows on the tail.
        ReadOnlySpan<(float X, float Y, Color Color)> bows =
            [(0.15f, -1.15f, Palette.Blue), (-0.08f, -1.65f, Palette.Gold), (0.12f, -2.2f, Color.Hex("#F2705F"))];
        // Each bow is drawn as its right half with the knot at the origin, mirrored, and then
        // moved to the tail. If it were moved first, the mirror would put the other half across
        // the kite's middle, for the first bow at X -0.15 instead of beside the knot. The
        // positions follow the bends of the tail above and have to change with them.
        foreach (var (x, y, color) in bows)
            kite.Add(Extrude([new(0, 0), new(0.17f, 0.09f), new(0.17f, -0.09f)], 0.025f).BothSides().At(x, y, 0).Paint(color));

        return kite;
    }

    /// <summary>Stalks tied with a cord, with ears that spread out above it.</summary>
    private static Shape Sheaf(int seed) =>
    [
        // The stalks and the cord.
        Lathe(9, (0.36f, 0), (0.2f, 0.62f), (0.2f, 0.76f), (0.44f, 1.3f), (0.4f, 1.46f), (0, 1.5f)).Jitter(0.045f, seed)
            .Paint((point, _) => Color.Lerp(Color.Hex(IsDark(point) ? "#C98F34" : "#E2B04E"),
                Color.Hex(IsDark(point) ? "#F2C45E" : "#FFE79A"), point.Y / 1.4f)),
        Lathe(9, (0.215f, 0.63f), (0.25f, 0.69f), (0.215f, 0.75f)).Paint(Color.Hex("#A9552F")),
    ];

    /// <summary>Dark stripes from bottom to top, which look like stalks.</summary>
    private static bool IsDark(Vector3 point) => (int)MathF.Floor(MathF.Atan2(point.X, point.Z) * 9 / MathF.Tau + 9.5f) % 2 == 0;
}
