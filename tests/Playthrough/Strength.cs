namespace Playthrough;

/// <summary>Strength of a player who sails to an island.</summary>
/// <param name="Militia">Level of the militia's barracks. The next two are the same for archers and knights.</param>
/// <param name="Damage">Damage of the hero. Like his health, it includes the effects of his equipment.</param>
/// <param name="Items">
/// Ids of the equipped items. They also strengthen the soldiers, and reduce the damage that the hero takes.
/// </param>
/// <param name="Ballista">1 if the ballista is built, otherwise 0.</param>
internal sealed record Strength(
    int Militia,
    int Archers,
    int Knights,
    float Damage,
    float Health,
    IReadOnlyList<string>? Items = null,
    int Ballista = 1)
{
    private static readonly string[] EpicPair = ["Helmet_Epic", "Boots_Epic"];
    private static readonly string[] Epic = GetFullSet("Epic");
    private static readonly string[] Legendary = GetFullSet("Legendary");
    private static readonly string[] Royal = GetFullSet("Royal");

    /// <summary>Strength expected for each island, in order, from playthroughs of the whole game.</summary>
    public static readonly IReadOnlyList<Strength> Expected =
    [
        // Militia, archers, knights, damage and health.
        new(1, 0, 0, 19, 180, Ballista: 0),
        new(2, 0, 0, 20, 180, Ballista: 0),
        new(3, 0, 0, 27, 305, Ballista: 0),
        new(3, 0, 0, 34, 390, Ballista: 0),
        new(3, 1, 0, 45, 400, Ballista: 0),
        new(3, 1, 0, 54, 475, Ballista: 0),
        new(4, 2, 0, 68, 550, Ballista: 0),
        new(5, 2, 0, 87, 800, EpicPair),
        new(5, 2, 0, 88, 890, EpicPair),
        new(5, 3, 0, 88, 1060, EpicPair),
        new(5, 3, 1, 122, 1350, Epic),
        new(5, 3, 1, 122, 1420, Epic),
        new(5, 4, 1, 136, 1470, Epic),
        new(5, 4, 2, 138, 1520, Epic),
        new(5, 4, 2, 184, 1720, Epic),
        new(5, 4, 2, 192, 1720, Legendary),
        new(5, 4, 3, 196, 2030, Legendary),
        new(5, 5, 3, 196, 2070, Legendary),
        new(5, 5, 3, 211, 2830, Legendary),
        new(5, 5, 4, 262, 3080, Legendary),
        new(5, 5, 4, 262, 3080, Legendary),
        new(5, 5, 4, 263, 3110, Legendary),
        new(5, 5, 4, 264, 3330, Legendary),
        new(5, 5, 4, 264, 3700, Legendary),
        new(5, 5, 4, 264, 3810, Legendary),
        new(5, 5, 4, 316, 3920, Legendary),
        new(5, 5, 4, 378, 3990, Legendary),
        new(5, 5, 4, 384, 4030, Legendary),
        new(5, 5, 4, 386, 4060, Legendary),
        new(5, 5, 4, 391, 4100, Legendary),
        new(5, 5, 4, 394, 4520, Royal),
        new(5, 5, 4, 398, 4800, Royal),
        new(5, 5, 4, 398, 5140, Royal),
        new(5, 5, 4, 398, 5350, Royal),
        new(5, 5, 4, 398, 5370, Royal),
        new(5, 5, 4, 448, 5460, Royal),
        new(5, 5, 4, 448, 5460, Royal),
        new(5, 5, 4, 448, 5460, Royal),
        new(5, 5, 4, 448, 5460, Royal),
        new(5, 5, 4, 448, 5460, Royal),
    ];

    private static string[] GetFullSet(string rarity) =>
        [$"Sword_{rarity}", $"Helmet_{rarity}", $"Armor_{rarity}", $"Boots_{rarity}"];
}
