/*
 * Holds the layout of the home holm as plain data: three lists of models, each with a place on the
 * ground plane and a turn. They differ in where their things belong: on land, in the water near
 * the shore, or far out at sea. Each list is built when it is first read and then kept, so later
 * readers get the same instance. An entry holds no height, because a place is only (x, z); whoever
 * sets the models up has to choose one, such as the ground below or the level of the sea.
 */
using System.Numerics;
using Content.Models;
using Content.Models.Ships;
using Engine.Drawing;

namespace Content.Levels;

/// <summary>A model that stands about.</summary>
/// <param name="Place">(x, z)</param>
/// <param name="Turn">Degrees about the vertical.</param>
public readonly record struct Furniture(Mesh Model, Vector2 Place, float Turn = 0);

/// <summary>What people have put onto the home holm, and what lies around it in the sea.</summary>
public static class HomeFurniture
{
    /// <summary>
    /// Kitchen gardens and ponds are taken from HomeHolm, which also keeps wild growth out of them,
    /// so they are moved there and not here. Other entries have no such effect: HomeHolm's KeptFree
    /// and Dug don't read this list. Much is laid out in pairs about an axis. Before the castle
    /// that is x = 0, with beds at -6.5 and 6.5; at the pier it is x = 1, with lamps at -1.2 and
    /// 3.2. The bench at (7, 2.6) has a sitter in HomeFolk, whose place and turn must follow it.
    /// </summary>
    public static IReadOnlyList<Furniture> OnLand => field ??=
    [
        // The castle's garden on its terrace, and the place before its stairs.
        new(CastleTerrace.Standard, new(-5.1f, -3.3f), 180),
        new(CastleTerrace.Standard, new(5.1f, -3.3f), 180),
        new(Garden.Topiary, new(-1.6f, -1.3f)),
        new(Garden.Topiary, new(1.6f, -1.3f)),
        new(Garden.RoundBed, new(-6.5f, -0.3f)),
        new(Garden.RoundBed, new(6.5f, -0.3f), 40),
        new(Props.Well, new(-7, 3.4f), 25),
        new(Homestead.Bench, new(7, 2.6f), 250),
        new(Garden.LongBed, new(0, 7.6f)),
        new(Homestead.Lamp, new(-3, -4.5f)),
        new(Homestead.Lamp, new(3, -4.5f)),

        // Round the yard.
        new(Homestead.MarketGoods, new(-18.8f, 2.9f), 200),
        new(Homestead.HayRick, new(-24.6f, -2.7f)),
        new(Garden.LongBed, new(-16.8f, 9.2f), 90),
        new(Homestead.Bunting, new(-10.6f, 1.3f), 320),
        new(Homestead.Signpost, new(-10.6f, -1.2f), 180),
        new(Homestead.Bench, new(17.8f, 8.6f), 60),
        new(Props.Cart, new(11.4f, -3), 60),
        new(Homestead.Beehives, new(15.1f, 13.4f), 190),
        new(Homestead.Stack, new(16.8f, -6.4f), 160),
        new(Homestead.WashingLine, new(-12, 14.6f), 12),
        new(Garden.LongBed, new(-1.1f, 15.8f)),
        new(Homestead.Lamp, new(10.3f, 8.4f)),

        // The street to the harbour.
        new(Garden.RoseHedge, new(-1.1f, -15.2f), 90),
        new(Garden.Hedge, new(-1.1f, -17.3f), 90),
        new(Garden.RoseHedge, new(-1.1f, -19.4f), 90),
        new(Homestead.Lamp, new(-1.1f, -21.2f)),
        new(Garden.Hedge, new(3.1f, -15.2f), 90),
        new(Garden.RoseHedge, new(3.1f, -17.3f), 90),
        new(Garden.Hedge, new(-13.4f, 7.8f)),
        new(Garden.RoseHedge, new(-15.5f, 7.8f)),
        new(Homestead.Lamp, new(2.9f, -22.4f)),
        new(Homestead.HayRick, new(-14, -21)),

        // The fields.
        new(Homestead.HayRick, new(-25.2f, 5.3f)),
        new(Homestead.Beehives, new(-20.6f, 15), 200),
        new(Homestead.HayRick, new(-16.6f, 25.8f)),
        new(Homestead.WashingLine, new(9.6f, 18.4f), 180),
        new(Homestead.Stack, new(16, 25), 180),
        new(Homestead.HayRick, new(23.3f, 8.2f)),
        new(Homestead.WashingLine, new(21.6f, 14.2f), 170),
        new(Garden.RoundBed, new(-21.5f, -11.6f)),
        new(Garden.RoundBed, new(7, 20)),
        new(Homestead.Beehives, new(30, 8), 190),
        new(Garden.LongBed, new(31.5f, -2), 90),
        new(Homestead.HayRick, new(24.5f, 22.5f)),
        new(Homestead.Beehives, new(-30.5f, 10), 160),

        // The lawns behind the harbour.
        new(Garden.RoundBed, new(12.5f, -20.5f)),
        new(Garden.LongBed, new(-22, -22)),
        new(Garden.RoundBed, new(-13.2f, -30)),

        .. HomeHolm.KitchenGardens.Select(static place => new Furniture(Garden.KitchenGarden, place, 180)),
        .. HomeHolm.Ponds.Select(static pond => new Furniture(Pond.Water, pond.Place, pond.Turn)),

        // The harbour.
        new(Homestead.Bunting, new(1, -31.6f)),
        new(Homestead.Lamp, new(-1.2f, -35.3f)),
        new(Homestead.Lamp, new(3.2f, -35.3f)),
        new(Harbour.Crane, new(5.5f, -35), 160),
        new(Homestead.Stack, new(-3.4f, -34.8f), 180),
        new(Harbour.NetRack, new(-7.2f, -35), 170),
        new(Homestead.Signpost, new(3.6f, -30.6f), 180),
        new(Garden.RoundBed, new(6.2f, -31.3f)),
        new(Garden.RoundBed, new(-3, -31.3f)),
        new(Homestead.Stack, new(-16, -33.5f), 150),
        new(Garden.RoundBed, new(15.5f, -32.5f)),
    ];

    /// <summary>What swims round the pier, or stands in the surf.</summary>
    public static IReadOnlyList<Furniture> Afloat => field ??=
    [
        new(Fleet.Rowboat(1), new(-2.2f, -43.4f), 165),
        new(Harbour.Lighthouse, new(11, -43), 180),
        new(Harbour.Buoy, new(-6.4f, -45)),
        new(Harbour.Buoy, new(7.4f, -45.4f)),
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
    ];

    /// <summary>
    /// Islets all round the holm, far beyond anything in the other two lists: the nearest, at (64,
    /// 30), is about 71 units from the origin and the farthest, at (98, 58), about 114, while the
    /// things afloat stay within 48. Three models are used three times each, and no two entries
    /// share a turn, so that the repeats show different sides. A new islet should keep to that
    /// range, since a much smaller distance would bring it among the rocks near the shore.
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
}
