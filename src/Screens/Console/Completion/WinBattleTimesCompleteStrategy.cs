/*
 * Checks that ParamX is a number, then moves the player to the battle's start zone; the battle
 * must still be won.
 */
using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class WinBattleTimesCompleteStrategy : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.WinBattleXTimes;

    protected override void OnComplete(MissionData mission)
    {
        AssertNumber(mission.ParamX, "Win battle count not a number");
        SetPlayerToBattleStartTriggerZoneTravel();
    }
}
