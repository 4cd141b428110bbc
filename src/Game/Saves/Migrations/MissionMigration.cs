using Migration;

namespace Game.Saves;

/// <summary>Sends players who are not yet at a mission some missions back.</summary>
public sealed class MissionMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IGameDataController _gameDataController = null!;

    /// <summary>Counted from 1, as the table does.</summary>
    public int BeforeMissionNumber { get; init; }

    public int BackSteps { get; init; }

    public override void Migrate(MigrationEventArgs args)
    {
        var record = _gameDataController.CurrentGameData;
        if (record.MissionIndex < BeforeMissionNumber - 1)
            record.MissionIndex = Math.Max(record.MissionIndex - BackSteps, 0);
    }
}

/// <summary>Sends players within a range of missions some missions back.</summary>
public sealed class MissionMigrationRange : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IGameDataController _gameDataController = null!;

    /// <summary>The first and the last mission index concerned.</summary>
    public (float X, float Y) Range { get; init; }

    public int BackSteps { get; init; }

    public override string HelpDescription =>
        "range logic : missionIndex >= range.x && missionIndex <= range.y";

    public override void Migrate(MigrationEventArgs args)
    {
        var record = _gameDataController.CurrentGameData;
        // Who only has a reward left to take has that mission behind him, and skips nothing for it.
        var waiting = record.HasMissionActiveReward ? 1 : 0;
        var done = record.MissionIndex + waiting;
        if (done >= Range.X && done <= Range.Y)
            record.MissionIndex = Math.Max(done - BackSteps - waiting, 0);
    }
}
