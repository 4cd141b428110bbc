using Game.World;
using Migration;

namespace Game.Upgrades;

/// <summary>Gives technologies to players above a certain level.</summary>
public sealed class UpgradesAddPlayerLevelMigration : AUpgradesMigration
{
    [Inject]
    private readonly IPlayerService _playerService = null!;

    public int PlayerLevel { get; init; }

    public override void Migrate(MigrationEventArgs args)
    {
        if (_playerService.GetLevelByXp(out _) > PlayerLevel)
            Teach();
    }
}
