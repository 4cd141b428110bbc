using Game.Goods;

namespace Game.Rewards;

/// <summary>Rolls what chests and other surprises hold.</summary>
public interface ILootCollectionsProvider
{
    /// <summary>Rolled once, and then the same for as long as the caller keeps the map.</summary>
    RewardsListItem GetOrCreateGenerateRewardList(int index, RewardsListWithLootCollection? rewardListById,
        IDictionary<int, RewardsListItem> generateRewardData);

    bool GetRewardsFromLootCollection(string chestLootCollection, out List<KeyValuePair<string, int>> rewardItems,
        out List<CurrencyAmount> rewardCurrencies);

    /// <param name="lootCollections">Each as often as the number beside it says.</param>
    void GetRewardsFromLootCollection(IReadOnlyList<KeyValuePair<string, int>> lootCollections,
        out List<KeyValuePair<string, int>> rewardItems, out List<CurrencyAmount> rewardCurrencies);
}
