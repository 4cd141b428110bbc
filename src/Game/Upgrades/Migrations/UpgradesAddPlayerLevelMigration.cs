/*
 * Compares the level that follows from the player's experience with a limit and lets the base
 * class give the technologies above it.
 */
using Game.World;
using Migration;

namespace Game.Upgrades;

/// <summary>Gives technologies to players above a certain level.</summary>
public sealed class UpgradesAddPlayerLevelMigration : AUpgradesMigration
{
    [Inject]
    private readonly IPlayerService _playerService = null!;

    /// <summary>
    /// Must be exceeded: with 10, players get the technologies from level 11.
    /// </summary>
    public int PlayerLevel { get; init; }

    public override string HelpDescription =>
        "If the player's level is higher than X - give a list of sequences and their level.";

    public override void Migrate(MigrationEventArgs args)
    {
        if (_playerService.GetLevelByXp(out _) > PlayerLevel)
            GiveUpgrades();
    }
}
