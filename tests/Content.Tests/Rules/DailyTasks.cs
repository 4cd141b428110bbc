using Game.Balancing;
using Game.Daily;
using Game.Missions;
using Game.Tables;
using Game.Ui;

namespace Content.Tests.Rules;

/// <summary>At any point of the game, the player can complete enough daily missions to open all chests of the day.</summary>
public sealed class DailyTasks : ContentRule
{
    private static readonly Dictionary<string, EFeatureUnlockType> Windows = new()
    {
        [MissionTypes.OpenXChests] = EFeatureUnlockType.Shop,
        [MissionTypes.UpgradeEquipmentXTimes] = EFeatureUnlockType.Equipment,
    };

    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var missions = gameData.GetDataBase<MissionsData>().MissionsDatas;
        var daily = gameData.GetDataBase<DailyMissionsData>();
        var wanted = daily.TableData.Max(static row => row.Points);
        var built = new Dictionary<string, int> { [BuildingData.CastleId] = 1 };
        for (var done = 0; done <= missions.Count; done++)
        {
            var points = daily.MissionsDatas.Where(task => CanDo(task, missions.Count - done))
                .Sum(static task => task.RewardValue);
            if (IsOpen(EFeatureUnlockType.DailyMissions) && points < wanted)
                errors.Add("DailyMissionsData", 0, "Points", $"after {done} missions, daily missions only give {points} of {wanted} points");
            if (done < missions.Count)
                Remember(missions[done]);
        }

        if (!IsOpen(EFeatureUnlockType.DailyMissions))
            errors.Add("MissionsData", 0, "", "no mission unlocks the daily missions");

        bool CanDo(MissionData task, int missionsLeft) =>
            MissionChain.NeededLevel(gameData, task) <= built[BuildingData.CastleId]
            && (!Windows.TryGetValue(task.MissionType, out var window) || IsOpen(window))
            // Identical items are found by chance.
            && task.MissionType != MissionTypes.MergeEquipmentXTimes
            && (task.MissionType != MissionTypes.DestroyXEnemyUnitsFromBallista || built.ContainsKey("BuildingBallista"))
            && (task.MissionType != MissionTypes.CompleteXMissions || int.Parse(task.ParamX) <= missionsLeft);

        bool IsOpen(EFeatureUnlockType feature) => gameData.FeatureUnlockData[$"{feature}"] is var rule
            && built.GetValueOrDefault(rule.ReqBuilding) >= rule.ReqBuildingLv;

        void Remember(MissionData mission)
        {
            var (building, level) = mission.MissionType switch
            {
                MissionTypes.BuildBuildingX => (mission.ParamX, 1),
                MissionTypes.UpgradeBuildingXToLevelY => (mission.ParamX, int.Parse(mission.ParamY)),
                MissionTypes.GetLevelX => (BuildingData.CastleId, int.Parse(mission.ParamX)),
                _ => ("", 0),
            };
            built[building] = Math.Max(built.GetValueOrDefault(building), level);
        }
    }
}
