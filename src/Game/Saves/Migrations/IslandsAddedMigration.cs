using Game.World;
using Migration;

namespace Game.Saves;

/// <summary>Who had freed all islands, and began with the first again, goes on to those that came later.</summary>
public sealed class IslandsAddedMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IGameDataController _gameDataController = null!;

    [Inject]
    private readonly ISceneController _sceneController = null!;

    /// <summary>So many there were.</summary>
    public required int OldIslands { get; init; }

    public override string HelpDescription => "Lead players who had all islands to new ones";

    public override void Migrate(MigrationEventArgs args)
    {
        var record = _gameDataController.CurrentGameData;
        // Before the last one he may just have lost it for the first time.
        if (record.LastLevelIndex >= OldIslands - 1
            || !Enumerable.Range(0, OldIslands).All(record.CompleteLevelStarsCount.ContainsKey))
            return;
        record.LastLevelIndex = OldIslands;
        _sceneController.SetCurrentLevelIndex(OldIslands);
    }
}
