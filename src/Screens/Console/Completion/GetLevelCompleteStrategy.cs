using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class GetLevelCompleteStrategy(ShipToIslands ship) : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.GetLevelX;

    protected override void OnComplete(MissionData mission)
    {
        AssertNumber(mission.ParamX, "Level not a number");
        var place = ship.Find();
        AssertTrue(place is not null, "There is no ship to the islands");
        PlayerMoveTo(place);
    }
}
