using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class WinBattleTimesCompleteStrategy(Harbour harbour) : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.WinBattleXTimes;

    protected override void OnComplete(MissionData mission)
    {
        AssertNumber(mission.ParamX, "Win battle count not a number");
        var place = harbour.Find();
        AssertTrue(place is not null, "There is no way to the islands");
        PlayerMoveTo(place);
    }
}
