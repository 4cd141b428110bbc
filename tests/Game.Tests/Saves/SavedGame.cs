/*
 * Wires the services that load, save and migrate a game into two containers, one for the project
 * and one for the level built on it, both running on one GameLoop. The object binds itself as
 * application state and scene controller, so a test drives pause, quit and the level index through
 * the same object it inspects. A test constructs it, calls Start to load and apply the record,
 * changes that record, requests a save and lets time run with Play. The result is then read from
 * the file through OnDisk or from the CloudSaves counter.
 */
using AppVersion;
using Game.App;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Tests.Saves;

/// <summary>A game in which only the code for saving runs.</summary>
public sealed class SavedGame : IDisposable, IApplicationState, ISceneController
{
    private readonly Subject<bool> _paused = new();
    private readonly Subject<Unit> _quit = new();

    public SavedGame(string? folder = null, string version = "1.0.0", params object[] receivers)
        : this(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc), folder, version, receivers)
    {
    }

    /// <param name="start">
    /// Start of the virtual time, in which each save is complete at once. If null, time is real, and saves take a while.
    /// </param>
    public SavedGame(DateTime? start, string? folder = null, string version = "1.0.0", params object[] receivers)
    {
        Loop = new GameLoop(start);
        // Without a folder the module keeps the path it already has. Passing the Folder of an
        // earlier instance makes this game read the files which that one left.
        if (folder is not null)
            Loop.Module<DataFolder>().Path = folder;
        Settings = new GameData(Loop.Module<Assets>()) { cloudSaveParamMinDurationSeconds = 60 };

        Project = new Container(Loop.Stage.Persistent);
        Project.Install(new DaoProjectInstaller());
        Project.Bind<IApplicationState>(this);
        Project.Bind<ISceneController>(this);
        // Cloud uploads are only counted. A cloud load completes at once with null, so loading
        // neither waits for the cloud nor gets a record from it.
        Project.Bind(Fake.For<ICloudDataController>(
            (nameof(ICloudDataController.SaveCloudData), (GameDataVo _) => CloudSaves++),
            (nameof(ICloudDataController.LoadCloudData), Task.FromResult<GameDataVo?>(null))));
        Project.Bind(Settings);
        Project.Bind<GameDataLoadController>();

        Level = new Container(Loop.Stage.Active, Project);
        Level.Bind<IAppVersionService>(new FixedVersion(System.Version.Parse(version)));
        Level.Install(new BalanceMigrationInstaller());
        Level.Bind<GameDataController>();
        Level.Bind<GameStateVoHolder>();
        // Receivers that don't implement ISetLoadedData are dropped here without an error.
        foreach (var receiver in receivers.OfType<ISetLoadedData>())
            Level.Bind(receiver);
    }

    public GameLoop Loop { get; }

    public Container Project { get; }

    public Container Level { get; }

    public GameData Settings { get; }

    public IGameDataController Controller => Level.Get<IGameDataController>();

    public GameDataVo Record => Controller.CurrentGameData;

    public string Folder => Loop.Module<DataFolder>().Path;

    public string MainFile => Path.Combine(Folder, GameDataDao.FileName);

    public int CloudSaves { get; private set; }

    public Observable<bool> OnApplicationPause => _paused;

    public Observable<Unit> OnApplicationQuit => _quit;

    /// <summary>
    /// Stays false even after Pause(true); a pause reaches the code only through
    /// OnApplicationPause.
    /// </summary>
    public bool IsPaused => false;

    public bool HasInternet => true;

    public bool IsApplicationQuit => false;

    public float? SpeedMoveIncreaseFactor { get; set; }

    public int CurrentLevelIndex { get; private set; }

    public bool IsTravelLevel { get; set; }

    /// <summary>
    /// Emits nothing, so SetCurrentLevelIndex changes the value without telling any subscriber.
    /// </summary>
    public Observable<int> OnChangeCurrentLevelIndex => Observable.Never<int>();

    public bool IsApplyRemoteData { get; set; }

    public bool IsFirstGameInit { get; set; }

    public int LastLevelIndex => 0;

    public int CurrentLevelIndexForAnalytics => CurrentLevelIndex + 1;

    public string GetLastLevelName => "";

    /// <summary>The saved game as it is in the file.</summary>
    public GameDataVo? OnDisk => Project.Get<IGameDataDao>().Load();

    public SavedGame Start()
    {
        // The level has to run before the record is loaded, and the record has to be loaded before
        // it can be applied. Returning this lets a test construct and start the game in one
        // expression.
        Level.Start();
        Controller.LoadGameData();
        Controller.ApplyGameData();
        return this;
    }

    public void Play(double seconds) => Loop.RunVirtual(seconds);

    /// <summary>Changes the saved game, and requests a save.</summary>
    public void SaveLaunchCount(int launchCount)
    {
        // The record is changed before the signal, so whoever handles the request already finds
        // the new count.
        Record.LaunchCount = launchCount;
        Level.Signals.Fire<SignalSaveGame>();
    }

    public void Pause(bool paused) => _paused.OnNext(paused);

    public void Quit() => _quit.OnNext(Unit.Default);

    public void SetCurrentLevelIndex(int value) => CurrentLevelIndex = value;

    public IReadOnlyList<string> GetSceneOrder() => ["island1", "island2", "island3"];

    public IReadOnlyList<string> GetAllGameScenesInBuild() => [];

    public void Restart()
    {
    }

    public void LoadTravelLevel(int prevLevel)
    {
    }

    public void LoadLevel(string level)
    {
    }

    public void LoadGameLevel()
    {
    }

    public void Dispose() => Loop.Dispose();

    private sealed class FixedVersion(Version version) : IAppVersionService
    {
        public Version Version => version;
    }
}
