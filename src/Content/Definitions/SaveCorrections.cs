using Engine.Storage;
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
        foreach (var (first, last, more) in Missions)
        {
            var name = $"Missions{first}";
            assets.Add(Folder + name,
                new MissionMigrationRange { Name = name, VersionString = "1.1.0", Range = (first, last), BackSteps = -more });
        }
    }
}
