/*
 * Both public methods note the building id in the current mission's data, if there is any, and
 * then pass through Report, which raises the virtual player level and sends two events.
 */
using Game.Online;
using Game.Saves;

namespace Game.Buildings;

/// <summary>Counts built and upgraded buildings, and sends them to analytics.</summary>
public sealed class BuildingAnalytics(SignalBus signalBus, IGameDataController gameDataController)
{
    public void CountBuild(string id)
    {
        gameDataController.CurrentGameData.MissionAnalyticsData?.BuildingsBuilds.Add(id);
        Report(ELevelCompleteAdvanceType.Build, id, $"Build {id}");
    }

    /// <param name="level">The new level.</param>
    public void CountUpgrade(string id, int level)
    {
        gameDataController.CurrentGameData.MissionAnalyticsData?.BuildingsUpgrade.Add(id);
        // The first upgrade leads to level 2.
        Report(ELevelCompleteAdvanceType.Upgrade, $"{id}_upgrade_{level - 1}", $"Upgrade {id} to level {level}");
    }

    private void Report(ELevelCompleteAdvanceType type, string name, string extra)
    {
        var record = gameDataController.CurrentGameData;
        // Raised before the events are sent, so they carry the new value: a build at 4 reports 5.
        // Builds and upgrades share this counter.
        record.LevelPlayerVirtual++;
        signalBus.Report("castle_improved", ("building_name", name));
        signalBus.Report("level_complete_advance", ("tag", type), ("level_player_virtual", record.LevelPlayerVirtual),
            ("extra", extra));
    }
}
