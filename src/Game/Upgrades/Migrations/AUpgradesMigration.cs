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

    /// <summary>The new level of each technology.</summary>
    public IReadOnlyDictionary<string, int> Upgrades { get; init; } = new Dictionary<string, int>();

    protected void Teach()
    {
        _research.MigrationUpgrades(Upgrades);
        foreach (var id in Upgrades.Keys.Where(_research.HasUpgradeSequenceDto))
            _lessons.Apply(id, disableEffects: true);
    }
}
