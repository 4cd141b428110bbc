/*
 * Holds the plan of one island: its ground as a text map, and the places of the hero, his army and
 * his enemies as points on it. The landscape is made from the map when first asked for. The points
 * are separate numbers, so whoever redraws the map has to move them too.
 */
using System.Numerics;
using Content.Models;
using Engine.Landscapes;

namespace Content.Levels;

/// <summary>The first island: one way from the beach through a raiders' camp up to their keep.</summary>
internal static class GullRock
{
    /// <summary>
    /// The indentation of the closing quotes is cut from each row, so all rows must be indented at
    /// least as far.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~,^^^^^^^^,~~~~~~~~~~~
        ~~~~~~~~~,,^^,,,,,,^^,,~~~~~~~~~
        ~~~~~~~~,,^,,,,,,,,,,^P,~~~~~~~~
        ~~~~~~~~,P,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,P,,,,,==,,,,,P,,~~~~~~~
        ~~~~~~~,,,,,,,,==,,,,,,P,~~~~~~~
        ~~~~~~~,O,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~,O,R,,,,==,,,,,R,O~~~~~~~
        ~~~~~~~,,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~~,,P,,,===,,,,,,O,~~~~~~~
        ~~~~~~~~,P,,,==,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,==,,,,,,O,,~~~~~~~~
        ~~~~~~~~~,,,,==,,,,,,,P,~~~~~~~~
        ~~~~~~~~~,O,,===,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,==,,,,P,,~~~~~~~~~
        ~~~~~~~~~,P,,,==,,,,,,,~~~~~~~~~
        ~~~~~~~~~~,,,,==,,,,,O,~~~~~~~~~
        ~~~~~~~~~~,,,,==,,,,,,~~~~~~~~~~
        ~~~~~~~~~~...,==,,,..~~~~~~~~~~~
        ~~~~~~~~~~.....==.....~~~~~~~~~~
        ~~~~~~~~~~~....==...~~~~~~~~~~~~
        ~~~~~~~~~~~~~..==.~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>
    /// Parsed once and then kept, so all callers share one landscape.
    /// </summary>
    public static Landscape Landscape => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), Scenery.Green,
        new Hill(0, 17, Top: 5, Foot: 10, Height: 1.2f));

    public static readonly Vector2 HeroStart = new(-1, -15);
    public static readonly Vector2 BattleZone = new(-2, -8.5f);
    public static readonly Vector2 Camp = new(4.5f, 5.5f);
    /// <summary>
    /// The same point as the middle of the hill above; they belong together.
    /// </summary>
    public static readonly Vector2 Keep = new(0, 17);
    public static readonly Vector2 Army = new(0, -12.5f);
    public static readonly Vector2 Pier = new(0, -18.5f);

    /// <summary>
    /// All stand between the hero's start at -15 and the keep at 17, the hunter nearest to the
    /// keep.
    /// </summary>
    public static readonly IReadOnlyList<(string Unit, Vector2 Place)> Enemies =
    [
        ("EnemyRaider", new(-5, 1)), ("EnemyRaider", new(-2, 2)), ("EnemyRaider", new(3, 3)),
        ("EnemyRaider", new(-3, 10)), ("EnemyRaider", new(4, 10)), ("EnemyHunter", new(0, 12)),
    ];
}
