using Game.Online;
using Game.World;

namespace Game.Saves;

public interface IGameDataLoadController
{
    LoadedData CurrentGameData { get; }

    /// <summary>The cloud copy is further on than the local one.</summary>
    bool IsCloudResolveGameDataCondition(GameDataVo local, GameDataVo cloud);

    /// <summary>Once in a run is enough, unless another machine writes meanwhile.</summary>
    bool IsCloudCopyCompared { get; set; }

    /// <summary>It was written elsewhere, so that hours may lie in it that this game doesn't have.</summary>
    bool IsCloudCopyForeign { get; }

    /// <summary>The player has chosen: from now on copies of his game take its place.</summary>
    void ReplaceCloudCopy();

    /// <summary>Loads the saved game, or begins a new one. The result is told before this returns.</summary>
    void LoadGameData(Action<bool>? result = null);

    Task<GameDataVo?> LoadCloudData();

    void Reset();

    /// <summary>Goes on with another saved game, and keeps it at once.</summary>
    /// <returns>Whether it could be written.</returns>
    bool SetCloudSave(GameDataVo record);
}

/// <summary>Holds the one current record from the start of the program to its end.</summary>
public sealed class GameDataLoadController(IGameDataDao gameDataDao, ISceneController sceneController,
    IDataMigrationService dataMigrationService, ICloudDataController cloudDataController, Clock clock)
    : IGameDataLoadController
{
    public LoadedData CurrentGameData { get; private set; }

    public bool IsCloudCopyCompared
    {
        get => field && cloudDataController.IsCopyKnown;
        set;
    }

    public bool IsCloudCopyForeign => cloudDataController.IsCopyForeign;

    public void ReplaceCloudCopy() => cloudDataController.ReplaceCopy();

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
        Log.Info($"LoadLocalData gameData is NULL : {record is null}");
        if (record is null)
            Log.Info("loaded data is null create from default setting");
        Use(record ?? CreateDefault(), record is null);
        if (record is null)
            Log.Info("LoadGameData apply DefaultData");
        result?.Invoke(true);
    }

    public Task<GameDataVo?> LoadCloudData() => cloudDataController.LoadCloudData();

    public void Reset() => Use(CreateDefault(), true);

    public bool SetCloudSave(GameDataVo record)
    {
        Use(record, false);
        gameDataDao.Finish();
        return gameDataDao.SaveImmediate(record);
    }

    private void Use(GameDataVo record, bool isDefault)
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
