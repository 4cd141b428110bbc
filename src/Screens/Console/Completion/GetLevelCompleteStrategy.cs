using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class GetLevelCompleteStrategy(Harbour harbour) : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.GetLevelX;

    protected override void OnComplete(MissionData mission)
    {
        AssertNumber(mission.ParamX, "Level not a number");
        var place = harbour.Find();
        AssertTrue(place is not null, "There is no way to the islands");
        PlayerMoveTo(place);
    }
}
