using System.Numerics;
using Content.Models;
using Engine.Landscapes;

namespace Content.Levels;

/// <summary>
/// The ground of the home base: the castle on its terrace, a path around it with the yard, a second one with the fields,
/// and the harbour at the south shore. Places are (x, z), north is +z.
/// </summary>
public static class HomeHolm
{
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~,,,,~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~,,,;;O,,~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~,,,;,,,,;,,~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~,,RRRRP,;R,,,,~~~~~~~~~~~~~~~~~~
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
        ~~~~~~~,BOO,,,,;,,==;;;=O,=,OO,,,==,;,,,,,;,~~~~~~~~
        ~~~~~~~,,,;OOOO,,,===;;;,,=,OP,,==,,,B;,OOO,~~~~~~~~
        ~~~~~~~~,OOO,O,,,=,,===,,,=,O,,==,=,,,BO,OO,~~~~~~~~
        ~~~~~~~~,OOO;O,,,,,,,==,O,=,,==,,,,,,,OOO;;,~~~~~~~~
        ~~~~~~~~,POPPP,,,,,,,=,,O,=,,,=,,,,,,,OOO;O,~~~~~~~~
        ~~~~~~~~~,PPPPP,,,O,,,,,P,=,P,,,,,,,,;OOPP,~~~~~~~~~
        ~~~~~~~~~,,PPPPPO;O,,,,RP,=,P,,,,;O,,,;PPP,~~~~~~~~~
        ~~~~~~~~~~,,PPPPP;O,,,,,,P=R,B,,,,,,=,PPP;,~~~~~~~~~
        ~~~~~~~~~~,,P;PP;RO,,================,,;P,,~~~~~~~~~
        ~~~~~~~~~~~,,PPPPO,,,=,,,,=,,,,=,,,,,,,PP,~~~~~~~~~~
        ~~~~~~~~~~~~,,,PR;,,,,,P,==,P,,,,,,,,,,P,,~~~~~~~~~~
        ~~~~~~~~~~~~~~,PO;P,,,,,,,=,,,,,,BO,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~~~~~~,,O,,,,,~,,=,~,,,,,OOOOO,~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,~~~~~~,,,,BBBO,,~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~,,,,,~~~~~~~~,,,,,,~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    public static Landscape Landscape => field ??= new Landscape(Plan,
        Scenery.Home(Castle, [.. KeptFree, .. Dug], [.. Plan.Places(MapLegend.Blossom)]) with
        {
            Decks = Piers.Decks(Pier.X, Pier.Y),
        },
        new Hill(0, 2, Top: 7.5f, Foot: 13.5f, Height: 0.8f),
        new Hill(-20, 22, Top: 1, Foot: 10, Height: 0.7f),
        new Hill(25, 3, Top: 3, Foot: 11, Height: 0.6f));

    private static TextMap Plan => field ??= TextMap.Parse(Map, MapLegend.Signs);

    public static readonly Vector2 Castle = new(0, 2);

    /// <summary>Before the castle's gate, with the first trees in sight.</summary>
    public static readonly Vector2 HeroStart = new(0.1f, -9.5f);

    /// <summary>In a stump beside the first trees.</summary>
    public static readonly Vector2 Axe = new(3.5f, -10);

    public static readonly Vector2 Pickaxe = new(8.5f, 13);

    /// <summary>Beside the sheep.</summary>
    public static readonly Vector2 Scissors = new(-20.6f, 15.4f);

    /// <summary>Near the beach.</summary>
    public static readonly Vector2 FishingRod = new(-4.6f, -33.4f);

    /// <summary>Where the pier begins; the boat to the islands lies beside it.</summary>
    public static readonly Vector2 Pier = new(1, -35.5f);

    /// <summary>Here the player sets out for the islands.</summary>
    public static readonly Vector2 Journey = new(1, -33);

    /// <summary>Where the buildings stand (x, z).</summary>
    public static readonly IReadOnlyDictionary<string, Vector2> Plots = new Dictionary<string, Vector2>
    {
        ["Castle"] = Castle,
        ["BuildingHouse1"] = new(-13, 10),
        ["BuildingStall1"] = new(-15, -0.9f),
        ["BuildingLumberHut"] = new(-10, -9),
        ["BuildingBarracks1"] = new(10, -9),
        ["BuildingBlacksmithUnlock"] = new(19.4f, 3.4f),
        ["BuildingWeaponsmith"] = new(15, 0),
        ["BuildingOrchard1"] = new(13, 10),
        ["BuildingQuarryHut"] = new(5, 16),
        ["BuildingHouse2"] = new(-5, 16),
        ["BuildingScales"] = new(-3.8f, -15),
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
        ["BuildingBarracks2"] = new(10, -25.8f),
        ["BuildingWarehouse"] = new(-11, -34),
        ["BuildingBallista"] = new(22, -32),
        ["BuildingBarracks3"] = new(11, -34),
    };

    /// <summary>Beasts and fish that can be harvested, and a tree that is too hard for the first axe.</summary>
    public static readonly IReadOnlyList<(string Name, Vector2 Place)> Animals =
    [
        ("OldOak", new(-13.2f, -18.8f)), ("Sheep", new(-23.5f, 19)), ("Sheep", new(-22.8f, 17.2f)),
        ("Sheep", new(-25, 22)), ("Sheep", new(-15.4f, 21.6f)),
        ("Shoal", new(-2.4f, -38.6f)), ("Shoal", new(-3, -40.4f)), ("Shoal", new(-16.2f, -41.8f)),
    ];

    public static readonly Vector2 Cart = new(-3.5f, -25.6f);

    /// <summary>Four units wide and three deep.</summary>
    public static readonly IReadOnlyList<Vector2> KitchenGardens =
    [
        new(-17.2f, 5.4f), new(5.2f, -20), new(-19.4f, -14.2f), new(24.2f, -5), new(17.6f, -13.4f), new(-15, -24.6f),
    ];

    public static readonly IReadOnlyList<(Vector2 Place, float Turn)> Ponds =
        [(new(-24, -5.6f), 70), (new(-5.6f, -22), 0), (new(31.3f, -19.3f), 40)];

    /// <summary>On the way to the first orchard.</summary>
    public static readonly Vector2 PorterPost = new(9.3f, 7.2f);

    /// <summary>Where chests turn up: beside the ways that the hero takes.</summary>
    public static readonly IReadOnlyList<Vector2> Chests =
    [
        new(6.5f, -16), new(0.5f, -24), new(-20.4f, -7.4f), new(20, -5.5f), new(-20, 7), new(20, 9), new(5, -28), new(-16, -28), new(15, 16.5f),
        new(-13, 20),
    ];

    /// <summary>Where buildings and zones come: places with a radius in which nothing grows.</summary>
    private static IReadOnlyList<Vector3> KeptFree => field ??=
    [
        .. Plots.Values.Skip(1).SelectMany(static plot =>
            Around(plot, (0, 0, 2.6f), (0, -4.2f, 1.6f), (2.7f, -4.2f, 1.6f), (-2.7f, -4.2f, 1.6f))),
        .. Plots.Where(static plot => plot.Key is "BuildingStall1" or "BuildingStall2" or "BuildingCashier")
            .SelectMany(static stall => Around(stall.Value, (-3.6f, -3.2f, 1.6f), (-3.6f, 0.7f, 1.6f),
                (3.6f, -3.2f, 1.6f))),
        .. Around(Plots["BuildingMarketHall"], (-4.8f, -1.4f, 1.6f), (0, 5.5f, 3.4f)),
        .. Around(Castle, (0, 0, 5)), .. Around(Journey, (0, 0, 1.8f)), .. Around(Axe, (0, 0, 0.8f)),
        .. Around(Scissors, (0, 0, 0.8f)), .. Around(FishingRod, (0, 0, 0.8f)),
        .. Around(Cart, (0, 0, 1.6f), (0, -2.4f, 1.6f)), .. Around(PorterPost, (0, 0, 1.8f), (0, -2.4f, 1.6f)),
        .. Chests.SelectMany(static chest => Around(chest, (0, 0, 1.6f), (0, 1.6f, 1))),
    ];

    /// <summary>Trees may stand close by, but nothing grows wild in there.</summary>
    private static IEnumerable<Vector3> Dug =>
    [
        .. KitchenGardens.SelectMany(static garden => Around(garden, (-1.05f, 0, 1.95f), (1.05f, 0, 1.95f))),
        .. Ponds.SelectMany(static pond => Around(pond.Place, (0, 0, 1.9f))),
    ];

    /// <summary>
    /// Whether a tree may stand here: neither on a sign nor between it and the player, who looks from the south.
    /// </summary>
    public static bool HasRoomForTree(Vector2 place)
    {
        const float hides = 3.2f;
        foreach (var free in KeptFree)
        {
            var away = place - new Vector2(free.X, free.Y);
            if (MathF.Abs(away.X) < free.Z + 0.1f && away.Y < free.Z && away.Y > -free.Z - hides)
                return false;
        }

        return true;
    }

    private static IEnumerable<Vector3> Around(Vector2 place, params (float X, float Z, float Radius)[] circles) =>
        circles.Select(circle => new Vector3(place.X + circle.X, place.Y + circle.Z, circle.Radius));
}
