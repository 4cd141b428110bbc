using Game.Upgrades;
using Migration;

namespace Game.Saves;

/// <summary>
/// For lines whose many small levels have become few large ones. Whoever was in the midst of a new level gets all of it, and
/// so does who was just learning: nobody can do less than he has paid for.
/// </summary>
public sealed class StepsMergedMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IGameDataController _gameDataController = null!;

    [Inject]
    private readonly HeroTraining _training = null!;

    /// <summary>By technology, for each new level the last of the old ones that it stands for.</summary>
    public IReadOnlyDictionary<string, int[]> Technologies { get; init; } = new Dictionary<string, int[]>();

    /// <summary>The same for what the hero trains.</summary>
    public IReadOnlyDictionary<EUpgradeSequenceType, int[]> Skills { get; init; } = new Dictionary<EUpgradeSequenceType, int[]>();

    public override string HelpDescription => "Give the new level in which the old one lies";

    public override void Migrate(MigrationEventArgs args)
    {
        var record = _gameDataController.CurrentGameData;
        foreach (var (id, steps) in Technologies)
        {
            if (record.TechnologiesUpgrades.TryGetValue(id, out var line))
                (line.level, line.TimerActive) = (Merge(steps, line.level, line.TimerActive), false);
        }

        foreach (var line in record.MainPlayerUpgrades ?? [])
        {
            if (Skills.TryGetValue(line.Type, out var steps))
                (line.Level, line.TimerActive) = (Merge(steps, line.Level, line.TimerActive), false);
        }

        // He stands there already, as strong as the old numbers would make him today.
        foreach (var skill in Skills.Keys)
            _training.Hero?.ApplyCharacterUpgrade(skill);
    }

    private static int Merge(int[] steps, int level, bool isLearning)
    {
        var paid = level + (isLearning ? 1 : 0);
        return paid == 0 ? 0 : Math.Min(steps.Count(last => last < paid) + 1, steps.Length);
    }
}
