using Content.Buildings;
using Content.Models;

namespace Content.Levels;

/// <summary>
/// The ground of the home island: the castle on its terrace, a path around it with the yard, a second one with the fields,
/// and the harbour at the south shore. Positions are (x, z), and north is +z.
/// </summary>
public static class HomeIsland
{
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~,,,,~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~,O,;;,,,~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~,,,;,,,,;,,~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~,,RRRRP,;R,,,,~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~,,,O,,,,,,,PPRR,,~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~,,,,,O;,,,,,;,,,RO,,~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~,,,,,,,,,,,,,,,,,,,OR,,,~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~,,,,,,,,,O,,=,P,,,,,,BRO,,,,,~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,,,,=,,,,=,,,=,,;,,,,;O,;,,~~~~~~~~
        ~~~~~~~~~~~~,,,,,,B,,==========,,,,,,,,OOOO,~~~~~~~~
        ~~~~~~~~~~~,,,,,=,,,===,,,,,,,===,,=,,,OOOO,~~~~~~~~
        ~~~~~~~~~~,,,;,,,=,==,,,,O,,,,,,===,,,R,;OO,~~~~~~~~
        ~~~~~~~~~,,O,;OO,,==R,,,,,,,,,,,,==,BBBOOOO,~~~~~~~~
        ~~~~~~~~,P,,,,,,,==,,B,,,,,,,,,B,,=,,,,,,;O,~~~~~~~~
        ~~~~~~~,POO,,,,,==,,,,,======,,,,,,=,,,,,PP,~~~~~~~~
        ~~~~~~,POO;,,,===,,,,,===,,===,,,,,===,,,P,O,~~~~~~~
        ~~~~~,,ROO;,,,,=,,,,===,PO,P,===,,,==,,,,,PP,~~~~~~~
        ~~~~~,OOPPPPP,,=,,,,,=,P,,,,P,=,,,,,=,PPPPP;,~~~~~~~
        ~~~~,POOPP,,,,==,,,,,=,,,,,,,,=,,;,,=,,,,,PP,~~~~~~~
        ~~~~,OOO;P,,,,=,,,,,=,,,,,,,,,,=,,,,=,,,,,,,,~~~~~~~
        ~~~,,OO,PP,,,===,,,==,,,,,,,,,,==,,,===,,,,P,,~~~~~~
        ~~~,OOORPP,,,,==,,,,,=,,,,,,,,=,,,,,=,,,,,,PP,~~~~~~
        ~~~,O;OOO;;,,,,=======,,,,,,,,=,,,,,======;PP,~~~~~~
        ~~~,;;OOROPP,;,========,====,==,O,,==,,;PPPPO,~~~~~~
        ~~~,P;B,OOO,,,,==,,,,==========,,B,==,,,,PPPO~~~~~~~
        ~~~~,P,,;OO,,,====,,,,,=====,,,,======,,,;;OO~~~~~~~
        ~~~~~,,,;O;,,,,,,==,,,,=B,=,O,,,===,,,,,,OOO,~~~~~~~
        ~~~~~~~,BOO,,,,;,,==;;;=O,=,OO,,,==,======;,~~~~~~~~
        ~~~~~~~,,,;OOOO,,,===;;;,,=,OP,,==,,,B;,OOO,~~~~~~~~
        ~~~~~~~~,OOO,O,,,=,,===,,,=,O,,==,=,,,BO,OO,~~~~~~~~
        ~~~~~~~~,OOO;O,,,,,,,==,O,=,,==,,,,,,,OOO;;,~~~~~~~~
        ~~~~~~~~,POPPP,,,,,,,=,,O,=,,,=,,=====OOO;O,~~~~~~~~
        ~~~~~~~~~,PPPPP,,,O,,,,,P,=,P,,=======OOPP,~~~~~~~~~
        ~~~~~~~~~,,PPPPPO;O,,,,RP,=,P,,===O,=,;PPP,~~~~~~~~~
        ~~~~~~~~~~,,PPPPP;O,,,,,,P=R,B,,,,,,=,PPP;,~~~~~~~~~
        ~~~~~~~~~~,,P;PP;RO,,================,,;P,,~~~~~~~~~
        ~~~~~~~~~~~,,PPPPO,,,=,,,,=,,,,=,,,,,,,PP,~~~~~~~~~~
        ~~~~~~~~~~~~,,,PR;,,,,,P,==,P,,,,,,,,,,P,,~~~~~~~~~~
        ~~~~~~~~~~~~~~,PO;P,,,,,,,=,,,,,,BO,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~~~~~~,,O,,,,,~,,=,~,,,,,OOOOO,~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,~~~~~~~,,,BBBO,,~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~,,,,,~~~~~~~~~,,,,,~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    public static Landscape Landscape => field ??= new Landscape(Plan,
        Scenery.Home(Castle, HomeYards.All, [.. Plan.Places(MapLegend.Blossom)], HomeFurniture.Lamps,
            doors: Plots.Values.Select(static plot => plot - new Vector2(0, 3))) with
        {
            Decks = Piers.Decks(Pier.X, Pier.Y),
        },
        new Hill(0, 2, Top: 7.5f, Foot: 13.5f, Height: 0.8f),
        new Hill(-20, 20.5f, Top: 5, Foot: 12, Height: 0.5f),
        new Hill(27.5f, 1.5f, Top: 6, Foot: 13, Height: 0.5f));

    private static TextMap Plan => field ??= TextMap.Parse(Map, MapLegend.GroundByLetter);

    public static readonly Vector2 Castle = new(0, 2);

    /// <summary>Start position of the hero: in front of the castle's gate, where the first trees are visible.</summary>
    public static readonly Vector2 HeroStart = new(0.1f, -9.5f);

    /// <summary>Start position of the hero once the fisher's hut is built: near the harbour, where his ship lands.</summary>
    public static readonly Vector2 Ashore = new(1, -28);

    /// <summary>Position of the first axe, in a stump beside the first trees.</summary>
    public static readonly Vector2 Axe = new(3.5f, -10);

    public static readonly Vector2 Pickaxe = new(9.8f, 13.7f);

    /// <summary>Position of the shears, beside the sheep.</summary>
    public static readonly Vector2 Scissors = new(-20.6f, 15.4f);

    /// <summary>Position of the fishing rod, near the beach.</summary>
    public static readonly Vector2 FishingRod = new(-4.6f, -33.4f);

    /// <summary>Position of the clothes that were washed ashore, at the southern tip.</summary>
    public static readonly Vector2 Clothes = new(-19.6f, -37);

    /// <summary>Start of the pier. The ship to the islands lies beside it.</summary>
    public static readonly Vector2 Pier = new(1, -35.5f);

    /// <summary>Zone from which the player sails to the islands.</summary>
    public static readonly Vector2 Journey = new(1, -33);

    /// <summary>Positions of the buildings by their ids.</summary>
    public static IReadOnlyDictionary<string, Vector2> Plots =>
        field ??= HomeLooks.InOrder.ToDictionary(static look => look.Id, static look => look.Plot);

    /// <summary>
    /// Animals and fish that can be harvested, a tree that is too hard for the first axe, and a rock for experienced players.
    /// </summary>
    public static readonly IReadOnlyList<(string Name, Vector2 Position)> Animals =
    [
        ("OldOak", new(15, 18.8f)), ("Crag", new(18, 11.5f)), ("Sheep", new(-23.5f, 19)), ("Sheep", new(-22.8f, 17.2f)),
        ("Sheep", new(-25, 22)), ("Sheep", new(-23.6f, 25.2f)),
        ("Shoal", new(-1.7f, -39.4f)), ("Shoal", new(-3.7f, -40.5f)), ("Shoal", new(-16.4f, -42.9f)),
    ];

    public static readonly Vector2 Cart = new(-3.5f, -25.6f);

    /// <summary>Positions of the gardens.</summary>
    public static readonly IReadOnlyList<Vector2> KitchenGardens =
    [
        new(-17.2f, 5.4f), new(4.9f, -20.1f), new(-19.4f, -14.2f), new(24.6f, -5.4f), new(-15, -24.6f),
    ];

    public static readonly IReadOnlyList<(Vector2 Position, float Turn)> Ponds =
        [(new(-24.7f, -4.8f), 70), (new(-5.6f, -22), 0), (new(31.3f, -19.3f), 40)];

    /// <summary>
    /// Returns the camera's direction at a position. It faces the village rather than the sea, so that the castle or its
    /// roofs are almost always visible.
    /// </summary>
    /// <returns>In degrees, clockwise from north.</returns>
    public static float HeadingAt(Vector3 position)
    {
        // In the north, the camera has to turn further to avoid the open sea.
        var northFraction = Math.Clamp((position.Z - 8) / 14, 0, 1);
        var maxHeading = float.Lerp(32, 50, northFraction);

        // Distance to the west or east of the castle at which the camera has turned by three quarters of that.
        var turnDistance = float.Lerp(26, 22, northFraction);
        return -maxHeading * MathF.Tanh((position.X - Castle.X) / turnDistance);
    }

    /// <summary>Position of the porter's post, on the path to the first orchard.</summary>
    public static readonly Vector2 PorterPost = new(10.1f, 7.2f);

    /// <summary>Positions of the chests, beside the paths that the hero uses.</summary>
    public static readonly IReadOnlyList<Vector2> Chests =
    [
        new(6.5f, -16), new(0.5f, -24), new(-20.6f, -10.6f), new(20, -5.5f), new(-20.7f, 7.3f), new(20, 9),
        new(-16.6f, -29.4f), new(15, 16.5f), new(-13, 20),
    ];
}
