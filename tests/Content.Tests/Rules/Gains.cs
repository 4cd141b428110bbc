using Game.Battle;
using Game.Daily;
using Game.Goods;
using Game.Missions;
using Game.Rewards;
using Game.Shop;
using Game.Tables;
using Game.Upgrades;
using Game.World;

namespace Content.Tests.Rules;

/// <summary>
/// Nothing gives more than its kind may. All of it is measured in minutes of trade: for so long the player would have to
/// sell to earn the same.
/// </summary>
public sealed class Gains : ContentRule
{
    /// <summary>Before that a player gets everything quickly.</summary>
    private const int FirstLevel = 3;

    /// <summary>The worth of a gem for whoever doesn't want to wait.</summary>
    private const double Gem = 1;

    /// <summary>Of that worth, what a gem brings in coins: who has saved them up shall not be rich at once.</summary>
    private const double InCoins = 0.2;

    private const int Chests = 400;

    /// <summary>Minutes.</summary>
    private const double APassingGift = 0.6, ATreasure = 1, ARest = 0.16, ADayOfCalendar = 2.5, TheChestsOfADay = 5, ThePacksOfADay = 8,
        AMission = 2, AMissionOfTheFirstHour = 5, AnIsland = 4.5;

    public override void Check(GameData gameData, KnownNames names, TableFaults faults)
    {
        var (currencies, shop, ads) = (gameData.GetDataBase<CurrenciesData>(), gameData.GetDataBase<IapData>(),
            gameData.GetDataBase<AdsData>());
        var loot = new LootCollectionsProvider(gameData, ads, StandIn.For<IRewardProvider>(), new Random(7));
        // Gifts that fit the level are worth the same at each: half a minute for each unit of coins.
        var unit = 0.5;

        foreach (var row in shop.ConfigIAPTableData.Where(static row => row.GoldItemId.Length > 0))
            Limit("IapData", row.GoldItemId, row.GoldItemBaseValue * unit, InCoins * Gem * row.GoldItemPriceAmount);
        Limit("IapData", "ShopItemAmount", shop.ConfigIAPTableData.Where(static row => row.ShopItemCurrency == "Gem")
            .Sum(static row => row.ShopItemAmount) * Gem, ThePacksOfADay);

        // Who has a nose for treasure finds more.
        var nose = gameData.GetDataBase<TechnologiesData>().TechnoData.TechnoSequencesData["tech_chest_coins"]
            .Sum(static step => step.GetFloatParseValueX());
        foreach (var (name, factor, most) in new[]
        {
            ("rw_chest_multiplier", ads.RwChestMultiplier + nose, ATreasure), ("rw_ui_offer_multiplier", ads.RwUiOfferMultiplier + nose, ATreasure),
            ("rw_cart_reward_multiplier", ads.RwCartRewardMultiplier, APassingGift),
            ("shop_coins_free_multiplier", shop.ShopCoinsFreeMultiplier, APassingGift),
            ("rw_getcoins_multiplier", ads.RwGetCoinsMultiplier, ARest), ("rw_building_coins_multiplier", ads.RwBuildingCoinsMultiplier, ARest),
            ("rw_context_get_offer_multiplier", ads.RwContextGetOfferMultiplier, ARest),
        })
            Limit("AdsData", name, factor * unit, most);

        var calendar = gameData.GetDataBase<DailyRewardsData>();
        var days = calendar.TableData.Where(static row => row.DayNumber > 0).ToArray();
        Limit("DailyRewardsData", "IdByDayNumber", days.Average(day => Bundle(calendar.DailyRewardDataStruct[day.IdByDayNumber])), ADayOfCalendar);
        var tasks = gameData.GetDataBase<DailyMissionsData>();
        Limit("DailyMissionsData", "ChestSequence", tasks.TableData.Where(static row => row.ChestSequence.Length > 0)
            .Sum(row => Bundle(tasks.DailyRewardDataStruct[row.ChestSequence])), TheChestsOfADay);

        CheckWay(gameData, currencies, Limit);

        double Bundle(List<DailyRewardDataStruct> gifts) => ads.RwDailyRewardsRewardMultiplier * gifts.Sum(gift =>
            gift.Type == nameof(ERewardsType.LootCollection) ? gift.Value * Chest(gift.Content) : gift.Value * Units(gift.Content));

        double Units(string id) => id switch { GameData.REGULAR_COINS => unit, "Gem" => Gem, _ => 0 };

        double Chest(string collection) => Enumerable.Range(0, Chests).Sum(_ =>
        {
            loot.GetRewardsFromLootCollection(collection, out var _, out var money);
            return money.Sum(amount => amount.Amount * Units(amount.Id));
        }) / Chests;

        void Limit(string table, string what, double minutes, double most)
        {
            if (minutes > most)
                faults.Add(table, 0, what, FormattableString.Invariant($"is worth {minutes:0.0} minutes of trade; the maximum is {most:0.0}"));
        }
    }

    /// <summary>
    /// What tasks, islands and levels pay is written in coins, and has to fit the level at which they come.
    /// </summary>
    private static void CheckWay(GameData gameData, CurrenciesData currencies, Action<string, string, double, double> limit)
    {
        var (level, islands) = (1, gameData.GetDataBase<IslandsData>());
        foreach (var mission in gameData.GetDataBase<MissionsData>().MissionsDatas)
        {
            if (mission.MissionType == MissionTypes.GetLevelX)
            {
                level = int.Parse(mission.ParamX);
                if (gameData.GetDataBase<LevelsData>().HasLevelReward(level, out var gift) && level >= FirstLevel)
                    limit("LevelsData", $"{level}", Minutes(gift!.Id, gift.Amount), AMissionOfTheFirstHour);
            }

            if (level < FirstLevel)
                continue;
            limit("MissionsData", $"{mission.Number}", Minutes(mission.RewardCurrency, mission.RewardValue),
                level < 6 || mission.RewardCurrency == "Gem" ? AMissionOfTheFirstHour : AMission);
            if (mission.MissionType == MissionTypes.GotoIslandX && int.Parse(mission.ParamX) is var island)
            {
                var coins = islands.GetSchemeByIndex(island - 1)!.Rewards[0];
                limit("IslandsData", $"{island}", Island(island - 1, stars: 3)
                    + Minutes(coins.Currency, coins.GetPrize() + coins.GetFind()), AnIsland);
                // Whoever is driven back shall not be better off than with the castle before.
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
