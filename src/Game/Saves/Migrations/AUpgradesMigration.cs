using Game.Upgrades;

namespace Game.Saves;

/// <summary>Teaches technologies to players who would have had them long ago.</summary>
public abstract class AUpgradesMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IUpgradeTechnologiesSequenceController _research = null!;

    [Inject]
    private readonly TechnologyLessons _lessons = null!;

    /// <summary>The level that each technology gets.</summary>
    public IReadOnlyDictionary<string, int> Upgrades { get; init; } = new Dictionary<string, int>();

    protected void Teach()
    {
        _research.MigrationUpgrades(Upgrades);
        foreach (var id in Upgrades.Keys.Where(_research.HasUpgradeSequenceDto))
            _lessons.Apply(id, disableEffects: true);
    }
}
