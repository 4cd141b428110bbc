using Game.Tables;

namespace Game.Rewards;

/// <summary>A reward with its final contents. Skins and items are pairs of id and count.</summary>
public sealed class RewardsListItem
{
    public List<CurrencyAmount> Currencies { get; } = [];

    public List<KeyValuePair<string, int>> Skins { get; } = [];

    public List<KeyValuePair<string, int>> Items { get; } = [];

    public bool IsEmpty => Currencies.Count == 0 && Skins.Count == 0 && Items.Count == 0;
}

/// <summary>A reward as defined in the tables. The contents of its loot collections haven't been chosen yet.</summary>
public sealed class RewardsListWithLootCollection
{
    public List<CurrencyAmount> Currencies { get; } = [];

    public List<KeyValuePair<string, int>> LootCollections { get; } = [];

    public List<KeyValuePair<string, int>> Skins { get; } = [];

    public List<KeyValuePair<string, int>> Items { get; } = [];
}
