/*
 * Gives the player the mission's full amount, whatever he already owns, after checking that the
 * currency is obtainable in the current level.
 */
using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class GetResOfTypeCompleteStrategy : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.GetXResOfTypeY;

    protected override void OnComplete(MissionData mission)
    {
        var amount = AssertAmount(mission.ParamX, mission.ParamY);
        AssertCurrencyAvailable([amount]);
        AddCurrencyToPlayer(amount);
    }
}
