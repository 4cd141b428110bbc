using Game.Battle;
using Game.Goods;
using Game.Missions;
using Game.Saves;
using Game.Upgrades;

namespace Content.Definitions;

/// <summary>Adapts the progress in saved games of older versions to changes in the tables.</summary>
internal static class SaveMigrations
{
    /// <summary>
    /// Ranges of completed missions, and by how much their numbers changed in 1.1, which added missions. The changes are
    /// applied from last to first, so that a game that was moved on doesn't fall into the next range as well.
    /// </summary>
    private static readonly (int First, int Last, int Change)[] ChangedMissions =
    [
        (127, 132, 59), (110, 126, 48), (103, 109, 45), (92, 102, 28), (77, 91, 24), (72, 76, 20), (70, 71, 18), (58, 69, 4),
        // The hut and the smithy now come before the first sale of apples.
        (8, 9, -1),
    ];

    /// <summary>
    /// The same for 1.3, in which some missions come earlier. Players go back to the first one that they haven't done. What
    /// they have built or learned already counts at once. From first to last, so that no range applies to a game twice.
    /// </summary>
    private static readonly (int First, int Last, int Change)[] ReorderedMissions =
    [
        // The market hall.
        (80, 80, -1), (81, 81, -2), (82, 82, -3), (83, 83, -4),
        // Missions for the eighth island. Players who have freed it go on.
        (95, 95, -1), (96, 97, -2), (98, 98, -3), (99, 99, -4), (103, 105, -1),
        // The ninth and the twelfth island.
        (109, 110, -1), (137, 142, -1),
        // The last level of the kiln and its bricks, before the eleventh level of the castle.
        (156, 156, -1), (157, 157, -2), (158, 158, -3), (159, 160, -4),
    ];

    /// <summary>Missions that come earlier since 1.4.</summary>
    private static readonly (int NewNumber, int OldNumber)[] MissionsMovedForward =
        [(135, 137), (151, 153), (169, 172), (174, 177), (181, 184)];

    /// <summary>Levels that were merged in 1.2: for each new level, the last old one that it replaces.</summary>
    private static readonly Dictionary<string, int[]> MergedTechnologyLevels = new()
    {
        ["tech_wood_price"] = [1, 3, 6],
        ["tech_hero_speed"] = [2, 3],
        ["tech_woodcutter_attack"] = [1, 4, 6, 10],
        ["tech_buyer_orders"] = [2, 4, 8, 12],
        ["tech_apple_store"] = [2, 6, 12],
        ["tech_stone_price"] = [1, 3, 6],
        ["tech_chest_coins"] = [1, 3],
        ["tech_woodcutter_speed"] = [2, 4, 7, 10],
        ["tech_porter_stack"] = [2, 4, 8, 12],
        ["tech_regrowth"] = [1, 3],
        ["tech_boost_time"] = [1, 3],
        ["tech_ballista_attack"] = [1, 3],
        ["tech_ballista_reload"] = [1, 3],
        ["tech_baking"] = [2, 4, 6],
    };

    /// <inheritdoc cref="MergedTechnologyLevels"/>
    private static readonly Dictionary<EUpgradeSequenceType, int[]> MergedSkillLevels = new()
    {
        [EUpgradeSequenceType.Damage] = [1, 2, 4, 6, 9, 13, 19, 26, 35, 48],
        [EUpgradeSequenceType.Health] = [1, 2, 4, 6, 9, 13, 18, 25, 35, 48],
        [EUpgradeSequenceType.Speed] = [2, 4, 8],
    };

    public static void AddTo(Assets assets)
    {
        const string Folder = "Game/BalanceMigrations/";
        assets.Add(Folder + "Islands", new IslandsAddedMigration { Name = "Islands", VersionString = "1.1.0", OldIslands = 20 });
        assets.Add(Folder + "Steps", new StepsMergedMigration
        {
            Name = "Steps",
            VersionString = "1.2.0",
            Technologies = MergedTechnologyLevels,
            Skills = MergedSkillLevels,
        });
        AddMissionMigrations(ChangedMissions, "1.1.0");
        AddMissionMigrations(ReorderedMissions, "1.3.0");

        // Players who are past the new position of such a mission without having done it go back to it.
        var passedMissions =
            from mission in MissionsMovedForward
            from current in Enumerable.Range(mission.NewNumber, mission.OldNumber - mission.NewNumber)
            select (First: current, Last: current, Change: mission.NewNumber - 1 - current);
        AddMissionMigrations([.. passedMissions], "1.4.0");

        // The experience needed for each level has changed. Players keep their level.
        assets.Add(Folder + "Levels",
            new ExperienceMigration { Name = "Levels", VersionString = "1.4.0", XpCurrency = "Xp", XpMul = 1 });

        void AddMissionMigrations((int First, int Last, int Change)[] ranges, string version)
        {
            foreach (var (first, last, change) in ranges)
            {
                var name = $"Missions{version}.{first}";
                assets.Add(Folder + name, new MissionMigrationRange
                {
                    Name = name,
                    VersionString = version,
                    Range = (first, last),
                    BackSteps = -change,
                });
            }
        }
    }
}
