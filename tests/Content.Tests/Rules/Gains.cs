using Game.Balancing;
using Game.Daily;
using Game.Goods;
using Game.Missions;
using Game.Online;
using Game.Rewards;
using Game.Shop;
using Game.Tables;
using Game.Upgrades;
using Game.World;

namespace Content.Tests.Rules;

/// <summary>
/// No reward is worth more than its kind allows. Values are measured in minutes of trade: the time in which the player could
/// earn the same by selling goods. Every island brings experience.
/// </summary>
public sealed class Gains : ContentRule
{
    /// <summary>Rewards below this player level aren't checked, as new players get everything quickly.</summary>
    private const int FirstCheckedLevel = 3;

    /// <summary>Up to this player level, missions may pay more.</summary>
    private const int LastEarlyLevel = 5;

    /// <summary>Value of a gem for players who use it to skip waiting times, in minutes of trade.</summary>
    private const double Gem = 1;

    /// <summary>
    /// Coins for a gem are only worth this fraction of its value, so that saved gems don't make a player rich at once.
    /// </summary>
    private const double CoinFraction = 0.2;

    private const int SampleCount = 400;

    /// <summary>Maximum values of rewards, in minutes of trade.</summary>
    private const double MaxSmallGift = 0.6, MaxTreasure = 1, MaxAdGift = 0.16, MaxCalendarDay = 2.5, MaxDailyChests = 5,
        MaxDailyPacks = 8, MaxMission = 2, MaxEarlyMission = 5, MaxIsland = 4.5;

    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var shop = gameData.GetDataBase<IapData>();
        var ads = gameData.GetDataBase<AdsData>();
        var loot = new LootCollectionsProvider(gameData, ads, Fake.For<IRewardProvider>(), new Random(7));

        // Rewards that grow with the level have the same value at each level: half a minute for each unit of coins.
        const double unit = 0.5;

        foreach (var row in shop.ConfigIAPTableData.Where(static row => row.GoldItemId.Length > 0))
            Limit("IapData", row.GoldItemId, row.GoldItemBaseValue * unit, CoinFraction * Gem * row.GoldItemPriceAmount);
        Limit("IapData", "ShopItemAmount", shop.ConfigIAPTableData.Where(static row => row.ShopItemCurrency == "Gem")
            .Sum(static row => row.ShopItemAmount) * Gem, MaxDailyPacks);

        // A technology increases the coins in treasure.
        var bonus = gameData.GetDataBase<TechnologiesData>().TechnoData.TechnoSequencesData["tech_chest_coins"]
            .Sum(static step => step.GetFloatParseValueX());
        foreach (var (name, factor, most) in new[]
        {
            ("rw_chest_multiplier", ads.RwChestMultiplier + bonus, MaxTreasure),
            ("rw_ui_offer_multiplier", ads.RwUiOfferMultiplier + bonus, MaxTreasure),
            ("rw_cart_reward_multiplier", ads.RwCartRewardMultiplier, MaxSmallGift),
            ("shop_coins_free_multiplier", shop.ShopCoinsFreeMultiplier, MaxSmallGift),
            ("rw_getcoins_multiplier", ads.RwGetCoinsMultiplier, MaxSmallGift),
            ("rw_building_coins_multiplier", ads.RwBuildingCoinsMultiplier, MaxSmallGift),
            ("rw_context_get_offer_multiplier", ads.RwContextGetOfferMultiplier, MaxAdGift),
        })
        {
            Limit("AdsData", name, factor * unit, most);
        }

        var calendar = gameData.GetDataBase<DailyRewardsData>();
        var days = calendar.TableData.Where(static row => row.DayNumber > 0).ToArray();
        Limit("DailyRewardsData", "IdByDayNumber",
            days.Average(day => Bundle(calendar.DailyRewardDataStruct[day.IdByDayNumber])), MaxCalendarDay);
        var tasks = gameData.GetDataBase<DailyMissionsData>();
        Limit("DailyMissionsData", "ChestSequence", tasks.TableData.Where(static row => row.ChestSequence.Length > 0)
            .Sum(row => Bundle(tasks.DailyRewardDataStruct[row.ChestSequence])), MaxDailyChests);

        CheckMissions(gameData, Limit);
        foreach (var island in gameData.GetDataBase<IslandsData>().TableData)
        {
            loot.GetRewardsFromLootCollection(island.RewardLootCollection, out _, out var found);
            var currencies = island.Rewards.Select(static reward => reward.Currency).Concat(found.Select(static gain => gain.Id));
            if (!currencies.Contains("Xp"))
            {
                errors.Add("IslandsData", island.IslandId, "",
                    "brings no experience, which would make the victory look worthless");
            }
        }

        double Bundle(List<DailyRewardDataStruct> gifts) => ads.RwDailyRewardsRewardMultiplier * gifts.Sum(gift =>
            gift.Value * (gift.Type == nameof(ERewardsType.LootCollection) ? Chest(gift.Content) : Units(gift.Content)));

        double Units(string id) => id switch { GameData.REGULAR_COINS => unit, "Gem" => Gem, _ => 0 };

        double Chest(string collection) => Enumerable.Range(0, SampleCount).Sum(_ =>
        {
            loot.GetRewardsFromLootCollection(collection, out var _, out var money);
            return money.Sum(amount => amount.Amount * Units(amount.Id));
        }) / SampleCount;

        void Limit(string table, string what, double minutes, double most)
        {
            if (minutes > most)
            {
                errors.Add(table, 0, what, FormattableString.Invariant(
                    $"is worth {minutes:0.0} minutes of trade; the maximum is {most:0.0}"));
            }
        }
    }

    /// <summary>
    /// Checks the rewards of missions, islands and levels. They are fixed amounts of coins, which have to fit the level at
    /// which the player gets them.
    /// </summary>
    private static void CheckMissions(GameData gameData, Action<string, string, double, double> limit)
    {
        var currencies = gameData.GetDataBase<CurrenciesData>();
        var level = 1;
        var islands = gameData.GetDataBase<IslandsData>();
        foreach (var mission in gameData.GetDataBase<MissionsData>().MissionsDatas)
        {
            if (mission.MissionType == MissionTypes.GetLevelX)
            {
                level = int.Parse(mission.ParamX);
                if (gameData.GetDataBase<LevelsData>().HasLevelReward(level, out var gift) && level >= FirstCheckedLevel)
                    limit("LevelsData", $"{level}", Minutes(gift!.Id, gift.Amount), MaxEarlyMission);
            }

            if (level < FirstCheckedLevel)
                continue;

            limit("MissionsData", $"{mission.Number}", Minutes(mission.RewardCurrency, mission.RewardValue),
                level <= LastEarlyLevel || mission.RewardCurrency == "Gem" ? MaxEarlyMission : MaxMission);
            if (mission.MissionType == MissionTypes.GotoIslandX && int.Parse(mission.ParamX) is var island)
            {
                var coins = islands.GetSchemeByIndex(island - 1)!.Rewards[0];
                limit("IslandsData", $"{island}", Island(island - 1, stars: 3)
                    + Minutes(coins.Currency, coins.GetCastleChestAmount() + coins.GetOtherChestAmount()), MaxIsland);

                // A defeat at the castle must not pay more than a victory on the previous island.
                limit("IslandsData", $"{island}, lost", Island(island - 1, stars: 2), Island(Math.Max(island - 2, 0), stars: 3));
            }
        }

        double Island(int index, int stars) =>
            islands.GetRewardByStarsCount(index, stars).Sum(gain => Minutes(gain.Id, gain.Amount));

        double Minutes(string id, long amount) => id switch
        {
            GameData.REGULAR_COINS => amount / currencies.GetCoinsAMinute(level),
            "Gem" => amount * Gem,
            _ => 0,
        };
    }
}
