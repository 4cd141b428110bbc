/*
 * Switches the stage between the home level and the islands. The public load methods choose a
 * scene name and pass it to LoadLevel, which checks it against the catalog, closes the clouds if
 * needed and starts loading from a timer. Until the stage has another active scene, _sceneToLeave
 * blocks further requests. The level indexes are kept apart from this: SetCurrentLevelIndex loads
 * nothing, and loading leaves CurrentLevelIndex as it is.
 */
using Game.App;
using Game.Effects;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.World;

/// <inheritdoc/>
public sealed class SceneController(SignalBus signalBus, GameData gameData, UiLoadingClouds uiLoadingClouds,
    GameLoop loop)
    : ISceneController, IReset
{
    private readonly Stage _stage = loop.Stage;
    private readonly Subject<int> _onChangeCurrentLevelIndex = new();
    /// <summary>
    /// The scene that was active when the last accepted load was requested, or null before the
    /// first one.
    /// </summary>
    private Scene? _sceneToLeave;

    public Observable<int> OnChangeCurrentLevelIndex => _onChangeCurrentLevelIndex;

    public bool IsApplyRemoteData { get; set; }

    public bool IsFirstGameInit { get; set; }

    public int LastLevelIndex { get; private set; }

    public int CurrentLevelIndex { get; private set; }

    public int CurrentLevelIndexForAnalytics => CurrentLevelIndex + 1;

    public string GetLastLevelName => _stage.Active.Name;

    public bool IsTravelLevel =>
        _stage.Active.Name.Contains(PrefsKeys.IslandLogicScenePrefix, StringComparison.OrdinalIgnoreCase);

    private bool IsMainLevel =>
        _stage.Active.Name.Contains(PrefsKeys.MainLevelScene, StringComparison.OrdinalIgnoreCase);

    public void Restart() => LoadGameLevel();

    public void Reset() => LoadGameLevel();

    public void LoadGameLevel()
    {
        LoadLevel(PrefsKeys.MainLevelScene);
        PlayTransitionSound();
    }

    public void LoadTravelLevel(int prevLevel)
    {
        var sceneOrder = GetSceneOrder();
        if (sceneOrder.Count == 0)
        {
            Log.Warning("SceneController error : scenesOrder in GameConfig empty");
            LoadLevel(GetNextScene());
        }
        else
        {
            // An index outside the list falls back to the first island: with 3 entries, 2 loads
            // the third, while 3 or -1 load the first.
            LastLevelIndex = prevLevel >= 0 && prevLevel < sceneOrder.Count ? prevLevel : 0;
            LoadLevel(sceneOrder[LastLevelIndex]);
        }

        PlayTransitionSound();
    }

    public IReadOnlyList<string> GetAllGameScenesInBuild() =>
        [.. _stage.Catalog.Names.Where(static name => name != PrefsKeys.GameLogicSceneName)];

    public void LoadLevel(string level)
    {
        if (!_stage.Catalog.Contains(level))
        {
            // Remote tables may contain islands of a newer version. As the player has already left, the home level is loaded.
            Log.Error($"there is no scene '{level}'; '{PrefsKeys.MainLevelScene}' is loaded instead");
            level = PrefsKeys.MainLevelScene;
        }

        // Buttons still work while the clouds are closing.
        if (_sceneToLeave == _stage.Active)
            return;

        _sceneToLeave = _stage.Active;
        LoadingTimeMonitor.Note(loop.Clock, $"start LoadLevel {level}");
        var delay = 0f;
        // The scene being left decides this, not the new one. From other scenes, the delay stays
        // 0.
        if (IsMainLevel || IsTravelLevel)
        {
            uiLoadingClouds.Close(level);
            delay = uiLoadingClouds.CloseDuration;
        }

        // Unscaled time lets the load start even if the game time is stopped.
        loop.Timers.AfterUnscaled(delay, () => _stage.LoadOverFrames(level).Failed += _ => HandleLoadFailure(level));
    }

    public void SetCurrentLevelIndex(int value)
    {
        // Stored before the event, so that subscribers who read the property get the new value.
        CurrentLevelIndex = value;
        _onChangeCurrentLevelIndex.OnNext(value);
    }

    public IReadOnlyList<string> GetSceneOrder() => gameData.GetDataBase<IslandsData>().SceneOrder;

    /// <summary>
    /// Called when a level couldn't be loaded. Loads the home level instead, since the clouds would otherwise stay closed.
    /// If the home level itself has failed, nothing can be done.
    /// </summary>
    private void HandleLoadFailure(string level)
    {
        // Calls the stage directly, since LoadLevel would return early while the scene to leave is
        // still active.
        if (level != PrefsKeys.MainLevelScene)
            _stage.LoadOverFrames(PrefsKeys.MainLevelScene);
    }

    private string GetNextScene()
    {
        var scenes = GetAllGameScenesInBuild().ToList();
        var index = scenes.IndexOf(_stage.Active.Name);
        // Wraps from the last scene to the first. An unlisted active scene has index -1, which
        // also gives the first.
        return scenes[(index + 1) % scenes.Count];
    }

    private void PlayTransitionSound() =>
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundLevelTransitionStart));
}
