using Game.Tables;

namespace Game.Rewards;

/// <summary>Chooses the random contents of chests and other rewards.</summary>
public interface ILootCollectionsProvider
{
    /// <summary>
    /// Chooses the reward with this index at the first call, and stores it in <paramref name="generateRewardData"/> for the
    /// next ones. The same index always gives the same items, so that the player can trust what he sees in a closed chest,
    /// also after a restart.
    /// </summary>
    RewardsListItem GetOrCreateGenerateRewardList(int index, RewardsListWithLootCollection? rewardListById,
        IDictionary<int, RewardsListItem> generateRewardData);

    bool GetRewardsFromLootCollection(string chestLootCollection, out List<KeyValuePair<string, int>> rewardItems,
        out List<CurrencyAmount> rewardCurrencies);

    /// <param name="lootCollections">Ids of the collections, and how many times each of them is used.</param>
    void GetRewardsFromLootCollection(IReadOnlyList<KeyValuePair<string, int>> lootCollections,
        out List<KeyValuePair<string, int>> rewardItems, out List<CurrencyAmount> rewardCurrencies);
}
