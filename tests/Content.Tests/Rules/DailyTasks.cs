/*
 * Replays the mission chain in order and tracks which building levels it has forced so far. Before
 * each mission, and once after the last, it adds up the points of the daily missions that are
 * possible at that stage and compares them with the highest threshold. The local functions share
 * the table of levels, which only Remember changes.
 */
using Game.Balancing;
using Game.Daily;
using Game.Missions;
using Game.Tables;
using Game.Ui;

namespace Content.Tests.Rules;

/// <summary>At any point of the game, the player can complete enough daily missions to open all chests of the day.</summary>
public sealed class DailyTasks : ContentRule
{
    /// <summary>Windows that the player needs for some kinds of missions.</summary>
    private static readonly Dictionary<string, EFeatureUnlockType> Windows = new()
    {
        [MissionTypes.OpenXChests] = EFeatureUnlockType.Shop,
        [MissionTypes.UpgradeEquipmentXTimes] = EFeatureUnlockType.Equipment,
    };

    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var missions = gameData.GetDataBase<MissionsData>().MissionsDatas;
        var daily = gameData.GetDataBase<DailyMissionsData>();
        var neededPoints = daily.TableData.Max(static row => row.Points);
        var builtLevels = new Dictionary<string, int> { [BuildingData.CastleId] = 1 };
        // With 10 missions this makes 11 checks. In the last one no mission is left, so a task
        // that asks to complete one more doesn't count.
        for (var done = 0; done <= missions.Count; done++)
        {
            var points = daily.MissionsDatas.Where(task => CanDo(task, missions.Count - done))
                .Sum(static task => task.RewardValue);
            if (IsOpen(EFeatureUnlockType.DailyMissions) && points < neededPoints)
            {
                errors.Add("DailyMissionsData", 0, "Points",
                    $"after {done} missions, daily missions only give {points} of {neededPoints} points");
            }

            // The mission is noted after the check, so its building level counts from the next
            // round on.
            if (done < missions.Count)
                Remember(missions[done]);
        }

        // Without this, the rule would pass unnoticed if daily missions never opened, because the
        // check in the loop would be skipped each time.
        if (!IsOpen(EFeatureUnlockType.DailyMissions))
            errors.Add("MissionsData", 0, "", "no mission unlocks the daily missions");

        bool CanDo(MissionData task, int missionsLeft) =>
            MissionChain.NeededLevel(gameData, task) <= builtLevels[BuildingData.CastleId]
            && (!Windows.TryGetValue(task.MissionType, out var window) || IsOpen(window))
            // Identical items are found by chance.
            && task.MissionType != MissionTypes.MergeEquipmentXTimes
            && (task.MissionType != MissionTypes.DestroyXEnemyUnitsFromBallista || builtLevels.ContainsKey("BuildingBallista"))
            && (task.MissionType != MissionTypes.CompleteXMissions || int.Parse(task.ParamX) <= missionsLeft);

        // A building that no mission has asked for yet counts as level 0.
        bool IsOpen(EFeatureUnlockType feature)
        {
            var rule = gameData.FeatureUnlockData[$"{feature}"];
            return builtLevels.GetValueOrDefault(rule.ReqBuilding) >= rule.ReqBuildingLv;
        }

        void Remember(MissionData mission)
        {
            var (building, level) = mission.MissionType switch
            {
                MissionTypes.BuildBuildingX => (mission.ParamX, 1),
                MissionTypes.UpgradeBuildingXToLevelY => (mission.ParamX, int.Parse(mission.ParamY)),
                MissionTypes.GetLevelX => (BuildingData.CastleId, int.Parse(mission.ParamX)),
                _ => ("", 0),
            };
            // Levels never fall: a later mission for level 2 leaves a 4 as it is. Other kinds of
            // missions only write 0 under an empty name.
            builtLevels[building] = Math.Max(builtLevels.GetValueOrDefault(building), level);
        }
    }
}
