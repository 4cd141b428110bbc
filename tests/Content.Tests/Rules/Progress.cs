/*
 * Keeps a level for each building, with 0 for one that isn't built, and the experience earned so
 * far. TakeStep raises one building by a level, then the castle rises as far as the experience
 * allows, and this repeats until no building can take a step. The castle's level also serves as
 * the player's level, which decides what goods are unlocked. Whatever is below its last level
 * after the loop got stuck, and is reported.
 */
using Game.Balancing;
using Game.Goods;
using Game.Tables;
using Game.World;

namespace Content.Tests.Rules;

/// <summary>
/// Simulates a player who builds everything as soon as it is allowed. The experience has to be enough for all levels, prices
/// may only contain goods that exist by then, and everything must be built in the end.
/// </summary>
public sealed class Progress : ContentRule
{
    private const string Castle = BuildingData.CastleId;

    /// <summary>Players below this castle level are new, and never have to wait long.</summary>
    private const int FirstWaitingLevel = 4;

    /// <summary>Longest construction time for new players, in seconds.</summary>
    private const int MaxFirstWait = 30;

    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var levels = gameData.GetDataBase<LevelsData>();
        var currencies = gameData.GetDataBase<CurrenciesData>();
        var built = gameData.GetBuildingData().ToDictionary(static building => building.Id, static _ => 0);
        var experience = 0L;
        built[Castle] = 1;
        // Any stops at the first building that takes a step, so the castle is brought up to date
        // after each single level. The keys are copied because TakeStep changes the dictionary
        // meanwhile. The loop ends, as each step brings a building closer to its maximum.
        while (built.Keys.ToArray().Any(TakeStep))
        {
            // One reward can be enough for several levels. The count is tested first, so that no
            // total is requested beyond the last level.
            while (built[Castle] < levels.XpLevels.Count && experience >= levels.GetTotalExperienceForLevel(built[Castle] + 1))
                built[Castle]++;
        }

        if (built[Castle] != levels.XpLevels.Count)
            errors.Add("LevelsData", 0, "XPLevels", $"there isn't enough experience to get beyond level {built[Castle]}");
        if (levels.XpLevels.Count != gameData.playerMaxLevel
            || gameData.playerMaxLevel != gameData.GetBuildingData(Castle)!.MaxLevel)
        {
            errors.Add("GameData", 0, "playerMaxLevel", "must be the last level of both the player and the castle");
        }

        foreach (var (id, level) in built.Where(step => step.Value < gameData.GetBuildingData(step.Key)!.MaxLevel))
            errors.Add("BuildingsFullData", 0, id, $"can't be upgraded beyond level {level}");

        // Raises a building by one level if its requirements are met, and returns whether it did.
        // Bad prices and long times are reported but don't stop the step, so the simulation goes
        // on and reports each of them once. The castle is refused here because it rises by
        // experience alone.
        bool TakeStep(string id)
        {
            if (id == Castle || built[id] >= gameData.GetBuildingData(id)!.MaxLevel)
                return false;

            var (prices, needs, rewards, seconds) = GetNextLevel(gameData, id, built[id]);
            if (needs.Any(need => built[need.BuildingId] < need.Level))
                return false;

            foreach (var price in prices.Where(price => currencies.GetDataById(price.Id)!.UnlockLevel > built[Castle]))
                errors.Add("BuildingsFullData", 0, id, $"level {built[id] + 1} costs {price.Id}, which isn't unlocked by then");
            if (built[Castle] < FirstWaitingLevel && seconds > MaxFirstWait)
            {
                errors.Add("BuildingsFullData", 0, id,
                    $"level {built[id] + 1} takes {seconds} s; the maximum for new players is {MaxFirstWait} s");
            }

            // This has to follow the checks, whose messages name the next level as the current one
            // plus 1.
            built[id]++;
            experience += rewards.Where(static reward => reward.Currency!.IsXp).Sum(static reward => reward.Amount);
            return true;
        }
    }

    private static (IReadOnlyList<CurrencyAmount> Prices, IReadOnlyList<RequiredBuildingData> Needs,
        IReadOnlyList<CurrencyAmount> Rewards, int Seconds) GetNextLevel(GameData gameData, string id, int level)
    {
        // Construction is described by the building itself, and later steps by its upgrade data,
        // where level 1 gives the step from 1 to 2.
        if (level == 0)
        {
            var building = gameData.GetBuildingData(id)!;
            return (building.PricesBuild, building.RequiredBuildings, building.AddCurrencyOnBuild, building.BuildTime);
        }

        var step = gameData.GetUpgradeBuildingData().First(data => data.Id == id + UpgradeBuildingData.NameEnd)
            .GetDataForLevel(level);
        return (step.UpgradePrices, step.RequiredBuildings, step.AddCurrencyOnUpgrade, step.BuildTime);
    }
}
