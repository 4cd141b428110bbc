using Game.Saves;
using Game.Tables;

namespace Game.Missions;

/// <summary>A mission to win battles. They are counted in the saved game, as main missions don't run on islands.</summary>
[Kind(MissionTypes.WinBattleXTimes, ReferenceKind.Number)]
public sealed class MissionWinBattleXTimes(IGameDataController gameDataController, ShipToIslands shipToIslands) : CountingMission
{
    /// <summary>
    /// Restores the progress only if the mission is complete: the player has quit before getting his reward, when the count
    /// in the saved game was reset already.
    /// </summary>
    public override void SetProgress(float progress)
    {
        if (progress >= 1 && !IsComplete)
            base.SetProgress(progress);
    }

    protected override void Begin()
    {
        var record = gameDataController.CurrentGameData;
        if (shipToIslands.Find() is not { } zone)
        {
            CompleteWithError($"Mission {MissionData} StartBattleTriggerZone component not found on scene");
            return;
        }

        // Battles are only counted while the saved game contains this mission type.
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
