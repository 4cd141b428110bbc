using Engine.Storage;
using Game.Saves;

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

    public static void AddTo(Assets assets)
    {
        const string Folder = "Game/BalanceMigrations/";
        assets.Add(Folder + "Islands", new IslandsAddedMigration { Name = "Islands", VersionString = "1.1.0", OldIslands = 20 });
        foreach (var (first, last, more) in Missions)
        {
            var name = $"Missions{first}";
            assets.Add(Folder + name,
                new MissionMigrationRange { Name = name, VersionString = "1.1.0", Range = (first, last), BackSteps = -more });
        }
    }
}
