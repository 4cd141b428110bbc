/*
 * Rolls rewards in two stages: a collection decides how often each of its groups is used, and each
 * use picks one weighted row of that group as an item or a currency. Both lookups come from the
 * same table and are built at first use. GetOrCreateGenerateRewardList runs the same rolls on a
 * second provider seeded with the index, then scales the currencies to the player's level. The
 * number and order of random draws therefore decide what an index yields, and changing either
 * changes the contents of closed chests.
 */
using Game.Online;
using Game.Tables;
using Utils;

namespace Game.Rewards;

/// <inheritdoc cref="ILootCollectionsProvider"/>
public sealed class LootCollectionsProvider(GameData gameData, AdsData adsData, IRewardProvider rewardProvider,
    Random random) : ILootCollectionsProvider
{
    /// <summary>
    /// Kept for the lifetime of this object, so later changes to the table aren't noticed.
    /// </summary>
    private Dictionary<string, List<LootCollectionsScheme>>? _collections;
    private Dictionary<string, List<LootCollectionsScheme>>? _groups;

    private List<LootCollectionsScheme> Table => gameData.GetDataBase<LootCollectionsData>().TableData;

    private Dictionary<string, List<LootCollectionsScheme>> Collections =>
        _collections ??= Table.RecordsById(static row => row.LootCollection, static row => row.LCItems);

    private Dictionary<string, List<LootCollectionsScheme>> Groups =>
        _groups ??= Table.RecordsById(static row => row.LootItem, static row => row.LootItemID);

    public RewardsListItem GetOrCreateGenerateRewardList(int index, RewardsListWithLootCollection? rewardListById,
        IDictionary<int, RewardsListItem> generateRewardData)
    {
        if (generateRewardData.TryGetValue(index, out var rewards))
            return rewards;

        rewards = new RewardsListItem();
        // Stored before it is filled, so a missing reward list also leaves an empty entry, and the
        // error below isn't logged again for this index.
        generateRewardData[index] = rewards;
        if (rewardListById is null)
        {
            Log.Error("[DailyRewardController] GetOrCreateGenerateRewardList error : rewardListById is NULL; "
                + $"index = {index}");
            return rewards;
        }

        // The index is the seed, so that it always gives the same items.
        new LootCollectionsProvider(gameData, adsData, rewardProvider, new Random(index))
            .GetRewardsFromLootCollection(rewardListById.LootCollections, out var items, out var currencies);

        rewards.Items.AddRange(items);
        // Only currencies are scaled to the level. Rolled and fixed contents are appended one
        // after the other, so the same currency can appear twice.
        rewards.Currencies.AddRange(currencies.Select(ToSmartReward));
        rewards.Currencies.AddRange(rewardListById.Currencies.Select(ToSmartReward));
        rewards.Skins.AddRange(rewardListById.Skins);
        rewards.Items.AddRange(rewardListById.Items);
        return rewards;
    }

    /// <summary>
    /// Returns false only for an unknown collection. True may still come with empty lists, if every
    /// roll misses.
    /// </summary>
    public bool GetRewardsFromLootCollection(string chestLootCollection,
        out List<KeyValuePair<string, int>> rewardItems, out List<CurrencyAmount> rewardCurrencies)
    {
        rewardItems = [];
        rewardCurrencies = [];
        if (!Collections.TryGetValue(chestLootCollection, out var entries))
        {
            Log.Error("[ShopChestController] GetRewardsFromLootCollection error not found lootCollections for id = "
                + chestLootCollection);
            return false;
        }

        foreach (var entry in entries)
        {
            var rolls = GetRandomAmount(entry.LCMin, entry.LCMax);
            for (var i = 0; i < rolls; i++)
            {
                // The draw is at least 0 and below 1, so a chance of 0 never hits and 100 always
                // does. At 25, a draw of 0.2 hits and 0.25 misses.
                if (random.NextSingle() * 100 < entry.LootItemChance)
                    GenerateItemReward(entry.LCItems, rewardItems, rewardCurrencies);
            }
        }

        return true;
    }

    public void GetRewardsFromLootCollection(IReadOnlyList<KeyValuePair<string, int>> lootCollections,
        out List<KeyValuePair<string, int>> rewardItems, out List<CurrencyAmount> rewardCurrencies)
    {
        rewardItems = [];
        rewardCurrencies = [];
        foreach (var (id, count) in lootCollections)
        {
            for (var i = 0; i < count; i++)
            {
                // The result can be ignored: an unknown id is logged and adds two empty lists.
                // Each call starts new lists, so currencies are merged within one roll of a
                // collection but not across them.
                GetRewardsFromLootCollection(id, out var items, out var currencies);
                rewardItems.AddRange(items);
                rewardCurrencies.AddRange(currencies);
            }
        }
    }

    private void GenerateItemReward(string groupId, List<KeyValuePair<string, int>> items, List<CurrencyAmount> currencies)
    {
        if (!Groups.TryGetValue(groupId, out var group))
        {
            Log.Error($"[ShopChestController] GetRewardItems error not found data for item LCItems = {groupId}");
            return;
        }

        // If the weighted choice returns null, the last row of the group is used.
        var row = group.ToArray().GetRandomByWeight(static row => row.LootItemWeight, random) ?? group[^1];
        var amount = GetRandomAmount(row.LIMin, row.LIMax);
        // Types are compared exactly, including case. A row with another type, or with a currency
        // that isn't found, adds nothing.
        if (row.LootItemType == "Item")
        {
            items.Add(new(row.LootItemID, amount));
        }
        else if (row.LootItemType == "currency" && gameData.GetCurrencyData(row.LootItemID) is { } currency)
        {
            // One entry per currency: 5 coins followed by 3 more become a single amount of 8.
            // Items are never merged this way.
            var previousAmount = currencies.Find(previous => previous.Id == currency.Id);
            if (previousAmount is not null)
                previousAmount.AddAmount(amount);
            else
                currencies.Add(new CurrencyAmount(currency, amount));
        }
    }

    /// <summary>
    /// Returns the amount for the player's level. Amounts in the tables are multiples of the usual reward for it.
    /// </summary>
    private CurrencyAmount ToSmartReward(CurrencyAmount amount) =>
        rewardProvider.ConvertToSmartReward(amount.Copy(), adsData.RwDailyRewardsRewardMultiplier, amount.Amount);

    /// <summary>
    /// Both ends are included; the 1 is added because Next excludes its upper bound. From 2 to 4
    /// gives 2, 3 or 4, and a maximum below the minimum, such as 3 and 0, gives 3.
    /// </summary>
    private int GetRandomAmount(int min, int max) => random.Next(min, Math.Max(min, max) + 1);
}
