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
        ~~~,OOORPP,,,,==,,,,,=,,,,=,,,=,,,,,=,,,,,,PP,~~~~~~
        ~~~,O;OOO;;,,,,=,,,,,=,,,,=,,,=,,,,,=,,,,,;PP,~~~~~~
        ~~~,;;OOROPP,;,=,,,,,==,,,=,,==,O,,==,,;PPPPO,~~~~~~
        ~~~,P;B,OOO,,,,==,,,,====,=====,,B,==,,,,PPP,~~~~~~~
        ~~~~,P,,;OO,,,====,,,,,====,,,,,,,,===,,,OOO,~~~~~~~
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

    public static Landscape Landscape => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), Scenery.Green,
        new Hill(0, 2, Top: 7.5f, Foot: 13.5f, Height: 1.5f),
        new Hill(-20, 22, Top: 1, Foot: 10, Height: 0.7f),
        new Hill(25, 3, Top: 3, Foot: 11, Height: 0.6f));

    /// <summary>Before the castle's gate, with the first trees in sight.</summary>
    public static readonly Vector2 HeroStart = new(1, -12);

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
        (Props.Well, new(-8.5f, 3), 25),
        (Props.Lamp, new(-2.2f, -6.5f), 180),
        (Props.Lamp, new(2.2f, -6.5f), 0),
        (Props.Lamp, new(-2.4f, -19), 180),
        (Props.Lamp, new(2.4f, -27), 0),
        (Props.Lamp, new(-9.5f, -4.5f), 90),
        (Props.Lamp, new(12, 5.8f), 270),
        (Props.Cart, new(8.2f, -1), 240),
        (Nature.Bush, new(-5.6f, -4), 30),
        (Nature.Bush, new(5.8f, -4.2f), 110),
        (Nature.Bush, new(-9.6f, 8), 200),
        (Nature.Bush, new(9.4f, 9), 70),
        (Nature.Bush, new(6.6f, -18), 320),
        (Nature.Bush, new(-3.4f, -17.5f), 140),
    ];

    /// <summary>Where the pier begins; the boat to the islands lies beside it.</summary>
    public static readonly Vector2 Pier = new(1, -35.5f);

    /// <summary>Here the player sets out for the islands.</summary>
    public static readonly Vector2 Journey = new(1, -33);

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
