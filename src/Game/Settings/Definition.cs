using Engine.Storage;

namespace Game.Settings;

/// <summary>
/// A kind of thing that content describes once and everything else refers to by id: a currency, a building, a unit.
/// Definitions lie in a folder of their own, and their order there is the order in which the game lists them.
/// </summary>
public abstract class Definition
{
    public required string Name { get; init; }

    public override string ToString() => Name;
}

public static class DefinitionExtensions
{
    public static void AddDefinitions<T>(this Assets assets, string folder, IEnumerable<T> definitions)
        where T : Definition
    {
        foreach (var definition in definitions)
            assets.Add($"{folder}/{definition.Name}", definition);
    }
}
