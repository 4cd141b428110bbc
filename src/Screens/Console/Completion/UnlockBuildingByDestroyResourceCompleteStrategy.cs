/*
 * Completes the mission by destroying whatever still blocks the plot of building ParamX, with
 * damage credited to the player's main character.
 */
using Game.Harvest;
using Game.Missions;
using Game.Units;

namespace Game.UiViews.Console.Completion;

public sealed class UnlockBuildingByDestroyResourceCompleteStrategy(ICharactersController charactersController)
    : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.UnlockBuildingByDestroyResourceX;

    protected override void OnComplete(MissionData mission)
    {
        var plot = AssertBuilding(mission.ParamX).Entity;
        AssertTrue(plot.HasUnlockBuildingByDestroyResources, $"Building '{mission.ParamX}' isn't blocked by anything to destroy");
        // The array is a copy, since destroying a resource could change the collection during the
        // loop.
        foreach (var resource in plot.UnlockBuildingByDestroyResources.Value.Resources.OfType<InteractiveObject>().ToArray())
        {
            // Skips resources that are already gone; the others lose exactly their remaining
            // health.
            if (resource.Exists())
                resource.ApplyDamage(resource.Health, charactersController.PlayerMain, isBaseTarget: true);
        }
    }
}
