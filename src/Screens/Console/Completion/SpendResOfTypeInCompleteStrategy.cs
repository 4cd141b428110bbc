/*
 * Prepares a spending mission: it gives the player the amount from ParamX and ParamY and moves
 * them to the spend point of building ParamZ, without spending anything itself.
 */
using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class SpendResOfTypeInCompleteStrategy : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.SpendXResOfTypeYInZ;

    protected override void OnComplete(MissionData mission)
    {
        var building = AssertBuilding(mission.ParamZ);
        var amount = AssertAmount(mission.ParamX, mission.ParamY);
        AssertCurrencyAvailable([amount]);
        var spendPoint = MissionSpendXResOfTypeYInZ.GetBuildingSpendPointIndicator(building.Entity);
        AssertTrue(spendPoint is not null, $"Building '{mission.ParamZ}' no spend point");
        // Comes after the checks, so a building without a spend point gives no currency away.
        AddCurrencyToPlayer(amount);
        PlayerMoveTo(spendPoint);
    }
}
