using Game.Battle;
using Game.Effects;
using Game.Entities;
using Game.Online;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.World;

/// <summary>
/// Turns a fresh scene into a running one, once all its services are there: the boot scene loads the saved game and goes
/// home; a level is described to everybody and then restored.
/// </summary>
/// <param name="saveChooser">The boot scene has no screens.</param>
public sealed class DataLoadController(SignalBus signalBus, Container container, IGameDataController gameDataController,
    IReadOnlyList<ISceneDataLoad> sceneDataLoads, ISceneController sceneController, ISoundController soundController,
    GameData gameData, GameLoop loop, IGameDataLoadController gameDataLoadController,
    IRemoteConfigController remoteConfigController, IUiChooseSaveViewPresenter? saveChooser)
    : IDataLoadController, IInitialize
{
    /// <summary>After everything else of the container.</summary>
    public const int InitializeOrder = 1000;

    private readonly Subject<SceneLoadedDto> _onSceneLoad = new();

    public Observable<SceneLoadedDto> OnSceneLoad => _onSceneLoad;

    public SceneLoadedDto? SceneLoadedData { get; private set; }

    public void Initialize()
    {
        LoadingTimeMonitor.Note(loop.Clock, "DataLoadController Initialize");
        if (loop.Stage.Active.Name == PrefsKeys.GameLogicSceneName)
        {
            // The first level reads the tables, also those from outside.
            if (remoteConfigController.IsInitialized)
                LoadGame();
            else
                remoteConfigController.OnInitialized.Subscribe(_ => LoadGame());
            return;
        }

        // A level that is opened without the way through the boot scene.
        if (gameDataController.CurrentGameData is null)
            gameDataController.LoadGameData();
        StartLevel();
    }

    private void LoadGame() => gameDataController.LoadGameData(_ => GoHome());

    private void GoHome()
    {
        var launch = ++gameDataController.CurrentGameData.LaunchCount;
        signalBus.Report("game_start", ("count", launch));
        sceneController.LoadGameLevel();
        sceneController.IsFirstGameInit = true;
    }

    private void StartLevel()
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
        Each(sceneDataLoads, receiver => receiver.SetSceneData(SceneLoadedData));
        Each(loop.Stage.FindAll<InjectedSceneComponent>(withInactive: true), container.Inject);
        Each(SceneLoadedData.Buildings, container.Inject);
        _onSceneLoad.OnNext(SceneLoadedData);
        loop.Stage.FindAll<OcOpenIsland>(withInactive: true).MinBy(static island => island.SortOrder)?.Activate(true);

        gameDataController.ApplyGameData();
        signalBus.Fire<SignalSaveGame>();
        if (!sceneController.IsTravelLevel && !gameDataLoadController.IsCloudCopyCompared)
            Background.Watch(nameof(DataLoadController), CheckResolveCloudData(loop.Stage.Active));
    }

    /// <summary>
    /// Where the player's copy may hold more than the game on this machine, he chooses. Until then both are kept: the game
    /// goes on being saved here, and nothing is written over the copy.
    /// </summary>
    private async Task CheckResolveCloudData(Scene level)
    {
        var cloud = await gameDataLoadController.LoadCloudData();
        // Who has left home before a slow server answered is asked when he is back, and so is a server that was down.
        if (saveChooser is null || loop.Stage.Active != level)
            return;
        gameDataLoadController.IsCloudCopyCompared = true;
        var local = gameDataController.CurrentGameData;
        if (cloud is null || !(gameDataLoadController.IsCloudCopyForeign
            || gameDataLoadController.IsCloudResolveGameDataCondition(local, cloud)))
            return;
        saveChooser.Open(local, cloud, gameDataLoadController.ReplaceCloudCopy, () =>
        {
            Log.Info("CheckResolveCloudData player choose cloudSave");
            // As long as it isn't on this machine, the copy is the only one.
            if (gameDataLoadController.SetCloudSave(cloud))
                gameDataLoadController.ReplaceCloudCopy();
            sceneController.LoadGameLevel();
        });
    }

    /// <summary>One that fails doesn't keep the others from a playable level.</summary>
    private static void Each<T>(IEnumerable<T> all, Action<T> call) where T : class
    {
        foreach (var one in all)
        {
            try
            {
                call(one);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, one);
            }
        }
    }
}
