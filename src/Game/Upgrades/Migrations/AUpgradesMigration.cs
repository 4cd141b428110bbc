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
    private readonly TechnologyPurchases _technologyPurchases = null!;

    /// <summary>The new level of each technology. Players who have learned more keep it.</summary>
    public IReadOnlyDictionary<string, int> Upgrades { get; init; } = new Dictionary<string, int>();

    protected void GiveUpgrades()
    {
        foreach (var (id, level) in Upgrades)
        {
            var learnedLevel = _research.HasUpgradeSequenceDto(id) ? _research.GetOrCreateUpgradeSequenceDto(id).level : 0;

            // Levels are given one by one, since each has its own effect.
            for (var nextLevel = learnedLevel + 1; nextLevel <= level; nextLevel++)
            {
                _research.MigrationUpgrades(new Dictionary<string, int> { [id] = nextLevel });
                if (_research.HasUpgradeSequenceDto(id))
                    _technologyPurchases.Apply(id, disableEffects: true);
            }
        }
    }
}
