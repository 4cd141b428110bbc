using Game.Online;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Saves;

public interface IGameDataController
{
    /// <summary>
    /// What this scene plays with, from its start to its end, even where the player has chosen to go on with another one.
    /// </summary>
    GameDataVo CurrentGameData { get; }

    /// <summary>What the player goes on with, with the time and the island stamped on it.</summary>
    GameDataVo GetCurrentGameDataForSaveOnly();

    void LoadGameData(Action<bool>? result = null);

    Observable<Unit> OnReset { get; }

    /// <summary>Tells at once if the record was handed out before.</summary>
    Observable<LoadedData> OnSetLoadedData { get; }

    bool IsDefaultData { get; }

    /// <summary>Asks for a save. Many requests become one write, a few seconds after the first.</summary>
    void Save();

    /// <summary>For what nobody could win back: it is written with this frame.</summary>
    void SaveAtOnce();

    /// <summary>The player begins anew.</summary>
    void Reset();

    /// <summary>Lets all take up where the saved game left off.</summary>
    void ApplyGameData();

    NoAdsOfferVo GetNoAdsOffer();

    void SetBlockSave(bool value);

    bool ConditionSaveCloudData();

    GameDataVo GetLastGameData();
}

/// <summary>Hands out the saved game in a scene, and writes it when something has changed.</summary>
public sealed class GameDataController(GameData gameData, SignalBus signalBus,
    IGameDataLoadController gameDataLoadController, Lazy<IReadOnlyList<IReset>> resets,
    Lazy<IReadOnlyList<ISetLoadedData>> dataSetters, IGameDataDao gameDataDao, ISceneController sceneController,
    IApplicationState applicationState, IBalanceMigrationService balanceMigrationService,
    ICloudDataController cloudDataController, Clock clock)
    : IGameDataController, IInitialize, ILateTick, IDisposable
{
    private const int SECONDS_SAVE_DELTA = 5;

    private readonly Subject<Unit> _onReset = new();
    private readonly Subject<LoadedData> _onSetLoadedData = new();
    private readonly SaveRequest _local = new();
    private readonly SaveRequest _cloud = new();
    private DisposableBag _disposable;
    private GameDataVo? _lastGameData;
    private LoadedData? _given;
    private bool _isBlockSave;
    private bool _isBlockSaveExternal;
    private double _accumulatedTime;

    public GameDataVo CurrentGameData => (_given ?? gameDataLoadController.CurrentGameData).GameDataVo;

    public Observable<Unit> OnReset => _onReset;

    public Observable<LoadedData> OnSetLoadedData =>
        _given is { } given ? Observable.Return(given) : _onSetLoadedData;

    public bool IsDefaultData => (_given ?? gameDataLoadController.CurrentGameData).IsDefaultData;

    /// <summary>The one to save. Null while the game starts.</summary>
    private GameDataVo? Kept => gameDataLoadController.CurrentGameData.GameDataVo;

    public void Initialize()
    {
        signalBus.Subscribe<SignalSaveGame>(Save);
        applicationState.OnApplicationPause.Subscribe(paused =>
        {
            if (paused)
                SaveAndBlock();
            else
                _isBlockSave = false;
        }).AddTo(ref _disposable);
        applicationState.OnApplicationQuit.Subscribe(_ => SaveAndBlock()).AddTo(ref _disposable);
    }

    public void LateTick()
    {
        if (_isBlockSaveExternal)
            return;
        _accumulatedTime += clock.Delta;
        if (_isBlockSave || Kept is null || !_local.IsDue(_accumulatedTime, SECONDS_SAVE_DELTA))
            return;
        if (_local.IsUrgent)
            SaveNow();
        else if (gameDataDao.IsSaveInProgress)
            return;
        else
            SaveMeanwhile();
        TrySaveCloudData(_lastGameData!);
    }

    public void Dispose()
    {
        // The next level asks for a save as well, but the window may be closed before it stands.
        if (!applicationState.IsApplicationQuit)
            SaveAndBlock();
        _disposable.Dispose();
    }

    public GameDataVo GetCurrentGameDataForSaveOnly()
    {
        var record = Kept!;
        record.UtcTime = clock.UtcNow;
        if (sceneController.CurrentLevelIndex != GetIsland(record))
            record.LastLevelIndex = sceneController.CurrentLevelIndex;
        return record;
    }

    public void LoadGameData(Action<bool>? result = null) => gameDataLoadController.LoadGameData(result);

    public void Save()
    {
        _local.Ask(_accumulatedTime);
        _cloud.Ask(_accumulatedTime);
    }

    public void SaveAtOnce()
    {
        Save();
        _local.Hurry();
    }

    public void Reset()
    {
        Log.Info("Reset()");
        gameDataLoadController.Reset();
        foreach (var reset in resets.Value)
            reset.Reset();
        Save();
        _onReset.OnNext(Unit.Default);
    }

    public void ApplyGameData()
    {
        var loaded = gameDataLoadController.CurrentGameData;
        _given = loaded;
        var record = loaded.GameDataVo;
        // Somebody may have edited the numbers.
        record.MissionIndex = Math.Max(record.MissionIndex, 0);
        record.LastLevelIndex = Math.Max(record.LastLevelIndex, 0);
        sceneController.SetCurrentLevelIndex(GetIsland(record));
        foreach (var receiver in dataSetters.Value)
        {
            try
            {
                receiver.SetLoadedData(record, loaded.IsDefaultData);
            }
            catch (Exception exception)
            {
                // The others still get their data, and nothing of the record is lost.
                Log.Exception(exception, receiver);
            }
        }

        _onSetLoadedData.OnNext(loaded);
        balanceMigrationService.Migrate(record, loaded.IsDefaultData);
    }

    public NoAdsOfferVo GetNoAdsOffer() => GetCurrentGameDataForSaveOnly().NoAdsOffer;

    public void SetBlockSave(bool value) => _isBlockSaveExternal = value;

    public bool ConditionSaveCloudData() =>
        Kept is { } record && ((gameData.cloudSaveConditionHasPurchase && record.PurchasesProductId.Count > 0)
            || record.PlayerLevel >= gameData.cloudSaveConditionMinPlayerLevel
            || (gameData.cloudSaveConditionHasLocalSaveError && gameDataDao.HasFireSaveImmediateException));

    public GameDataVo GetLastGameData() => _lastGameData ??= GetCurrentGameDataForSaveOnly();

    /// <summary>
    /// Beyond the last island the first comes again. How far he has come stays in the record: the next tables may have more.
    /// </summary>
    private int GetIsland(GameDataVo record) =>
        record.LastLevelIndex < sceneController.GetSceneOrder().Count ? record.LastLevelIndex : 0;

    private void SaveNow()
    {
        gameDataDao.Finish();
        _lastGameData = GetCurrentGameDataForSaveOnly();
        _local.Clear();
        if (!gameDataDao.SaveImmediate(_lastGameData))
            TryAgain();
    }

    /// <summary>The game goes on while the disk is at work.</summary>
    private void SaveMeanwhile()
    {
        _lastGameData = GetCurrentGameDataForSaveOnly();
        _local.Clear();
        gameDataDao.SaveCompleted += () =>
        {
            if (gameDataDao.SaveFault is not null)
                TryAgain();
        };
        gameDataDao.Save(_lastGameData);
        // Each run in virtual time is like the last, however fast the disk is.
        if (clock.IsVirtual)
            gameDataDao.Finish();
    }

    /// <summary>The disk may have room by then.</summary>
    private void TryAgain() => _local.Ask(_accumulatedTime);

    /// <summary>Writes what has changed, then nothing more: the system may end a game that rests.</summary>
    private void SaveAndBlock()
    {
        gameDataDao.Finish();
        if (_local.IsOpen && !_isBlockSaveExternal && Kept is not null)
            SaveNow();
        _isBlockSave = true;
    }

    private void TrySaveCloudData(GameDataVo record)
    {
        if (!_cloud.IsDue(_accumulatedTime, gameData.cloudSaveParamMinDurationSeconds) || sceneController.IsTravelLevel)
            return;
        var condition = ConditionSaveCloudData();
        Log.Info($"TrySaveCloudData conditionSaveCloudData = {condition}");
        if (!condition)
            return;
        _cloud.Clear();
        cloudDataController.SaveCloudData(record);
    }

    /// <summary>Remembers when the first request came; later ones don't move it.</summary>
    private sealed class SaveRequest
    {
        private double? _since;

        public bool IsOpen => _since is not null;

        public bool IsUrgent => _since == double.NegativeInfinity;

        public void Ask(double now) => _since ??= now;

        public void Hurry() => _since = double.NegativeInfinity;

        public void Clear() => _since = null;

        public bool IsDue(double now, float delay) => now > _since + delay;
    }
}
