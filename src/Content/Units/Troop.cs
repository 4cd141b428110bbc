using Game.Units;

namespace Content.Units;

/// <summary>The soldiers of a barracks. Each level adds one more and makes all of them stronger.</summary>
/// <param name="Soldier">Id of the soldiers at the first level.</param>
/// <param name="InitialSize">Number of soldiers at the first level.</param>
internal sealed record Troop(string Barracks, string Soldier, Figure Figure, int InitialSize, int Levels)
{
    public static readonly IReadOnlyList<Troop> All =
    [
        new("BuildingBarracks1", "SoldierMilitia", Figures.Militia, InitialSize: 3, Levels: 5),
        new("BuildingBarracks2", "SoldierArcher", Figures.Archer, InitialSize: 2, Levels: 5),
        new("BuildingBarracks3", "SoldierKnight", Figures.Guard, InitialSize: 1, Levels: 4),
    ];

    /// <summary>Ids of the soldiers at all levels, starting with the weakest.</summary>
    public IEnumerable<string> Kinds => Enumerable.Range(1, Levels).Select(KindOf);

    public static Troop Of(string barracks) => All.First(troop => troop.Barracks == barracks);

    /// <inheritdoc cref="CharacterData.Id"/>
    public string KindOf(int level) => level == 1 ? Soldier : $"{Soldier}{level}";

    public int SizeAt(int level) => InitialSize + level - 1;
}
