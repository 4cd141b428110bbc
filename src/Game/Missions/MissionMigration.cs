using Game.Saves;
using Migration;

namespace Game.Missions;

/// <summary>Base class for migrations that send players back by some missions.</summary>
public abstract class AMissionMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IGameDataController _gameDataController = null!;

    public int BackSteps { get; init; }

    public override void Migrate(MigrationEventArgs args)
    {
        var record = _gameDataController.CurrentGameData;

        // If only the reward is left to be collected, the mission counts as completed. Collecting it will also increase the
        // index, so that is set to one less.
        var pendingRewards = record.HasMissionActiveReward ? 1 : 0;
        var completedMissions = record.MissionIndex + pendingRewards;
        if (IsAffected(completedMissions))
            record.MissionIndex = Math.Max(completedMissions - BackSteps - pendingRewards, 0);
    }

    /// <param name="completedMissions">Number of completed missions, which is the index of the current one.</param>
    protected abstract bool IsAffected(int completedMissions);
}

/// <summary>Sends players who haven't reached a certain mission back by some missions.</summary>
public sealed class MissionMigration : AMissionMigration
{
    /// <summary>Number of the mission that the players haven't reached, starting from 1 as in the table.</summary>
    public int BeforeMissionNumber { get; init; }

    protected override bool IsAffected(int completedMissions) => completedMissions < BeforeMissionNumber - 1;
}

/// <summary>Sends players back by some missions if their current mission is in a certain range.</summary>
public sealed class MissionMigrationRange : AMissionMigration
{
    /// <summary>Indexes of the first and the last mission in the range.</summary>
    public (float X, float Y) Range { get; init; }

    public override string HelpDescription =>
        "range logic : missionIndex >= range.x && missionIndex <= range.y";

    protected override bool IsAffected(int completedMissions) => completedMissions >= Range.X && completedMissions <= Range.Y;
}
