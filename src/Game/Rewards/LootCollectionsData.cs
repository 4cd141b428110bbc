using Game.Tables;

namespace Game.Rewards;

/// <summary>
/// Random contents of chests. A collection refers to groups of items, and each time a group is chosen, it gives one of its
/// items. The table has both lists side by side. Rows without an id belong to the last id above them.
/// </summary>
public sealed class LootCollectionsData : DataContainerBase
{
    public List<LootCollectionsScheme> TableData { get; } = [];
}

public sealed record LootCollectionsScheme
{
    public string LootCollection { get; init; } = "";

    /// <summary>Id of a group of items.</summary>
    public string LCItems { get; init; } = "";

    /// <summary>Probability for each roll, in percent.</summary>
    [Limits(0, 100)]
    public float LootItemChance { get; init; }

    /// <summary>Minimum number of rolls.</summary>
    public int LCMin { get; init; }

    /// <summary>Maximum number of rolls.</summary>
    public int LCMax { get; init; }

    /// <summary>Id of the group, as in <see cref="LCItems"/>, whose items are in this row and the following ones.</summary>
    public string LootItem { get; init; } = "";

    /// <summary>Id of an item or a currency, depending on <see cref="LootItemType"/>.</summary>
    public string LootItemID { get; init; } = "";

    /// <summary>"Item" or "currency".</summary>
    public string LootItemType { get; init; } = "";

    public int LIMin { get; init; }

    public int LIMax { get; init; }

    public int LootItemWeight { get; init; }
}
