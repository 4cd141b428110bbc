using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Levels;

/// <summary>
/// Starts a scene as soon as its services exist. The boot scene loads the saved game and opens the home level. For a level,
/// its data is passed to all services, and then the saved game is applied.
/// </summary>
/// <param name="saveChooser">Null in the boot scene, which has no windows.</param>
public sealed class DataLoadController(
    SignalBus signalBus,
    Container container,
    IGameDataController gameDataController,
    IReadOnlyList<ISceneDataLoad> sceneDataLoads,
    ISceneController sceneController,
    ISoundController soundController,
    GameData gameData,
    GameLoop loop,
    IGameDataLoadController gameDataLoadController,
    IRemoteConfigController remoteConfigController,
    IUiChooseSaveViewPresenter? saveChooser)
    : IDataLoadController, IInitialize
{
    /// <summary>Makes this the last service of the container to be initialized.</summary>
    public const int InitializeOrder = 1000;

    private readonly Subject<SceneLoadedDto> _onSceneLoad = new();

    public Observable<SceneLoadedDto> OnSceneLoad => _onSceneLoad;

    public SceneLoadedDto? SceneLoadedData { get; private set; }

    public void Initialize()
    {
        LoadingTimeMonitor.Note(loop.Clock, "DataLoadController Initialize");
        if (loop.Stage.Active.Name == PrefsKeys.GameLogicSceneName)
        {
            // The first level needs the tables, which the remote configuration can replace.
            if (remoteConfigController.IsInitialized)
                LoadGame();
            else
                remoteConfigController.OnInitialized.Subscribe(_ => LoadGame());
            return;
        }

        // The level was opened directly, without the boot scene.
        if (gameDataController.CurrentGameData is null)
            gameDataController.LoadGameData();
        CompleteSceneLoad();
    }

    private void LoadGame() => gameDataController.LoadGameData(_ => OpenHomeLevel());

    private void OpenHomeLevel()
    {
        var record = gameDataController.CurrentGameData;
        record.LaunchCount++;
        signalBus.Report("game_start", ("count", record.LaunchCount));
        sceneController.LoadGameLevel();
        sceneController.IsFirstGameInit = true;
    }

    private void CompleteSceneLoad()
    {
        if (loop.Stage.Find<LevelSceneConfig>(withInactive: true) is not { } level)
        {
            Log.Error($"scene '{loop.Stage.Active.Name}' has no {nameof(LevelSceneConfig)}");
            return;
        }

        soundController.PlayMusicTrack(sceneController.IsTravelLevel ? gameData.BattleTheme : gameData.MainTheme);
        foreach (var island in loop.Stage.FindAll<OcOpenIsland>(withInactive: true))
            island.Activate(false);

        SceneLoadedData = level.SceneLoadedData;
        ForEach(sceneDataLoads, receiver => receiver.SetSceneData(SceneLoadedData));
        ForEach(loop.Stage.FindAll<InjectedSceneComponent>(withInactive: true), container.Inject);
        ForEach(SceneLoadedData.Buildings, container.Inject);
        _onSceneLoad.OnNext(SceneLoadedData);
        loop.Stage.FindAll<OcOpenIsland>(withInactive: true).MinBy(static island => island.SortOrder)?.Activate(true);

        gameDataController.ApplyGameData();
        signalBus.Fire<SignalSaveGame>();
        if (!sceneController.IsTravelLevel && !gameDataLoadController.IsCloudCopyCompared)
            Background.Watch(nameof(DataLoadController), CheckResolveCloudData(loop.Stage.Active));
    }

    /// <summary>
    /// If the cloud copy may have more progress than the local saved game, the player chooses one. Until then, the game is
    /// only saved locally, and the cloud copy isn't overwritten.
    /// </summary>
    private async Task CheckResolveCloudData(Scene level)
    {
        var cloud = await gameDataLoadController.LoadCloudData();

        // If the player has left the home level or the server couldn't be reached, this is repeated when the home level
        // starts again.
        if (saveChooser is null || loop.Stage.Active != level)
            return;

        if (cloud is null)
        {
            gameDataLoadController.IsCloudCopyCompared = true;
            return;
        }

        var localSave = gameDataController.CurrentGameData;
        var needsChoice = gameDataLoadController.IsCloudCopyForeign
            || gameDataLoadController.IsCloudResolveGameDataCondition(localSave, cloud);
        gameDataLoadController.IsCloudCopyCompared = !needsChoice;

        // Reads the property instead of needsChoice: it stays false while the state of the copy on the server isn't known.
        if (gameDataLoadController.IsCloudCopyCompared)
            return;

        saveChooser.Open(localSave, cloud, gameDataLoadController.ReplaceCloudCopy, () =>
        {
            Log.Info("CheckResolveCloudData player choose cloudSave");

            // The cloud copy must not be overwritten before it has been saved locally.
            if (gameDataLoadController.SetCloudSave(cloud))
                gameDataLoadController.ReplaceCloudCopy();
            sceneController.LoadGameLevel();
        });
    }

    /// <summary>
    /// Calls the action for each item. Exceptions are logged and don't prevent the remaining calls, so that the level stays
    /// playable.
    /// </summary>
    private static void ForEach<T>(IEnumerable<T> items, Action<T> action) where T : class
    {
        foreach (var item in items)
        {
            try
            {
                action(item);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, item);
            }
        }
    }
}
