using System.Numerics;
using Content.Models;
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
        ~~~~~~~~~~~~~~~~~~~~~,,P^^^^^^,,~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~,PRRRPPR;P^,,,~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~,,,RO,,,,,;PRPR,,~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~,,,,,O;,,,,PP,,,OO,,~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~,,,,,,,,;,,,,,,,,,,ORO,,~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~,,;O,,,,,;,,=,;,,,,,B,BO,,,,,~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,;,,=,,,,=,,B=,,B,,,,O,OOO,~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,==========,,B,,,,,OOOO,~~~~~~~~
        ~~~~~~~~~~~,,O,,=,,,===,BB,,,,===B,=,,B,;OO,~~~~~~~~
        ~~~~~~~~~~,PO,,,,=,==,,,,;O,,,,,===,,,B,OOO,~~~~~~~~
        ~~~~~~~~~,,OOOO;,,==,,,,,,,,,,,,,==,;;BOOOO,~~~~~~~~
        ~~~~~~~~,PO,,,,,,==,,,,,,,,,,,,;,,=,,,,,,OO,~~~~~~~~
        ~~~~~~~,,OO,,,,,==,,,B,======,,,,,,=,,,,,;P,~~~~~~~~
        ~~~~~~,,OR;,,,===,,,,,===,,===,,,,,===,,,PP,,~~~~~~~
        ~~~~~,,O,PP,,,,=,B,,===,,,,,,===,,B==,,,,PPP,~~~~~~~
        ~~~~~,,OPP,P;,,=,;,,,=,,,,,,,,=,,,,,=,PPP,PP,~~~~~~~
        ~~~~,,OOP,;,,,==,OO,,=,,,,,,,,=,,OO,=,,,,PPP,~~~~~~~
        ~~~~,,O,PP,,,,=,,,,,=,,,,,,,,,,=,,,,=,,,,,PP,~~~~~~~
        ~~~,,OO;,P,,,===B,,==,,,,,,,,,,==,,,===,,,,,,,~~~~~~
        ~~~,OOOOPP,,,,==,,,,,=,,,,,,,,=B,,,B=,,,,,PPP,~~~~~~
        ~~~,OO;O,PP,,,,=,,,,,=,,,,,,,,=,,,,,=,,,,PPPP,~~~~~~
        ~~~,;B;OOOPPPP,=,,;B,==,,,,,,==B;O,==,;,;,PPO,~~~~~~
        ~~~,,BBO;O,,,,,==,,,,====,=====,,B,==,,,,PRR,~~~~~~~
        ~~~~,PBBOOO,,,====,,,,,====,,,,,,,,===,,,OOO,~~~~~~~
        ~~~~~,,,BO;,,,,,,==,,,,=,,=,O,,,,,=,,,,,,OO,,~~~~~~~
        ~~~~~~~,BOO,,,,,,,==,,,=,,=,;O,,,==,B,,,,O;,~~~~~~~~
        ~~~~~~~,POO;;,R,,,===,,,,,=B;,,,==,,,;;,;OO,~~~~~~~~
        ~~~~~~~~,O;,O;,,,=,,===,,,=,,,===,=,,,BOOOO,~~~~~~~~
        ~~~~~~~~,,;OOO,,,,,,,==,,,=,,==,,,,,,,;,;;O,~~~~~~~~
        ~~~~~~~~,,O,PP,,,,,,,=,,,,=,,,=,,,,,,,OOOP,,~~~~~~~~
        ~~~~~~~~~,PP;PP,,,O,,,,OO,=,P,,,,;,,,OOO,P,~~~~~~~~~
        ~~~~~~~~~,,PPPPP,;O,,,,RP,=,P,,,,OO,,,O;PP,~~~~~~~~~
        ~~~~~~~~~~,PP;PRPO,,,,,,,,=,,,,,,,,,=,PPPP,~~~~~~~~~
        ~~~~~~~~~~,,P;PPPO;O,================,,PPO,~~~~~~~~~
        ~~~~~~~~~~~,,PPP;RO,,=,,,B=,,,,=,,,,,,,PP,~~~~~~~~~~
        ~~~~~~~~~~~~,,,PPO,,,,,P,==,P,,,,,O,,,,P,,~~~~~~~~~~
        ~~~~~~~~~~~~~~,POO,,,,,,,,=,O,,,,,O,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~~~~~~,,OO,,,,~,,=,~,,,,O;O;R,,~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,BBB,~~~~~~,,,OBBBO,,~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~,,,,,~~~~~~~~,,,,,,~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    public static Landscape Landscape => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), Scenery.Green,
        new Hill(0, 2, Top: 6, Foot: 12.5f, Height: 1.5f),
        new Hill(-20, 22, Top: 1, Foot: 10, Height: 0.7f),
        new Hill(25, 3, Top: 3, Foot: 11, Height: 0.6f));

    /// <summary>Where the buildings stand (x, z).</summary>
    public static readonly IReadOnlyDictionary<string, Vector2> Plots = new Dictionary<string, Vector2>
    {
        ["Castle"] = new(0, 2),
        ["BuildingHouse1"] = new(-13, 10),
        ["BuildingStall1"] = new(-15, 0),
        ["BuildingLumberHut"] = new(-10, -9),
        ["BuildingBarracks1"] = new(10, -9),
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
}
