using Game.Saves;
using Game.Tables;

namespace Game.Missions;

/// <summary>Win battles. They are counted in the saved game, since the mission itself stays at home.</summary>
[Kind(MissionTypes.WinBattleXTimes, To.Number)]
public sealed class MissionWinBattleXTimes(IGameDataController gameDataController, ShipToIslands ship) : CountingMission
{
    /// <summary>Of the saved progress only the end counts: whoever leaves while he reads that he has won has won.</summary>
    public override void SetProgress(float progress)
    {
        if (progress >= 1 && !IsComplete)
            base.SetProgress(progress);
    }

    protected override void Begin()
    {
        var record = gameDataController.CurrentGameData;
        if (ship.Find() is not { } zone)
        {
            CompleteWithError($"Mission {MissionData} StartBattleTriggerZone component not found on scene");
            return;
        }

        // The battles count only for a mission that the record names.
        if (record.MissionProgress?.MissionType != MissionData.MissionType)
        {
            record.MissionBattleWinCount = 0;
            record.MissionProgress = new MissionProgressDto(MissionData.MissionType, 0);
        }

        Count = record.MissionBattleWinCount;
        if (IsReached)
            record.MissionBattleWinCount = 0;
        else
            CreateIndicator(zone);
        Report();
    }
}
