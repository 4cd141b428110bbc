using Game.Saves;
using Migration;

namespace Game.Upgrades;

/// <summary>
/// Converts the levels of upgrades whose many small levels were merged into fewer large ones. Players who had reached or
/// started any part of a new level get all of it, so that they never lose what they have paid for.
/// </summary>
public sealed class StepsMergedMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IGameDataController _gameDataController = null!;

    [Inject]
    private readonly HeroUpgrades _heroUpgrades = null!;

    /// <summary>For each technology, the last old level that is part of each new level.</summary>
    public IReadOnlyDictionary<string, int[]> Technologies { get; init; } = new Dictionary<string, int[]>();

    /// <summary>For each of the hero's upgrades, the last old level that is part of each new level.</summary>
    public IReadOnlyDictionary<EUpgradeSequenceType, int[]> Skills { get; init; } = new Dictionary<EUpgradeSequenceType, int[]>();

    public override string HelpDescription => "Give the new level in which the old one lies";

    public override void Migrate(MigrationEventArgs args)
    {
        var record = _gameDataController.CurrentGameData;
        foreach (var (id, lastOldLevels) in Technologies)
        {
            if (record.TechnologiesUpgrades.TryGetValue(id, out var line))
            {
                line.level = GetMergedLevel(lastOldLevels, line.level, line.TimerActive);
                line.TimerActive = false;
            }
        }

        foreach (var line in record.MainPlayerUpgrades ?? [])
        {
            if (Skills.TryGetValue(line.Type, out var lastOldLevels))
            {
                line.Level = GetMergedLevel(lastOldLevels, line.Level, line.TimerActive);
                line.TimerActive = false;
            }
        }

        // The hero was already created, with the effects of the old levels.
        foreach (var skill in Skills.Keys)
            _heroUpgrades.Hero?.ApplyCharacterUpgrade(skill);
    }

    private static int GetMergedLevel(int[] lastOldLevels, int level, bool isLearning)
    {
        var paidLevel = level + (isLearning ? 1 : 0);
        if (paidLevel == 0)
            return 0;

        var completeLevels = lastOldLevels.Count(last => last < paidLevel);
        return Math.Min(completeLevels + 1, lastOldLevels.Length);
    }
}
