/*
 * Places the static decorations of the home island, the objects in the water around it and the
 * distant islets. Land objects go through two small records: a Kind holds a model with the size of
 * its ground, and its At method turns it into a Spot with a position and rotation. The private
 * list of spots is the one source for three views: furniture with models, ground areas, and lamp
 * positions. Only the furniture view calls the model functions, so the ground can be laid out
 * before a mesh is requested. Objects at sea and on the horizon skip these records and reserve no
 * ground.
 */
using Content.Models;
using Content.Models.Ships;

namespace Content.Levels;

/// <summary>A static model and its position.</summary>
/// <param name="Position">(x, z)</param>
/// <param name="Turn">Rotation around the vertical axis in degrees.</param>
public readonly record struct Furniture(Mesh Model, Vector2 Position, float Turn = 0);

/// <summary>The decorations of the home island and of the sea around it.</summary>
public static class HomeFurniture
{
    /// <summary>
    /// The model is wrapped in a function so that creating a Kind doesn't fetch the mesh. The two
    /// sizes are therefore typed in, in world units along x and z before rotation. Nothing derives
    /// them from the mesh, so they have to be adjusted when a model's footprint changes.
    /// </summary>
    private static readonly Kind Standard = new(static () => CastleTerrace.Standard, 1.2f, 0.8f);
    private static readonly Kind Topiary = new(static () => Garden.Topiary, 1.2f, 1.1f);
    private static readonly Kind RoundBed = new(static () => Garden.RoundBed, 2.2f, 2.2f);
    private static readonly Kind LongBed = new(static () => Garden.LongBed, 2.5f, 1);
    private static readonly Kind Hedge = new(static () => Garden.Hedge, 2.1f, 1);
    private static readonly Kind RoseHedge = new(static () => Garden.RoseHedge, 2.1f, 1);
    private static readonly Kind KitchenGarden = new(static () => Garden.KitchenGarden, 4.5f, 3.4f);
    /// <summary>
    /// Qualified with Models because the plain name Pond means this field inside the class.
    /// </summary>
    private static readonly Kind Pond = new(static () => Models.Pond.Water, 4.2f, 3.4f);
    private static readonly Kind Well = new(static () => Props.Well, 2, 1.6f);
    private static readonly Kind Cart = new(static () => Props.Cart, 1.8f, 2.4f);
    /// <summary>
    /// Lamps finds its spots by comparing with this Kind. Records compare by value, including the
    /// model function, so another Kind of the same size but with a different model is not mistaken
    /// for a lamp.
    /// </summary>
    private static readonly Kind Lamp = new(static () => Homestead.Lamp, 0.5f, 0.5f);
    private static readonly Kind MarketGoods = new(static () => Homestead.MarketGoods, 3.2f, 2.2f);
    private static readonly Kind Sheaves = new(static () => Homestead.Sheaves, 3, 2.3f);
    private static readonly Kind Bunting = new(static () => Homestead.Bunting, 4.5f, 0.2f);
    private static readonly Kind Signpost = new(static () => Homestead.Signpost, 0.4f, 0.4f);
    private static readonly Kind HarbourSign = new(static () => Homestead.HarbourSign, 0.9f, 0.4f);
    private static readonly Kind Beehives = new(static () => Homestead.Beehives, 2.5f, 0.8f);
    private static readonly Kind Stack = new(static () => Homestead.Stack, 2.5f, 2.3f);
    private static readonly Kind Cow = new(static () => Meadow.Cow, 1.6f, 2.4f);
    private static readonly Kind CowWithCalf = new(static () => Meadow.CowWithCalf, 2.8f, 2.4f);
    private static readonly Kind HayBales = new(static () => Meadow.Hay, 2.9f, 2.6f);
    /// <summary>
    /// HomeIslanders repeats positions that depend on this object: for the lines at (-12, 14.6) and
    /// (-12.5, 33), a person with the HangUp clip stands exactly (1.1, -1) away. Move both
    /// together.
    /// </summary>
    private static readonly Kind WashingLine = new(static () => Homestead.WashingLine, 4, 2.1f);
    /// <summary>
    /// IsLevel is true unless it is set here, so a new small object that should follow the slope
    /// has to switch it off explicitly. Ground hands the value on to the Yard.
    /// </summary>
    private static readonly Kind Picnic = new(static () => Homestead.Picnic, 2, 2) { IsLevel = false };
    private static readonly Kind Barrow = new(static () => Homestead.Barrow, 0.9f, 2.1f) { IsLevel = false };
    private static readonly Kind Dog = new(static () => Homestead.Dog, 1.5f, 1.3f) { IsLevel = false };
    private static readonly Kind Cat = new(static () => Homestead.Cat, 0.6f, 0.6f) { IsLevel = false };
    private static readonly Kind GreyCat = new(static () => Homestead.GreyCat, 0.6f, 0.6f) { IsLevel = false };
    private static readonly Kind BoatInTar = new(static () => Shoreside.BoatInTar, 3.4f, 4) { IsLevel = false };
    private static readonly Kind WhaleBones = new(static () => Shoreside.WhaleBones, 3.9f, 0.8f) { IsLevel = false };
    private static readonly Kind TidePool = new(static () => Shoreside.TidePool, 3.6f, 2.9f) { IsLevel = false };
    private static readonly Kind Sandcastle = new(static () => Shoreside.Sandcastle, 3.2f, 2.3f) { IsLevel = false };
    /// <summary>
    /// The islander with the brush in HomeIslanders stands at (19.8, -28.3) and is turned by 35
    /// degrees, which points him at the easel's spot (20.6, -27.2). If one moves, the other has to
    /// follow.
    /// </summary>
    private static readonly Kind Easel = new(static () => Shoreside.Easel, 1.9f, 1.2f) { IsLevel = false };
    /// <summary>
    /// Rowboat is a method with an argument, and the function delays that call until OnLand is
    /// built. The rowboats in Afloat call it separately and reserve no ground.
    /// </summary>
    private static readonly Kind Rowboat = new(static () => Fleet.Rowboat(1), 2, 3.8f) { IsLevel = false };
    private static readonly Kind Crane = new(static () => Harbour.Crane, 1.5f, 2.5f);

    /// <summary>
    /// The first access calls the model function once per spot, and the finished list is kept for
    /// later accesses. It has the order of Layout. Reading it while the ground is being created
    /// would request the meshes too early; Grounds and Lamps avoid that.
    /// </summary>
    public static IReadOnlyList<Furniture> OnLand => field ??=
        [.. Layout.Select(static spot => new Furniture(spot.Kind.Model(), spot.Position, spot.Turn))];

    /// <summary>The areas that they cover. Known without the models, since the ground is created first.</summary>
    internal static IEnumerable<Yard> Grounds => Layout.Select(static spot => spot.Ground);

    /// <summary>
    /// HomeIsland.Landscape passes these to Scenery.Home while it creates the ground, so they come
    /// from Layout and not from OnLand. The query runs again on each enumeration, but over the
    /// stored list.
    /// </summary>
    internal static IEnumerable<Vector2> Lamps =>
        Layout.Where(static spot => spot.Kind == Lamp).Select(static spot => spot.Position);

    /// <summary>
    /// Built on first use rather than in a static initializer, because it reads KitchenGardens and
    /// Ponds from HomeIsland, whose Landscape in turn reads Lamps and so this list. That works
    /// since Landscape is lazy as well: the static fields of HomeIsland are already set when it
    /// runs. Kitchen gardens and ponds take their positions from there, so they are moved in
    /// HomeIsland and not here.
    /// </summary>
    private static IReadOnlyList<Spot> Layout => field ??=
    [
        // The castle's garden on its terrace, and the square in front of the stairs.
        Standard.At(-4.9f, -3, 180),
        Standard.At(4.9f, -3, 180),
        Topiary.At(-2.8f, -2.6f),
        Topiary.At(2.8f, -2.6f),
        LongBed.At(-6.5f, 0.3f, 90),
        LongBed.At(6.4f, 0.3f, 90),
        LongBed.At(0, 7.6f),
        Lamp.At(-3, -4.5f),
        Lamp.At(3, -4.5f),

        // Around the yard.
        MarketGoods.At(-16.4f, 3.2f, 180),
        LongBed.At(-18.3f, 9.9f, 90),
        Cart.At(10.8f, -3.8f, 60),
        Beehives.At(15.3f, 14.1f, 190),
        WashingLine.At(-12, 14.6f, 12),

        // The street to the harbour.
        HarbourSign.At(4.6f, -8.6f, 180),
        RoseHedge.At(-0.6f, -15.2f, 90),
        Hedge.At(-0.6f, -17.3f, 90),
        RoseHedge.At(-0.6f, -19.4f, 90),
        Lamp.At(-1.1f, -21.2f),
        RoseHedge.At(3.1f, -15.2f, 90),
        RoseHedge.At(-17.1f, 10.8f, 90),
        Lamp.At(-0.9f, -26.4f),

        // The fields.
        Beehives.At(-22, 13.4f, 200),
        Sheaves.At(-17.2f, 27.6f),
        Stack.At(16.2f, 25, 180),
        Sheaves.At(23.4f, 8.4f),
        LongBed.At(21, 13.6f),
        Beehives.At(30.4f, 8.9f, 190),
        LongBed.At(33.2f, -0.2f, 90),
        Sheaves.At(24.5f, 22.5f),
        Beehives.At(-30.5f, 10, 160),

        // The lawns behind the harbour.
        RoundBed.At(10.8f, -17.8f),
        RoundBed.At(19.4f, -14.8f),
        RoundBed.At(-13.2f, -30),
        RoundBed.At(12, 15),

        .. HomeIsland.KitchenGardens.Select(static position => KitchenGarden.At(position.X, position.Y, 180)),
        .. HomeIsland.Ponds.Select(static pond => Pond.At(pond.Position.X, pond.Position.Y, pond.Turn)),

        // Lawns that are never built on: one large object on each.
        Well.At(-8, 13.4f, 15),
        Well.At(11.5f, -6.5f, 200),
        CowWithCalf.At(25, -18, 200),
        Cow.At(24.5f, -28.2f, 150),
        Cow.At(-21, 28, 215),
        CowWithCalf.At(-28.5f, 20.4f, 160),
        WashingLine.At(-12.5f, 33, 10),
        HayBales.At(32.5f, 26.3f, 170),
        HayBales.At(26, -37, 190),

        // Objects that people have just put down, and animals.
        Picnic.At(15.5f, 4.2f, 20),
        Picnic.At(-20, -26.6f, 50),
        Picnic.At(25.5f, 17.4f, 35),
        Barrow.At(-28.6f, 5.8f, 205),
        Barrow.At(-5, 26, 200),
        Dog.At(5.5f, 31, 220),
        Cat.At(-2.4f, -12.3f, 150),
        Cat.At(-1.9f, -33.6f, 150),
        Cat.At(8.3f, -16.4f, 200),
        GreyCat.At(3.9f, -13.5f, 215),
        GreyCat.At(-9, 4.1f, 200),
        Dog.At(29.7f, -7, 150),
        CowWithCalf.At(-26, -18, 165),
        HayBales.At(-31.5f, -4.2f, 150),
        Picnic.At(-5, 31.9f, 25),
        Picnic.At(29, -22.5f, 40),
        Barrow.At(-9.5f, 16.6f, 160),
        Barrow.At(24, 5, 215),
        Barrow.At(17.3f, 27.5f, 200),
        Barrow.At(-26.4f, -20.4f, 150),
        Dog.At(-30.5f, -18, 160),
        GreyCat.At(9, 37.3f, 60),

        // For places with nothing but lawn, sand and sea.
        BoatInTar.At(-31.3f, 17.7f, 32),
        BoatInTar.At(32.4f, -23.2f, 172),
        WhaleBones.At(0.4f, 38.4f),
        TidePool.At(27.2f, 28, 20),
        TidePool.At(-17, -39.8f),
        TidePool.At(35.7f, 16.9f, 70),
        Sandcastle.At(17.6f, -40.5f, 15),
        Sandcastle.At(-25.8f, -33.4f, 30),
        Easel.At(20.6f, -27.2f),

        // The harbour.
        Bunting.At(1, -31.6f),
        Lamp.At(-1.2f, -35.3f),
        Lamp.At(3.2f, -35.3f),
        Crane.At(5.5f, -35, 160),
        Stack.At(-3.4f, -34.8f, 180),
        Rowboat.At(-7.4f, -38.8f, 50),
        Signpost.At(-1.6f, -28.9f, 180),
        RoundBed.At(7.5f, -31.3f),
        RoundBed.At(-3, -31.3f),
        Stack.At(-16, -33.5f, 150),
        RoundBed.At(16.6f, -36.8f),
    ];

    /// <summary>Objects around the pier and in the surf.</summary>
    public static IReadOnlyList<Furniture> Afloat => field ??=
    [
        new(Harbour.Lighthouse, new(11, -43), 180),
        new(Harbour.Buoy, new(9, -46.2f)),
        new(Harbour.SeaRocks[0], new(-10.2f, -42.6f), 20),
        new(Harbour.SeaRocks[1], new(-8.4f, -43.8f), 130),
        new(Harbour.SeaRocks[0], new(9.1f, -42.2f), 200),
        new(Harbour.SeaRocks[1], new(13.2f, -43.2f), 60),
        new(Harbour.SeaRocks[1], new(-14.6f, -43.6f), 10),
        new(Harbour.SeaRocks[0], new(17.5f, -43.4f), 90),
        new(Harbour.SeaRocks[0], new(-19, -43.6f), 40),
        new(Harbour.SeaRocks[0], new(-37, 25.5f)),
        new(Harbour.SeaRocks[1], new(-39, 23), 80),
        new(Harbour.SeaRocks[0], new(-24, 35.6f), 50),
        new(Harbour.SeaRocks[1], new(17.6f, 38.4f), 20),
        new(Harbour.SeaRocks[0], new(38, 27.6f), 140),
        new(Harbour.SeaRocks[1], new(-47.4f, -2), 30),
        new(Harbour.SeaRocks[0], new(40.4f, -8), 30),

        // Along the coasts where no ships land.
        new(Islets.Hamlet, new(0, 64), 180),
        new(Fleet.Rowboat(1), new(5, 53.6f), 230),
        new(Harbour.Sandbank, new(45, 3.4f), 20),
        new(Harbour.Weir, new(41.2f, 17.6f), 240),
        new(Harbour.SeaRocks[1], new(44.4f, 11), 70),
        new(Harbour.SeaRocks[0], new(41.6f, -19), 110),
        new(Harbour.Buoy, new(44.6f, -13.4f)),
        new(Harbour.SeaRocks[1], new(37.6f, -31), 200),
        new(Harbour.Sandbank, new(27.5f, 35.4f), 130),
        new(Harbour.SeaRocks[1], new(5.4f, 46.4f), 50),
        new(Harbour.SeaRocks[0], new(7.6f, 47.6f), 160),
        new(Harbour.Weir, new(-8.6f, 44.6f), 10),
        new(Harbour.Sandbank, new(-33.4f, 33.4f), 250),
        new(Fleet.Rowboat(1), new(-45.4f, 13.4f), 200),
        new(Harbour.Buoy, new(-47.8f, 9)),
        new(Harbour.Sandbank, new(-46.6f, -15.6f), 80),
        new(Harbour.Weir, new(-40.6f, -20.6f), 120),
        new(Harbour.SeaRocks[1], new(-36.6f, -31.4f), 20),
    ];

    /// <summary>
    /// These lie about 70 to 114 units from the origin, farther out than anything in Afloat, whose
    /// most distant entry is the hamlet at 64. The models are fetched directly when the list is
    /// first read.
    /// </summary>
    public static IReadOnlyList<Furniture> Horizon => field ??=
    [
        new(Islets.Keep, new(-52, 96), 160),
        new(Islets.Pines, new(34, 92), 20),
        new(Islets.Keep, new(98, 58), 215),
        new(Islets.Rocks, new(64, 30), 40),
        new(Islets.Pines, new(-96, 40), 110),
        new(Islets.Rocks, new(-66, -28), 200),
        new(Islets.Keep, new(-84, -62), 60),
        new(Islets.Pines, new(74, -52), 300),
        new(Islets.Rocks, new(22, -74), 10),
    ];

    /// <param name="Width">Width of the ground that it covers, without rotation.</param>
    private sealed record Kind(Func<Mesh> Model, float Width, float Depth)
    {
        /// <summary>
        /// Whether the ground is levelled for it. Small objects follow the slope instead, since levelling would also raise
        /// the signs beside them.
        /// </summary>
        public bool IsLevel { get; init; } = true;

        /// <summary>
        /// Many spots can share one Kind, since position and rotation are stored only in the Spot.
        /// The z coordinate becomes Y of the vector, as in the other (x, z) positions.
        /// </summary>
        public Spot At(float x, float z, float turn = 0) => new(this, new Vector2(x, z), turn);
    }

    /// <summary>
    /// One placed object. It keeps the Kind instead of a mesh, so that its ground can be calculated
    /// without loading anything.
    /// </summary>
    private sealed record Spot(Kind Kind, Vector2 Position, float Turn)
    {
        /// <summary>
        /// The smallest box parallel to the axes that contains the rotated rectangle of the Kind.
        /// For slanted objects it is larger than the object: a picnic of 2 by 2, turned by 20
        /// degrees, takes about 2.56 by 2.56.
        /// </summary>
        public Yard Ground
        {
            get
            {
                // Turn is in degrees, while SinCos expects radians.
                var (sin, cos) = MathF.SinCos(Turn * MathF.PI / 180);
                // How far one unit of width reaches along x and z. Without the absolute values, a
                // rotation such as 180 degrees, with a cosine of -1, would give a negative size.
                var along = Vector2.Abs(new(cos, sin));
                // The same for one unit of depth, whose axis is perpendicular to the width. One
                // component would have the opposite sign, but that is lost in the absolute value
                // anyway.
                var across = Vector2.Abs(new(sin, cos));
                // Adds the reach of both sides per axis and halves it, as the area is given by its
                // centre and half its size. A long bed of 2.5 by 1, turned by 90 degrees, gets
                // (0.5, 1.25): its width now lies along z.
                return new Yard(Position, new Area(Position, (along * Kind.Width + across * Kind.Depth) / 2))
                { IsLevel = Kind.IsLevel };
            }
        }
    }
}
