/*
 * Checks the player's buildings against level limits and, if one exceeds its limit, lets the base
 * class give the technologies.
 */
using Game.Buildings;
using Migration;

namespace Game.Upgrades;

/// <summary>Gives technologies to players who have a building above a certain level.</summary>
public sealed class UpgradesAddBuildingLevelMigration : AUpgradesMigration
{
    [Inject]
    private readonly IBuildingsProvider _buildingsProvider = null!;

    /// <summary>
    /// The key is a building's id, the value the level it must exceed.
    /// </summary>
    public IReadOnlyDictionary<string, int> Buildings { get; init; } = new Dictionary<string, int>();

    public override string HelpDescription =>
        "If the any building level is higher than X - give a list of sequences and their level.";

    public override void Migrate(MigrationEventArgs args)
    {
        // One building is enough. One that isn't found never counts.
        if (Buildings.Any(building => _buildingsProvider.GetBuildingViewById(building.Key)?.Level > building.Value))
            GiveUpgrades();
    }
}
