/*
 * Checks the loot table row by row, then the rewards of the daily missions and of the daily gifts,
 * together with the reward IDs that their rows refer to. All contents pass through the local Check
 * method, which turns the type's text into a kind of name and looks the content up among the known
 * names. The day numbers of the gifts come last.
 */
using Game.Balancing;
using Game.Daily;
using Game.Rewards;
using Game.Tables;

namespace Content.Tests.Rules;

/// <summary>Chests and gifts contain only things that exist, and the calendars only refer to gifts that exist.</summary>
public sealed class Rewards : ContentRule
{
    /// <summary>
    /// Tells among which names the content of a reward is looked up. A type without an entry is
    /// reported as unknown even if the enum has it, so a new reward type has to be added here.
    /// </summary>
    private static readonly Dictionary<ERewardsType, ReferenceKind> Kinds = new()
    {
        [ERewardsType.Currency] = ReferenceKind.Currency,
        [ERewardsType.Item] = ReferenceKind.Item,
        [ERewardsType.Skin] = ReferenceKind.Skin,
        [ERewardsType.LootCollection] = ReferenceKind.LootCollection,
    };

    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var loot = gameData.GetDataBase<LootCollectionsData>().TableData;
        for (var i = 0; i < loot.Count; i++)
        {
            var row = loot[i];
            // LCItems refers to a group in this same table by its LootItem, so all rows are
            // searched; an empty cell refers to nothing.
            if (row.LCItems.Length > 0 && loot.TrueForAll(group => group.LootItem != row.LCItems))
                errors.Add("LootCollectionsData", i + 1, "LCItems", $"no row has the LootItem '{row.LCItems}'");
            if (row.LootItemID.Length > 0)
                Check("LootCollectionsData", i + 1, "LootItemID", row.LootItemType, row.LootItemID);
            if (row.LCMin > row.LCMax || row.LIMin > row.LIMax)
                errors.Add("LootCollectionsData", i + 1, "", "has a minimum above its maximum");
        }

        var missions = gameData.GetDataBase<DailyMissionsData>();
        CheckContents("DailyMissionsData", missions.DailyRewardDataStruct);
        CheckIds("DailyMissionsData", missions.TableData.Select(static row => row.ChestSequence), missions.DailyRewardDataStruct);

        var gifts = gameData.GetDataBase<DailyRewardsData>();
        CheckContents("DailyRewardsData", gifts.DailyRewardDataStruct);
        CheckIds("DailyRewardsData", gifts.TableData.SelectMany(static row => new[] { row.IdByDayNumber, row.ChestSequence }),
            gifts.DailyRewardDataStruct);
        // Rows with day number 0 aren't days of the calendar, and would break the count.
        var days = gifts.TableData.Where(static row => row.DayNumber > 0).Select(static row => row.DayNumber).ToArray();
        // The days must also be in order: 1 to 14 passes, 1 to 15 isn't whole weeks, and 1 to 7 is
        // too short. An empty calendar matches the empty range, and is only caught by the minimum
        // of 14.
        if (!days.SequenceEqual(Enumerable.Range(1, days.Length)) || days.Length < 14 || days.Length % 7 != 0)
            errors.Add("DailyRewardsData", 0, "DayNumber", "must count whole weeks without gaps, at least two");

        void CheckContents(string table, IReadOnlyDictionary<string, List<DailyRewardDataStruct>> rewards)
        {
            foreach (var (id, lines) in rewards)
                lines.ForEach(line => Check(table, 0, id, line.Type, line.Content));
        }

        void CheckIds(string table, IEnumerable<string> ids, IReadOnlyDictionary<string, List<DailyRewardDataStruct>> rewards)
        {
            foreach (var id in ids.Where(id => id.Length > 0 && !rewards.ContainsKey(id)))
                errors.Add(table, 0, "", $"there is no reward '{id}'");
        }

        void Check(string table, int row, string column, string type, string content)
        {
            // TryParse also accepts numbers written as text, so it is the lookup in Kinds that
            // limits the result to the listed types.
            if (!Enum.TryParse<ERewardsType>(type, ignoreCase: true, out var kind)
                || !Kinds.TryGetValue(kind, out var reference))
            {
                errors.Add(table, row, column, $"there is no reward type '{type}'");
            }
            else if (!names.Has(reference, content))
            {
                errors.Add(table, row, column, $"there is no {reference} '{content}'");
            }
        }
    }
}
