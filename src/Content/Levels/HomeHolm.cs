using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Landscapes;

namespace Content.Levels;

/// <summary>
/// The ground of the home base: the castle on its hill, a path around it with the yard, a second one with the fields,
/// and the harbour at the south shore.
/// </summary>
public static class HomeHolm
{
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~,,,,~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~,,,^^O,,~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~,,,^^^^^^,,~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~,,RRRRP,;R^,,,~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~,,,O,,,,,,,PPRR,,~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~,,,,,O;,,,,P;,,,RO,,~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~,,,,,,,,,,,,,P,,,,,OR,,,~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~,,,R,,,,,O,,=,P,,,,,,BRO,,,,,~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,,,,=,,,,=,,,=,,;,,,,;O,;,,~~~~~~~~
        ~~~~~~~~~~~~,,,,,,B,,==========,,,,,,,,OOOO,~~~~~~~~
        ~~~~~~~~~~~,,,,,=,,,===,,,,,,,===,,=,,,OOOO,~~~~~~~~
        ~~~~~~~~~~,,,O,,,=,==,,,,O,,,,,,===,,,R,;OO,~~~~~~~~
        ~~~~~~~~~,,O,OOO,,==R,,,,,R,,,,,,==,BBBOOOO,~~~~~~~~
        ~~~~~~~~,P,,,,,,,==,,B,,,,,,,,BB,,=,,,,,,;O,~~~~~~~~
        ~~~~~~~,POO,,,,,==,,,,,======,,,,,,=,,,,,PP,~~~~~~~~
        ~~~~~~,POO;,,,===,,,,,===,,===,,,,,===,,,P,O,~~~~~~~
        ~~~~~,,R;,;,,,,=,,,,===,PO,P,===,,,==,,,,,PP,~~~~~~~
        ~~~~~,OOPPPPP,,=,,,,,=,P,,,,P,=,,,,,=,PPPPP;,~~~~~~~
        ~~~~,POOPP,,,,==,,,,,=,,,,,,,,=,,;,,=,,,,,PP,~~~~~~~
        ~~~~,OOO;P,,,,=,,,,,=,,,,,,,,,,=,,,,=,,,,,,,,~~~~~~~
        ~~~,,OO,PP,,,===,,,==,,,,,,,,,,==,,,===,,,,P,,~~~~~~
        ~~~,OOORPP,,,,==,,,,,=,,,,,,,,=,,,,,=,,,,,,PP,~~~~~~
        ~~~,O;OOO;;,,,,=,,,,,=,,,,,,,,=,,,,,=,,,,,;PP,~~~~~~
        ~~~,;;OOROPP,;,=,,,,,==,====,==,O,,==,,;PPPPO,~~~~~~
        ~~~,P;B,OOO,,,,==,,,,==========,,B,==,,,,PPP,~~~~~~~
        ~~~~,P,,;OO,,,====,,,,,=====,,,,,,,===,,,OOO,~~~~~~~
        ~~~~~,,,;O;,,,,,,==,,,,=B,=,O,,,,,=,,,,,,OOO,~~~~~~~
        ~~~~~~~,BOO,,,,;,,==,,,=O,=,OO,,,==,;,,,,,;,~~~~~~~~
        ~~~~~~~,,,;OOOO,,,===,,,,,=,OP,,==,,,B;,OOO,~~~~~~~~
        ~~~~~~~~,OOO,O,,,=,,===,,,=,O,,==,=,,,BO,OO,~~~~~~~~
        ~~~~~~~~,OOO;O,,,,,,,==,O,=,,==,,,,,,,OOO;;,~~~~~~~~
        ~~~~~~~~,POPPP,,,,,,,=,,O,=,,,=,,,,,,,OOO;O,~~~~~~~~
        ~~~~~~~~~,PPPPP,,,O,,,,,P,=,P,,,,,,,,;OOPP,~~~~~~~~~
        ~~~~~~~~~,,PPPPPO;O,,,,RP,=,P,,,,;O,,,;PPP,~~~~~~~~~
        ~~~~~~~~~~,,PPPPP;O,,,,,,P=R,B,,,,,,=,PPP;,~~~~~~~~~
        ~~~~~~~~~~,,P;PP;RO,,================,,;P,,~~~~~~~~~
        ~~~~~~~~~~~,,PPPPO,,,=,,,,=,,,,=,,,,,,,PP,~~~~~~~~~~
        ~~~~~~~~~~~~,,,PR;,,,,,P,==,P,,,,,,,,,,P,,~~~~~~~~~~
        ~~~~~~~~~~~~~~,PO;,,,,,,,,=,,,,,,,O,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~~~~~~,,O,,,,,~,,=,~,,,,,OOOOO,~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,~~~~~~,,,,BBBO,,~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~,,,,,~~~~~~~~,,,,,,~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    public static Landscape Landscape => field ??= new Landscape(Plan, Scenery.Home(Free, [.. Plan.Places(MapLegend.Blossom)]),
        new Hill(0, 2, Top: 7.5f, Foot: 13.5f, Height: 0.8f),
        new Hill(-20, 22, Top: 1, Foot: 10, Height: 0.7f),
        new Hill(25, 3, Top: 3, Foot: 11, Height: 0.6f));

    private static TextMap Plan => field ??= TextMap.Parse(Map, MapLegend.Signs);

    /// <summary>Where buildings and zones come, and nothing may grow.</summary>
    private static IReadOnlyList<Vector3> Free =>
    [
        .. Plots.Values.SelectMany(static plot => (Vector3[])
            [new(plot.X, plot.Y, 2.6f), new(plot.X, plot.Y - 4.2f, 1.6f), new(plot.X + 2.7f, plot.Y - 4.2f, 1.6f), new(plot.X - 2.7f, plot.Y - 4.2f, 1.6f)]),
        .. new[] { Plots["BuildingStall1"], Plots["BuildingStall2"] }.SelectMany(static stall => (Vector3[])
            [new(stall.X - 3.6f, stall.Y - 3.2f, 1.6f), new(stall.X - 3.6f, stall.Y + 0.2f, 1.6f), new(stall.X + 3.6f, stall.Y - 3.2f, 1.6f)]),
        new(0, 2, 5), new(Journey.X, Journey.Y, 1.8f), new(Axe.X, Axe.Y, 0.8f),
    ];

    /// <summary>Before the castle's gate, with the first trees in sight.</summary>
    public static readonly Vector2 HeroStart = new(0.1f, -9.5f);

    /// <summary>In a stump beside the first trees.</summary>
    public static readonly Vector2 Axe = new(3.5f, -10);

    public static readonly Vector2 Pickaxe = new(8.5f, 13);

    /// <summary>Where the buildings stand (x, z).</summary>
    public static readonly IReadOnlyDictionary<string, Vector2> Plots = new Dictionary<string, Vector2>
    {
        ["Castle"] = new(0, 2),
        ["BuildingHouse1"] = new(-13, 10),
        ["BuildingStall1"] = new(-15, 0),
        ["BuildingLumberHut"] = new(-10, -9),
        ["BuildingBarracks1"] = new(10, -9),
        ["BuildingBlacksmithUnlock"] = new(19.4f, 3.4f),
        ["BuildingWeaponsmith"] = new(15, 0),
        ["BuildingOrchard1"] = new(13, 10),
        ["BuildingQuarryHut"] = new(5, 16),
        ["BuildingHouse2"] = new(-5, 16),
        ["BuildingScales"] = new(-6, -15),
        ["BuildingFisher"] = new(-10, -24),
        ["BuildingPorters"] = new(-19, -19),
        ["BuildingSawmill"] = new(-26, -10),
        ["BuildingHouse3"] = new(-28, 1),
        ["BuildingOrchard2"] = new(-26, 12),
        ["BuildingShepherd"] = new(-20, 22),
        ["BuildingWeaver"] = new(-11, 28),
        ["BuildingHouse4"] = new(0, 30),
        ["BuildingKiln"] = new(11, 28),
        ["BuildingOrchard3"] = new(20, 22),
        ["BuildingKitchen"] = new(26, 12),
        ["BuildingMarketHall"] = new(28, 1),
        ["BuildingCashier"] = new(26, -10),
        ["BuildingStall2"] = new(19, -19),
        ["BuildingBarracks2"] = new(10, -24),
        ["BuildingWarehouse"] = new(-11, -34),
        ["BuildingBallista"] = new(22, -32),
        ["BuildingBarracks3"] = new(11, -34),
    };

    /// <summary>What stands about on land: a model, its place and how far it is turned.</summary>
    public static IReadOnlyList<(Mesh Model, Vector2 Place, float Turn)> Furniture => field ??=
    [
        // The castle's garden on its terrace, and the place before its stairs.
        (Homestead.Standard, new(-5.9f, -4.4f), 180), (Homestead.Standard, new(5.9f, -4.4f), 180),
        (Garden.Topiary, new(-1.6f, -1.3f), 0), (Garden.Topiary, new(1.6f, -1.3f), 0),
        (Garden.RoundBed, new(-6.5f, -0.3f), 0), (Garden.RoundBed, new(6.5f, -0.3f), 40),
        (Props.Well, new(-7, 3.4f), 25), (Homestead.Bench, new(7, 2.6f), 250), (Garden.LongBed, new(0, 7.6f), 0),
        (Homestead.Lamp, new(-3, -4.5f), 0), (Homestead.Lamp, new(3, -4.5f), 0),

        // Round the yard.
        (Garden.KitchenGarden, new(-17.2f, 5.4f), 180), (Homestead.MarketGoods, new(-18.8f, 2.3f), 200),
        (Homestead.HayRick, new(-24.6f, -2.7f), 0), (Garden.LongBed, new(-16.8f, 9.2f), 90),
        (Homestead.ShortBunting, new(-10.8f, 1.6f), 0), (Homestead.Signpost, new(-11.4f, -1.2f), 180), (Homestead.Bench, new(11, 5), 290), (Props.Cart, new(11.4f, -3), 240),
        (Homestead.Beehives, new(15.1f, 13.4f), 190), (Homestead.Stack, new(16.8f, -6.4f), 160), (Homestead.WashingLine, new(-12, 14.6f), 12),
        (Garden.LongBed, new(-1.1f, 15.8f), 0), (Homestead.Lamp, new(12.4f, 3), 0),

        // The street to the harbour.
        (Garden.RoseHedge, new(-1.1f, -15.2f), 90), (Garden.Hedge, new(-1.1f, -17.3f), 90), (Garden.RoseHedge, new(-1.1f, -19.4f), 90), (Homestead.Lamp, new(-1.1f, -21.2f), 0),
        (Garden.Hedge, new(3.1f, -15.2f), 90), (Garden.RoseHedge, new(3.1f, -17.3f), 90),
        (Garden.Hedge, new(-13.4f, 7.4f), 0), (Garden.RoseHedge, new(-15.5f, 7.6f), 0), (Homestead.Lamp, new(2.9f, -22.4f), 0), (Garden.KitchenGarden, new(5.2f, -20), 180), (Homestead.HayRick, new(-14, -21), 0), (Garden.KitchenGarden, new(-19.4f, -14.2f), 180),

        // The fields.
        (Garden.Pond, new(-24, -5.6f), 70), (Garden.Pond, new(-5.6f, -22), 0),
        (Homestead.HayRick, new(-25.2f, 5.3f), 0), (Garden.KitchenGarden, new(24.2f, -5), 180), (Homestead.Beehives, new(-20.6f, 15), 200),
        (Homestead.HayRick, new(-15.8f, 25), 0), (Homestead.WashingLine, new(9.6f, 18.4f), 180), (Homestead.Stack, new(16, 25), 180),
        (Homestead.HayRick, new(23.3f, 8.2f), 0), (Homestead.WashingLine, new(21.6f, 14.2f), 170), (Garden.KitchenGarden, new(20, -14.6f), 180),
        (Garden.RoundBed, new(-21.5f, -11.6f), 0), (Garden.RoundBed, new(7, 20), 0),

        // The harbour.
        (Homestead.ShortBunting, new(1, -35.5f), 0), (Homestead.Lamp, new(-1.7f, -31.6f), 0), (Homestead.Lamp, new(3.8f, -31.6f), 0), (Homestead.HarbourCrane, new(5.5f, -35), 160),
        (Homestead.Stack, new(-3.4f, -34.8f), 180), (Homestead.NetRack, new(-7.2f, -35), 170), (Homestead.Signpost, new(3.6f, -30.6f), 180),
        (Garden.RoundBed, new(6.2f, -31.3f), 0), (Garden.RoundBed, new(-3, -31.3f), 0),
    ];

    /// <summary>Where the pier begins; the boat to the islands lies beside it.</summary>
    public static readonly Vector2 Pier = new(1, -35.5f);

    /// <summary>Here the player sets out for the islands.</summary>
    public static readonly Vector2 Journey = new(1, -33);

    /// <summary>What swims round the landing stage, or stands in the surf.</summary>
    public static IReadOnlyList<(Mesh Model, Vector2 Place, float Turn)> Afloat => field ??=
    [
        (Props.LandingStage, Pier, 180),
        (Models.Ships.Fleet.Longship, new(5.9f, -40), 6),
        (Models.Ships.Fleet.Rowboat(1), new(-3.4f, -40), 150),
        (Homestead.Lighthouse, new(11, -43), 180),
        (Homestead.Buoy, new(-3.4f, -44.6f), 0), (Homestead.Buoy, new(7.4f, -45.4f), 0),
        (Garden.SeaRocks(0), new(-10.2f, -42.6f), 20), (Garden.SeaRocks(1), new(-8.4f, -43.8f), 130), (Garden.SeaRocks(0), new(9.1f, -42.2f), 200), (Garden.SeaRocks(1), new(13.2f, -43.2f), 60),
        (Garden.SeaRocks(1), new(-6.2f, -38.4f), 10), (Garden.SeaRocks(0), new(17.5f, -43.4f), 90), (Garden.SeaRocks(0), new(-19, -43.6f), 40),
        (Garden.SeaRocks(0), new(-37, 25.5f), 0), (Garden.SeaRocks(1), new(-39, 23), 80), (Garden.SeaRocks(0), new(-24, 35.6f), 50), (Garden.SeaRocks(1), new(17.6f, 38.4f), 20),
        (Garden.SeaRocks(0), new(38, 27.6f), 140), (Garden.SeaRocks(1), new(-47.4f, -2), 30), (Garden.SeaRocks(0), new(40.4f, -8), 30)
    ];

    /// <summary>Beasts and fish that can be harvested.</summary>
    public static readonly IReadOnlyList<(string Name, Vector2 Place)> Animals =
    [
        ("Sheep", new(-23.5f, 19)), ("Sheep", new(-21, 17.5f)), ("Sheep", new(-25, 22)), ("Sheep", new(-16.4f, 20)),
        ("Shoal", new(-4.6f, -37.5f)), ("Shoal", new(5.6f, -38)), ("Shoal", new(-8, -37)),
    ];

    /// <summary>What lies around in the sea: a model, its place and how far it is turned.</summary>
    public static IReadOnlyList<(Mesh Model, Vector2 Place, float Turn)> Horizon => field ??=
    [
        (Islets.Keep, new Vector2(-52, 96), 160),
        (Islets.Pines, new Vector2(34, 92), 20),
        (Islets.Keep, new Vector2(98, 58), 215),
        (Islets.Rocks, new Vector2(64, 30), 40),
        (Islets.Pines, new Vector2(-96, 40), 110),
        (Islets.Rocks, new Vector2(-66, -28), 200),
        (Islets.Keep, new Vector2(-84, -62), 60),
        (Islets.Pines, new Vector2(74, -52), 300),
        (Islets.Rocks, new Vector2(22, -74), 10),
    ];
}
