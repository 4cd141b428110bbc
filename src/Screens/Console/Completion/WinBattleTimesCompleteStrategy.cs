using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class WinBattleTimesCompleteStrategy(ShipToIslands ship) : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.WinBattleXTimes;

    protected override void OnComplete(MissionData mission)
    {
        AssertNumber(mission.ParamX, "Win battle count not a number");
        var place = ship.Find();
        AssertTrue(place is not null, "There is no ship to the islands");
        PlayerMoveTo(place);
    }
}
