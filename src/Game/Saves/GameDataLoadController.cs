using Game.App;

namespace Game.Saves;

public interface IGameDataLoadController
{
    LoadedData CurrentGameData { get; }

    /// <summary>Whether the player has progressed further in the cloud copy than in the local game.</summary>
    bool IsCloudResolveGameDataCondition(GameDataVo local, GameDataVo cloud);

    /// <summary>
    /// Whether the cloud copy was already compared with the local game, and the player has chosen one of them if he had to.
    /// This is done once per run, and again if another device has written the copy.
    /// </summary>
    bool IsCloudCopyCompared { get; set; }

    /// <summary>Whether another device has written the copy, so that it may contain hours of play that this game lacks.</summary>
    bool IsCloudCopyForeign { get; }

    /// <summary>
    /// Called when the player has chosen one of the two games. From now on, saving it overwrites the cloud copy.
    /// </summary>
    void ReplaceCloudCopy();

    /// <summary>Loads the saved game or creates a new one. <paramref name="result"/> is called before this returns.</summary>
    void LoadGameData(Action<bool>? result = null);

    Task<GameDataVo?> LoadCloudData();

    /// <summary>Switches to a new game. The next save keeps the file of the old one under another name.</summary>
    void Reset();

    /// <summary>
    /// Switches to another saved game and saves it immediately. The file of the old one is kept under another name.
    /// </summary>
    /// <returns>Whether it could be written.</returns>
    bool SetCloudSave(GameDataVo record);
}

/// <summary>Holds the current saved game for the whole run of the program.</summary>
public sealed class GameDataLoadController(
    IGameDataDao gameDataDao,
    ISceneController sceneController,
    IDataMigrationService dataMigrationService,
    ICloudDataController cloudDataController,
    Clock clock)
    : IGameDataLoadController
{
    public LoadedData CurrentGameData { get; private set; }

    public bool IsCloudCopyCompared
    {
        get => field && cloudDataController.IsCopyKnown;
        set;
    }

    public bool IsCloudCopyForeign => cloudDataController.IsCopyFromOtherDevice;

    public void ReplaceCloudCopy()
    {
        IsCloudCopyCompared = true;
        cloudDataController.AllowOverwritingCopy();
    }

    public bool IsCloudResolveGameDataCondition(GameDataVo local, GameDataVo cloud)
    {
        Log.Info("IsCloudResolveGameDataCondition "
            + $"local.MissionIndex = {local.MissionIndex}; cloud.MissionIndex = {cloud.MissionIndex}");
        return local.MissionIndex < cloud.MissionIndex;
    }

    public void LoadGameData(Action<bool>? result = null)
    {
        dataMigrationService.Migrate();
        var record = gameDataDao.Load();
        var isNewGame = record is null;
        Log.Info($"LoadLocalData gameData is NULL : {isNewGame}");
        if (isNewGame)
            Log.Info("loaded data is null create from default setting");

        SetCurrentGame(record ?? CreateDefault(), isNewGame);
        if (isNewGame)
            Log.Info("LoadGameData apply DefaultData");

        result?.Invoke(true);
    }

    public Task<GameDataVo?> LoadCloudData() => cloudDataController.LoadCloudData();

    public void Reset() => Replace(CreateDefault(), isDefault: true);

    public bool SetCloudSave(GameDataVo record)
    {
        Replace(record, isDefault: false);
        return gameDataDao.SaveImmediate(record);
    }

    private void Replace(GameDataVo record, bool isDefault)
    {
        gameDataDao.Keep("replaced");
        SetCurrentGame(record, isDefault);
    }

    private void SetCurrentGame(GameDataVo record, bool isDefault)
    {
        record.CheckNullData();
        CurrentGameData = new LoadedData(record, isDefault);
        sceneController.SetCurrentLevelIndex(record.LastLevelIndex);
    }

    private GameDataVo CreateDefault() => new()
    {
        CreateAccountDateTime = clock.UtcNow,
        UtcTime = clock.UtcNow,
        LevelPlayerVirtual = 1,
        PlayedSeconds = 0,
    };
}
