using Game.App;
using Game.Tables;
using R3;

namespace Game.Saves;

public interface IGameDataController
{
    /// <summary>
    /// The saved game that this scene uses. It stays the same until the scene ends, even if the player has switched to
    /// another one.
    /// </summary>
    GameDataVo CurrentGameData { get; }

    /// <summary>Returns the saved game with which the player will continue, after updating its time.</summary>
    GameDataVo GetCurrentGameDataForSaveOnly();

    void LoadGameData(Action<bool>? result = null);

    Observable<Unit> OnReset { get; }

    /// <summary>
    /// Raised when the saved game is applied to the scene. If this has already happened, subscribers are called immediately.
    /// </summary>
    Observable<LoadedData> OnSetLoadedData { get; }

    bool IsDefaultData { get; }

    /// <summary>Requests a save. It is written a few seconds after the first request and covers all others until then.</summary>
    void Save();

    /// <summary>Saves within this frame. For changes that the player can't repeat, such as purchases.</summary>
    void SaveThisFrame();

    /// <summary>Starts a new game. The file of the old one is kept under another name.</summary>
    void Reset();

    /// <summary>Passes the saved game to all services that restore their state from it.</summary>
    void ApplyGameData();

    NoAdsOfferVo GetNoAdsOffer();

    /// <summary>Blocks saving until this is called again. Nothing else ends this block.</summary>
    void SetBlockSave(bool isBlocked);

    /// <summary>Whether the player has progressed far enough for a cloud copy, or needs one for another reason.</summary>
    bool ConditionSaveCloudData();

    /// <summary>Returns the record that was saved last, or the current one if nothing was saved yet.</summary>
    GameDataVo GetLastGameData();
}

/// <summary>Provides the saved game to a scene, and saves it after changes.</summary>
public sealed class GameDataController(
    GameData gameData,
    SignalBus signalBus,
    IGameDataLoadController gameDataLoadController,
    Lazy<IReadOnlyList<IReset>> resets,
    Lazy<IReadOnlyList<ISetLoadedData>> dataSetters,
    IGameDataDao gameDataDao,
    ISceneController sceneController,
    IApplicationState applicationState,
    IBalanceMigrationService balanceMigrationService,
    ICloudDataController cloudDataController,
    Clock clock)
    : IGameDataController, IInitialize, ILateTick, IDisposable
{
    private const int SECONDS_SAVE_DELTA = 5;

    private readonly Subject<Unit> _onReset = new();
    private readonly Subject<LoadedData> _onSetLoadedData = new();
    private readonly SaveRequest _localSave = new();
    private readonly SaveRequest _cloudSave = new();
    private DisposableBag _disposable;
    private GameDataVo? _lastGameData;
    private LoadedData? _appliedData;

    /// <summary>Whether saving is blocked because the program is paused or the scene has ended.</summary>
    private bool _isBlockSave;

    /// <summary>Whether another class has blocked saving.</summary>
    private bool _isBlockSaveExternal;

    private double _accumulatedTime;

    public GameDataVo CurrentGameData => (_appliedData ?? gameDataLoadController.CurrentGameData).GameDataVo;

    public Observable<Unit> OnReset => _onReset;

    public Observable<LoadedData> OnSetLoadedData =>
        _appliedData is { } appliedData ? Observable.Return(appliedData) : _onSetLoadedData;

    public bool IsDefaultData => (_appliedData ?? gameDataLoadController.CurrentGameData).IsDefaultData;

    /// <summary>The saved game with which the player will continue. Null while the program starts.</summary>
    private GameDataVo? NextGameData => gameDataLoadController.CurrentGameData.GameDataVo;

    public void Initialize()
    {
        signalBus.Subscribe<SignalSaveGame>(Save);
        applicationState.OnApplicationPause.Subscribe(isPaused =>
        {
            if (isPaused)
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
        if (_isBlockSave || NextGameData is null || !_localSave.IsDue(_accumulatedTime, SECONDS_SAVE_DELTA))
            return;

        if (!_localSave.IsUrgent && gameDataDao.IsSaveInProgress)
            return;

        if (_localSave.IsUrgent)
            SaveNow();
        else
            SaveInBackground();

        TrySaveCloudData(_lastGameData!);
    }

    public void Dispose()
    {
        // The next level also requests a save, but the program may be closed before that is loaded.
        if (!applicationState.IsApplicationQuit)
            SaveAndBlock();
        _disposable.Dispose();
    }

    public GameDataVo GetCurrentGameDataForSaveOnly()
    {
        var record = NextGameData!;
        record.UtcTime = clock.UtcNow;
        return record;
    }

    public void LoadGameData(Action<bool>? result = null) => gameDataLoadController.LoadGameData(result);

    public void Save()
    {
        _localSave.Request(_accumulatedTime);
        _cloudSave.Request(_accumulatedTime);
    }

    public void SaveThisFrame()
    {
        Save();
        _localSave.MakeUrgent();
    }

    public void Reset()
    {
        Log.Info("Reset()");
        SaveNow();
        gameDataLoadController.Reset();
        foreach (var reset in resets.Value)
            reset.Reset();
        Save();
        _onReset.OnNext(Unit.Default);
    }

    public void ApplyGameData()
    {
        var loadedData = gameDataLoadController.CurrentGameData;
        _appliedData = loadedData;
        var record = loadedData.GameDataVo;

        // The numbers may come from an edited file.
        record.MissionIndex = Math.Max(record.MissionIndex, 0);
        record.LastLevelIndex = Math.Max(record.LastLevelIndex, 0);
        sceneController.SetCurrentLevelIndex(GetIslandIndex(record));

        foreach (var receiver in dataSetters.Value)
        {
            try
            {
                receiver.SetLoadedData(record, loadedData.IsDefaultData);
            }
            catch (Exception exception)
            {
                // The other services still get their data, and the saved game isn't affected.
                Log.Exception(exception, receiver);
            }
        }

        _onSetLoadedData.OnNext(loadedData);
        balanceMigrationService.Migrate(record, loadedData.IsDefaultData);
    }

    public NoAdsOfferVo GetNoAdsOffer() => GetCurrentGameDataForSaveOnly().NoAdsOffer;

    public void SetBlockSave(bool isBlocked) => _isBlockSaveExternal = isBlocked;

    public bool ConditionSaveCloudData()
    {
        if (NextGameData is not { } record)
            return false;

        return (gameData.cloudSaveConditionHasPurchase && record.PurchasesProductId.Count > 0)
            || record.PlayerLevel >= gameData.cloudSaveConditionMinPlayerLevel
            || (gameData.cloudSaveConditionHasLocalSaveError && gameDataDao.HasFireSaveImmediateException);
    }

    public GameDataVo GetLastGameData() => _lastGameData ??= GetCurrentGameDataForSaveOnly();

    /// <summary>
    /// Returns the index of the island to continue with. After the last island, this is the first one again. The saved game
    /// keeps the higher index, since a later version may have more islands.
    /// </summary>
    private int GetIslandIndex(GameDataVo record) =>
        record.LastLevelIndex < sceneController.GetSceneOrder().Count ? record.LastLevelIndex : 0;

    private void SaveNow()
    {
        gameDataDao.WaitForSave();
        _lastGameData = GetCurrentGameDataForSaveOnly();
        _localSave.Clear();
        if (!gameDataDao.SaveImmediate(_lastGameData))
            RequestRetry();
    }

    private void SaveInBackground()
    {
        _lastGameData = GetCurrentGameDataForSaveOnly();
        _localSave.Clear();

        // The event removes its handlers after it was raised.
        gameDataDao.SaveCompleted += () =>
        {
            if (gameDataDao.SaveErrorMessage is not null)
                RequestRetry();
        };
        gameDataDao.Save(_lastGameData);

        // With a virtual clock, all runs have to be identical, so they can't depend on the speed of the disk.
        if (clock.IsVirtual)
            gameDataDao.WaitForSave();
    }

    /// <summary>Requests another save, since there may be space on the disk in a few seconds.</summary>
    private void RequestRetry() => _localSave.Request(_accumulatedTime);

    /// <summary>Saves changes and then blocks saving, since the system may end a paused program at any time.</summary>
    private void SaveAndBlock()
    {
        gameDataDao.WaitForSave();
        if (_localSave.IsOpen && !_isBlockSaveExternal && NextGameData is not null)
            SaveNow();
        _isBlockSave = true;
    }

    private void TrySaveCloudData(GameDataVo record)
    {
        if (!_cloudSave.IsDue(_accumulatedTime, gameData.cloudSaveParamMinDurationSeconds) || sceneController.IsTravelLevel)
            return;

        var condition = ConditionSaveCloudData();
        Log.Info($"TrySaveCloudData conditionSaveCloudData = {condition}");
        if (!condition)
            return;

        _cloudSave.Clear();
        cloudDataController.SaveCloudData(record);
    }

    /// <summary>Stores the time of the first request to save. Later ones don't delay the save.</summary>
    private sealed class SaveRequest
    {
        /// <summary>Null without a request. Negative infinity if it is urgent, so that it is due at once.</summary>
        private double? _requestTime;

        public bool IsOpen => _requestTime is not null;

        public bool IsUrgent => _requestTime == double.NegativeInfinity;

        public void Request(double now) => _requestTime ??= now;

        public void MakeUrgent() => _requestTime = double.NegativeInfinity;

        public void Clear() => _requestTime = null;

        public bool IsDue(double now, float delay) => now > _requestTime + delay;
    }
}
