using Game.Tables;

namespace Game.Rewards;

/// <summary>
/// What chests hold. A collection rolls some groups of items, and a group gives one of its items. The two lists share
/// the page and go on downwards without repeating their ids.
/// </summary>
public sealed class LootCollectionsData : DataContainerBase
{
    public List<LootCollectionsScheme> TableData { get; } = [];
}

public sealed record LootCollectionsScheme
{
    public string LootCollection { get; init; } = "";

    /// <summary>The group of items.</summary>
    public string LCItems { get; init; } = "";

    /// <summary>Percent, for each roll.</summary>
    [Limits(0, 100)]
    public float LootItemChance { get; init; }

    /// <summary>The smallest and the largest number of rolls.</summary>
    public int LCMin { get; init; }

    public int LCMax { get; init; }

    public string LootItem { get; init; } = "";

    /// <summary>An item, or a currency, as the type says.</summary>
    public string LootItemID { get; init; } = "";

    /// <summary>"Item" or "currency".</summary>
    public string LootItemType { get; init; } = "";

    public int LIMin { get; init; }

    public int LIMax { get; init; }

    public int LootItemWeight { get; init; }
}
