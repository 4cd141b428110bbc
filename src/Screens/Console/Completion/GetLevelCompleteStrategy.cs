using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class GetLevelCompleteStrategy : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.GetLevelX;

    protected override void OnComplete(MissionData mission)
    {
        AssertNumber(mission.ParamX, "Level not a number");

        // The player has to earn the experience himself, so the hero is only moved to the ship.
        SetPlayerToBattleStartTriggerZoneTravel();
    }
}
