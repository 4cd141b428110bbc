using Game.Tables;

namespace Game.Upgrades;

/// <summary>All technologies. The dictionaries have the order in which they are shown.</summary>
public sealed record TechnoData
{
    public IReadOnlyDictionary<string, TechnoTypesData> TechnoTypesData { get; init; } =
        new OrderedDictionary<string, TechnoTypesData>();

    /// <summary>The levels of each technology.</summary>
    public IReadOnlyDictionary<string, TechnoSequencesData[]> TechnoSequencesData { get; init; } =
        new OrderedDictionary<string, TechnoSequencesData[]>();

    /// <summary>The technologies that the castle unlocks: its first level unlocks the first block, and so on.</summary>
    public IReadOnlyDictionary<string, TechnoUnlockOrderData[]> TechnoUnlockOrderData { get; init; } =
        new OrderedDictionary<string, TechnoUnlockOrderData[]>();
}

public sealed record TechnoTypesData
{
    [Column("parameters")]
    public int Parameters { get; init; }
}

public sealed record TechnoUnlockOrderData
{
    /// <summary>The id of the technology.</summary>
    [Column("type")]
    [Refers(ReferenceKind.Technology)]
    public string Type { get; init; } = "";

    [Column("icon")]
    [Refers(ReferenceKind.Icon)]
    public string Icon { get; init; } = "";

    [Column("label")]
    [Refers(ReferenceKind.Text)]
    public string Label { get; init; } = "";

    /// <summary>Text key of the description, which has a placeholder for the value of the next level.</summary>
    [Column("description")]
    [Refers(ReferenceKind.Text)]
    public string Description { get; init; } = "";

    /// <summary>Six hex digits, without "#".</summary>
    [Column("color")]
    public string Color { get; init; } = "";
}
