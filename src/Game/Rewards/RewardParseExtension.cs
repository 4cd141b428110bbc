/*
 * Turns reward rows from the game tables into typed reward lists. GroupRewards first collects flat
 * rows under their ids, and ParseRewardList then converts each group through ParseRewardListById.
 * Rows that can't be converted are logged and left out, so one bad row doesn't cost the player the
 * rest of the list.
 */
using Game.Tables;

namespace Game.Rewards;

/// <summary>A table row of a reward: the type, id and amount of something that the player gets.</summary>
public readonly record struct DailyRewardDataStruct(string Type, string Content, int Value);

public static class RewardParseExtension
{
    public static Dictionary<string, RewardsListWithLootCollection> ParseRewardList(this GameData gameData,
        IReadOnlyDictionary<string, List<DailyRewardDataStruct>> lists) =>
        lists.ToDictionary(static list => list.Key, list => gameData.ParseRewardListById(list.Key, list.Value));

    public static RewardsListWithLootCollection ParseRewardListById(this GameData gameData, string id,
        IEnumerable<DailyRewardDataStruct> lines)
    {
        var reward = new RewardsListWithLootCollection();
        foreach (var line in lines)
        {
            // Case is ignored, so "skin" and "Skin" are the same. TryParse also accepts numbers,
            // so a number without a matching member gets past this check and ends in the default
            // case.
            if (!Enum.TryParse<ERewardsType>(line.Type, ignoreCase: true, out var type))
            {
                Log.Error($"GetRewardById error : not found reward type for id = {id}; type = {line.Type}");
                continue;
            }

            var pair = KeyValuePair.Create(line.Content, line.Value);
            switch (type)
            {
                case ERewardsType.Skin:
                    reward.Skins.Add(pair);
                    break;
                // The guard both converts the amount and tests it. If the result is null, the next
                // case with the same type logs the error, so the order of these two cases matters.
                case ERewardsType.Currency when gameData.DeserializeCurrencyAmount(line.Content, line.Value) is { } amount:
                    reward.Currencies.Add(amount);
                    break;
                case ERewardsType.Currency:
                    Log.Error($"GetReward error DeserializeCurrencyAmount {line.Content} : {line.Value}");
                    break;
                case ERewardsType.LootCollection:
                    reward.LootCollections.Add(pair);
                    break;
                case ERewardsType.Item:
                    reward.Items.Add(pair);
                    break;
                default:
                    Log.Error($"GetReward error : not implemented logic reward type = {line.Type}");
                    break;
            }
        }

        return reward;
    }

    /// <summary>Groups table rows by id. Rows without an id belong to the last id above them.</summary>
    internal static Dictionary<string, List<DailyRewardDataStruct>> GroupRewards<T>(this IEnumerable<T> rows,
        Func<T, string> getId, Func<T, DailyRewardDataStruct> getReward)
    {
        var groups = new Dictionary<string, List<DailyRewardDataStruct>>();
        // Rows above the first id are collected in this list, which is never added to the result.
        List<DailyRewardDataStruct> currentGroup = [];
        foreach (var row in rows)
        {
            var id = getId(row);
            // Only an id that is not yet known opens a group. The ids "a", "", "a", "b" give three
            // rows for "a" and one for "b".
            if (id.Length > 0 && !groups.ContainsKey(id))
            {
                currentGroup = [];
                groups.Add(id, currentGroup);
            }

            currentGroup.Add(getReward(row));
        }

        return groups;
    }
}
