/*
 * Reports the start, the win and the loss of a level through the signal bus. LevelStart has to run
 * first, since it stores the level number and the start time that later reports use. Pause moves
 * that start time on, so the time spent doesn't include pauses. The level name and the player's
 * virtual level are read only when a report is sent.
 */
using Game.Battle;
using Game.Buildings;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.World;

/// <summary>Tells how levels go and how long they take.</summary>
public sealed class LevelAnalytics(SignalBus signalBus, ISceneController sceneController,
    IGameDataController gameDataController, IBattleController battleController, IMissionsController missions,
    GameData gameData, GameLoop loop) : IInitialize, IDisposable
{
    private int _level;
    private double _startTime;
    private double _pausedSince;

    /// <summary>Once its battle is won, the next level counts as the current one.</summary>
    private (string, object) LevelNumber => ("level_num", _level);

    private (string, object) LevelName => ("level_name", sceneController.GetLastLevelName);

    private (string, object) LevelPlayerVirtual =>
        ("level_player_virtual", gameDataController.CurrentGameData.LevelPlayerVirtual);

    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelStart>(LevelStart);
        signalBus.Subscribe<SignalLevelComplete>(LevelComplete);
        battleController.OnTravelLose.Subscribe(_ => LevelFailed());
        loop.PauseChanged += Pause;
    }

    public void Dispose() => loop.PauseChanged -= Pause;

    /// <summary>
    /// Shifting the start by the length of the pause keeps a single subtraction enough at the end.
    /// Started at 100, paused at 130 and resumed at 150, the start becomes 120, so a win at 180
    /// gives 60 seconds.
    /// </summary>
    private void Pause(bool isPaused)
    {
        if (isPaused)
            _pausedSince = loop.Clock.UnscaledTime;
        else
            _startTime += loop.Clock.UnscaledTime - _pausedSince;
    }

    private void LevelStart()
    {
        // Kept in a field because the scene controller may already count the next level when the
        // win is reported.
        _level = sceneController.CurrentLevelIndexForAnalytics;
        _startTime = loop.Clock.UnscaledTime;
        if (sceneController.IsFirstGameInit)
        {
            signalBus.Report("app_loaded");
            signalBus.Report("level_start_advance", LevelPlayerVirtual);
        }

        if (sceneController.IsTravelLevel)
            signalBus.Report("LevelStarted", LevelNumber, LevelName);
    }

    private void LevelComplete()
    {
        signalBus.Report("level_complete", LevelNumber, ("time_spent", (int)(loop.Clock.UnscaledTime - _startTime)));
        if (!sceneController.IsTravelLevel)
            return;
        signalBus.Report("LevelComplete", LevelNumber, LevelName);
        signalBus.Report("level_complete_advance", ("tag", ELevelCompleteAdvanceType.IslandComplete), LevelPlayerVirtual,
            ("extra", $"Level complete:{LevelNumber.Item2}_{LevelName.Item2}"));
    }

    private void LevelFailed()
    {
        // Without missions the level name identifies the loss. With missions it is the mission,
        // whose index counts from 0 and is reported from 1. If no mission is current, only the
        // general report below is sent.
        if (!gameData.missionsEnable)
            signalBus.Report("fail_advanced", LevelPlayerVirtual, ("extra", $"Failed {LevelName.Item2}"));
        else if (missions.CurrentMission is { } mission)
        {
            signalBus.Report("fail_advanced", ("mission_type", mission.MissionData.GetAnalyticsParams()),
                ("mission_number", gameDataController.CurrentGameData.MissionIndex + 1), LevelNumber);
        }

        signalBus.Report("LevelFailed", LevelNumber, LevelName, ("cause", "ArmyDeathTimeout"));
    }
}
