using Game.Saves;

namespace Game.Upgrades;

/// <summary>
/// Base class for migrations that give technologies to players who would already have them with the new balance.
/// </summary>
public abstract class AUpgradesMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IUpgradeTechnologiesSequenceController _research = null!;

    [Inject]
    private readonly TechnologyPurchases _lessons = null!;

    /// <summary>The new level of each technology. Players who have learned more keep it.</summary>
    public IReadOnlyDictionary<string, int> Upgrades { get; init; } = new Dictionary<string, int>();

    protected void Teach()
    {
        var missing = Upgrades.Where(upgrade => !IsLearned(upgrade.Key, upgrade.Value)).ToDictionary();
        _research.MigrationUpgrades(missing);
        foreach (var id in missing.Keys.Where(_research.HasUpgradeSequenceDto))
            _lessons.Apply(id, disableEffects: true);
    }

    private bool IsLearned(string id, int level) =>
        _research.HasUpgradeSequenceDto(id) && _research.GetOrCreateUpgradeSequenceDto(id).level >= level;
}
