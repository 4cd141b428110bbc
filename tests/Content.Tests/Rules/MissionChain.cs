/*
 * Walks through the missions in table order and carries along what they have led to so far: the
 * highest player level asked for, and the technologies asked for up to their last level. Each
 * mission is tested against that state, and one that sells goods also against the prices of the
 * missions right after it. NeededLevel finds the level a mission requires, and uses CastleLevel to
 * trace buildings back to the castle.
 */
using Game.Balancing;
using Game.Goods;
using Game.Missions;
using Game.Tables;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;

namespace Content.Tests.Rules;

/// <summary>
/// No mission needs a player level or a recipe that the missions before it don't lead to, or sells goods that the next ones
/// cost.
/// </summary>
public sealed class MissionChain : ContentRule
{
    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var missions = gameData.GetDataBase<MissionsData>().MissionsDatas;
        var level = 1;
        var learned = new HashSet<string>();
        for (var i = 0; i < missions.Count; i++)
        {
            var mission = missions[i];
            if (mission.Number != i + 1)
                errors.Add("MissionsData", i + 1, "Number", "must be the number of the row");
            // This comes before the test below, so a mission that asks for a level also leads to
            // it. A later mission with a lower level doesn't reduce what was reached.
            if (mission.MissionType == MissionTypes.GetLevelX)
                level = Math.Max(level, int.Parse(mission.ParamX));
            var neededLevel = NeededLevel(gameData, mission);
            if (neededLevel > level)
            {
                errors.Add("MissionsData", i + 1, "ParamX",
                    $"needs level {neededLevel}, but the missions before it only lead to {level}");
            }

            switch (mission.MissionType)
            {
                case MissionTypes.UpgradeSequenceXToLevelY:
                    var levels = gameData.GetDataBase<TechnologiesData>().TechnoData.TechnoSequencesData[mission.ParamX];
                    // Only the whole sequence counts as learned: if it has 5 levels, a mission for
                    // level 4 adds nothing.
                    if (int.Parse(mission.ParamY) >= levels.Length)
                        learned.Add(mission.ParamX);
                    break;
                case MissionTypes.GetXResOfTypeY:
                    // The pattern picks the first missing technology, so a mission gets one error
                    // even if it lacks several.
                    if (NeededTechnologies(gameData, mission.ParamY).Except(learned).ToArray() is [var missing, ..])
                    {
                        errors.Add("MissionsData", i + 1, "ParamY",
                            $"needs all levels of {missing}, which no mission before it asks for");
                    }

                    break;
                case MissionTypes.SpendXResOfTypeYInZ:
                    var nextMissions = missions.Skip(i + 1).Take(MissionsController.MissionsToSaveFor);
                    if (nextMissions.SelectMany(next => Prices(gameData, next)).Any(price => price.Id == mission.ParamY))
                        errors.Add("MissionsData", i + 1, "ParamY", $"sells {mission.ParamY}, which the next missions cost");
                    break;
            }
        }
    }

    /// <summary>
    /// Returns the highest level that any parameter of the mission requires, or 1 if none requires
    /// more.
    /// </summary>
    internal static int NeededLevel(GameData gameData, MissionData mission)
    {
        var needed = 1;
        string[] cells = [mission.ParamX, mission.ParamY, mission.ParamZ];
        // Zip pairs the declared parameter kinds with the cells in the order X, Y, Z and stops at
        // the shorter list, so cells without a declared parameter are ignored.
        foreach (var (kind, cell) in NamedTypes.Of<Mission>()[mission.MissionType].Parameters.Zip(cells))
        {
            // For skills, ParamY has to be at least 2, since level 2 reads element 0 of the
            // sequence.
            needed = Math.Max(needed, kind switch
            {
                ReferenceKind.Currency => gameData.GetDataBase<CurrenciesData>().GetDataById(cell)!.UnlockLevel,
                ReferenceKind.Building => CastleLevel(gameData, cell,
                    mission.MissionType == MissionTypes.UpgradeBuildingXToLevelY ? int.Parse(mission.ParamY) : 1),
                // The hero has the first level of each skill from the start, so the sequence begins with the second.
                ReferenceKind.UpgradeLine => gameData.GetUpgradeSequences().First(line => $"{line.Type}" == cell)
                    .Sequence[int.Parse(mission.ParamY) - 2].RequiredPlayerLevel,
                _ => 1,
            });
        }

        return needed;
    }

    /// <summary>
    /// Collects the technologies of every offered recipe that makes the dish, in all kitchens and
    /// at all levels. If two recipes make it, the technologies of both are required. A dish without
    /// a recipe gives an empty result, and so no error.
    /// </summary>
    private static IEnumerable<string> NeededTechnologies(GameData gameData, string dish)
    {
        var recipes = gameData.GetDataBase<RecipesData>();
        return recipes.BuildingsRecipeData.Values.SelectMany(static kitchen => kitchen.RecipesByLevel.Values)
            .SelectMany(static offered => offered)
            .Where(recipe => recipes.Recipes[recipe.RecipeBld].OutResources!.Id == dish)
            .SelectMany(static recipe => recipe.RequiredTechnology);
    }

    private static IReadOnlyList<CurrencyAmount> Prices(GameData gameData, MissionData mission) => mission.MissionType switch
    {
        MissionTypes.BuildBuildingX => gameData.GetBuildingData(mission.ParamX)!.PricesBuild,
        MissionTypes.UpgradeBuildingXToLevelY => Upgrade(gameData, mission.ParamX, int.Parse(mission.ParamY)).UpgradePrices,
        _ => [],
    };

    /// <summary>
    /// Upgrades are stored under the level they start from, so the upgrade to level 3 is found with
    /// 2.
    /// </summary>
    private static UpgradeBuilding Upgrade(GameData gameData, string building, int level) =>
        gameData.GetUpgradeBuildingData().First(data => data.Id == building + UpgradeBuildingData.NameEnd)
            .GetDataForLevel(level - 1);

    /// <summary>
    /// Follows the requirements recursively until they reach the castle, and returns the highest
    /// castle level found. If a bakery needs a mill of level 2, and that needs castle level 5, the
    /// result is 5; without requirements it is 1. Buildings that require each other in a circle
    /// would make this recurse without end.
    /// </summary>
    private static int CastleLevel(GameData gameData, string building, int level)
    {
        IReadOnlyList<RequiredBuildingData> needs = level == 1
            ? gameData.GetBuildingData(building)!.RequiredBuildings
            : Upgrade(gameData, building, level).RequiredBuildings;
        return needs.Select(need => need.BuildingId == BuildingData.CastleId
            ? need.Level
            : CastleLevel(gameData, need.BuildingId, need.Level)).DefaultIfEmpty(1).Max();
    }
}
