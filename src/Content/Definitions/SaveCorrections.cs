using Game.Saves;
using Game.Upgrades;

namespace Content.Definitions;

/// <summary>Leads saved games on where the tables have become others.</summary>
internal static class SaveCorrections
{
    /// <summary>
    /// Missions that a player has behind him, and how many more they are in the longer way of 1.1. From the last to the
    /// first, so that nobody who was led on is met again.
    /// </summary>
    private static readonly (int First, int Last, int More)[] Missions =
    [
        (127, 132, 59), (110, 126, 48), (103, 109, 45), (92, 102, 28), (77, 91, 24), (72, 76, 20), (70, 71, 18), (58, 69, 4),
        // Hut and smithy stand before the first apples that are sold.
        (8, 9, -1),
    ];

    /// <summary>
    /// The same for 1.3, which asks for some things sooner. Nobody misses one: he goes back to the first that he lacks, and what
    /// he has built or learned counts at once. From the first to the last, for the same reason.
    /// </summary>
    private static readonly (int First, int Last, int More)[] Reordered =
    [
        // The market hall.
        (80, 80, -1), (81, 81, -2), (82, 82, -3), (83, 83, -4),
        // What the eighth island asks for; whoever has freed it goes on.
        (95, 95, -1), (96, 97, -2), (98, 98, -3), (99, 99, -4), (103, 105, -1),
        // The ninth and the twelfth island.
        (109, 110, -1), (137, 142, -1),
        // The kiln's last level and its bricks, before the castle's eleventh.
        (156, 156, -1), (157, 157, -2), (158, 158, -3), (159, 160, -4),
    ];

    /// <summary>What comes sooner since 1.4: its number, and the one that it had.</summary>
    private static readonly (int Now, int Before)[] Sooner = [(135, 137), (151, 153), (169, 172), (174, 177), (181, 184)];

    /// <summary>The last of the small steps that each large one of 1.2 stands for.</summary>
    private static readonly Dictionary<string, int[]> Lessons = new()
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

    /// <inheritdoc cref="Lessons"/>
    private static readonly Dictionary<EUpgradeSequenceType, int[]> Skills = new()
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
            Technologies = Lessons,
            Skills = Skills,
        });
        Lead(Missions, "1.1.0");
        Lead(Reordered, "1.3.0");
        // Who has passed its place without it goes back there.
        Lead([.. from task in Sooner from done in Enumerable.Range(task.Now, task.Before - task.Now)
            select (done, done, task.Now - 1 - done)], "1.4.0");
        // Some levels take more than they did, others less: nobody falls behind the one that he has, or gains one by that.
        assets.Add(Folder + "Levels",
            new ExperienceMigration { Name = "Levels", VersionString = "1.4.0", XpCurrency = "Xp", XpMul = 1 });

        void Lead((int First, int Last, int More)[] ways, string version)
        {
            foreach (var (first, last, more) in ways)
            {
                var name = $"Missions{version}.{first}";
                assets.Add(Folder + name,
                    new MissionMigrationRange { Name = name, VersionString = version, Range = (first, last), BackSteps = -more });
            }
        }
    }
}
