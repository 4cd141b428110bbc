/*
 * Calls the inherited Teach only for players whose experience puts them above a set level.
 */
using Game.World;
using Migration;

namespace Game.Saves;

/// <summary>For players beyond a level.</summary>
public sealed class UpgradesAddPlayerLevelMigration : AUpgradesMigration
{
    [Inject]
    private readonly IPlayerService _playerService = null!;

    public int PlayerLevel { get; init; }

    public override void Migrate(MigrationEventArgs args)
    {
        // With PlayerLevel 5, level 5 is left out and 6 qualifies.
        if (_playerService.GetLevelByXp(out _) > PlayerLevel)
            Teach();
    }
}
