using Game.App;
using Game.Buildings;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Levels;

/// <summary>Reports the start, the result and the duration of levels.</summary>
public sealed class LevelAnalytics(
    SignalBus signalBus,
    ISceneController sceneController,
    IGameDataController gameDataController,
    IBattleController battleController,
    GameData gameData,
    Clock clock) : IInitialize
{
    private int _levelNumber;

    /// <summary>Start of the level in unscaled time, which leaves out the time that the window is minimised.</summary>
    private double _startTime;

    /// <summary>
    /// Number of the level. It is stored at the start, since the current index changes as soon as the battle is won.
    /// </summary>
    private (string Key, object Value) LevelNumber => ("level_num", _levelNumber);

    private (string Key, object Value) LevelName => ("level_name", sceneController.GetLastLevelName);

    private (string Key, object Value) LevelPlayerVirtual =>
        ("level_player_virtual", gameDataController.CurrentGameData.LevelPlayerVirtual);

    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelStart>(ReportStart);
        signalBus.Subscribe<SignalLevelComplete>(ReportCompletion);
        battleController.OnTravelLose.Subscribe(_ => ReportFailure());
    }

    private void ReportStart()
    {
        _levelNumber = sceneController.CurrentLevelIndexForAnalytics;
        _startTime = clock.UnscaledTime;
        if (sceneController.IsFirstGameInit)
        {
            signalBus.Report("app_loaded");
            signalBus.Report("level_start_advance", LevelPlayerVirtual);
        }

        if (sceneController.IsTravelLevel)
            signalBus.Report("LevelStarted", LevelNumber, LevelName);
    }

    private void ReportCompletion()
    {
        signalBus.Report("level_complete", LevelNumber, ("time_spent", (int)(clock.UnscaledTime - _startTime)));
        if (!sceneController.IsTravelLevel)
            return;

        signalBus.Report("LevelComplete", LevelNumber, LevelName);
        signalBus.Report("level_complete_advance", ("tag", ELevelCompleteAdvanceType.IslandComplete), LevelPlayerVirtual,
            ("extra", $"Level complete:{LevelNumber.Value}_{LevelName.Value}"));
    }

    private void ReportFailure()
    {
        var missionIndex = gameDataController.CurrentGameData.MissionIndex;
        if (!gameData.missionsEnable)
        {
            signalBus.Report("fail_advanced", LevelPlayerVirtual, ("extra", $"Failed {LevelName.Value}"));
        }
        // The mission only runs in the home level, so its data is taken from the table.
        else if (gameData.GetDataBase<MissionsData>().MissionsDatas.ElementAtOrDefault(missionIndex) is { } mission)
        {
            signalBus.Report("fail_advanced", ("mission_type", mission.GetAnalyticsParams()),
                ("mission_number", missionIndex + 1), LevelNumber);
        }

        signalBus.Report("LevelFailed", LevelNumber, LevelName, ("cause", "ArmyDeathTimeout"));
    }
}
