using Game.App;
using Game.Saves;
using Migration;

namespace Game.Battle;

/// <summary>
/// For new islands: players who had completed all islands and started again with the first continue with the new ones.
/// </summary>
public sealed class IslandsAddedMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IGameDataController _gameDataController = null!;

    [Inject]
    private readonly ISceneController _sceneController = null!;

    /// <summary>Number of islands before the new ones were added.</summary>
    public required int OldIslands { get; init; }

    public override string HelpDescription => "Lead players who had all islands to new ones";

    public override void Migrate(MigrationEventArgs args)
    {
        var record = _gameDataController.CurrentGameData;

        // Stars are also saved after a defeat, so a player at the last island may not have completed it yet.
        if (record.LastLevelIndex >= OldIslands - 1
            || !Enumerable.Range(0, OldIslands).All(record.CompleteLevelStarsCount.ContainsKey))
        {
            return;
        }

        record.LastLevelIndex = OldIslands;
        _sceneController.SetCurrentLevelIndex(OldIslands);
    }
}
