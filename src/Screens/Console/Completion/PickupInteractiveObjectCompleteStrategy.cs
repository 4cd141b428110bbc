/*
 * Completes a pickup mission by moving the player to the item whose object name equals ParamX; the
 * code hands over nothing itself.
 */
using Game.Buildings;
using Game.Missions;

namespace Game.UiViews.Console.Completion;

public sealed class PickupInteractiveObjectCompleteStrategy(IBuildingsProvider buildingsProvider) : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.PickupInteractiveObjectX;

    protected override void OnComplete(MissionData mission)
    {
        using var _ = buildingsProvider.GetGiveItemOnDestroy(out var entities);
        // The comparison is exact, so a name with different case or a suffix isn't found.
        var itemEntity = entities.Find(entity => entity.Transform.Value.Object.Name == mission.ParamX);
        AssertTrue(itemEntity is not null, $"No interactable item '{mission.ParamX}'");
        PlayerMoveTo(itemEntity.Transform.Value);
    }
}
