/*
 * Subscribes to building unlocks only at the level start, as buildings get their saved levels
 * until then. An unlocked building that isn't an enemy and has a build trigger is either recorded
 * as introduced at once or queued for a camera visit. ShowPlot then runs as the queue's callback
 * while the camera is there.
 */
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>Lets the camera visit plots that were just unlocked. Their trigger zones are shown when it arrives.</summary>
public sealed class PlotVisits(
    SignalBus signalBus,
    IBuildingsController buildingsController,
    ICameraHighlightController cameraHighlightController,
    ITargetCameraController targetCameraController,
    IBuildTriggerZoneAddedReactiveSystem buildZones,
    Introductions introductions) : IInitialize
{
    public void Initialize() =>
        signalBus.Subscribe<SignalLevelStart>(() => buildingsController.OnBuildingUnlock.Subscribe(Visit));

    private void Visit(BuildingView building)
    {
        if (building.IsEnemy || !building.Entity.HasBuildTrigger)
            return;

        var trigger = building.Entity.BuildTrigger.Data;
        if (!trigger.ShouldHighlightCamera)
        {
            // No visit will follow, so the plot is recorded here, or it would still count as not
            // introduced.
            introductions.Add(building);
            return;
        }

        // Hidden until the camera's callback builds on the plot or shows the zone.
        trigger.BuildTriggerZone?.Show(false);
        cameraHighlightController.AddInQueue(building, view => ShowPlot(view, trigger), moveToPlayerComplete: null);
    }

    private void ShowPlot(BuildingView building, OcBuildTrigger trigger)
    {
        introductions.Add(building);
        if (trigger.UnlockAction == EBuildingUnlockAction.ShowUnlockMap)
            targetCameraController.CameraOut(() => targetCameraController.CameraIn());

        if (trigger.AutoBuild)
            buildZones.Build(building.Entity, complete: null, skipFirstAnimation: false);
        else
            buildZones.ShowTriggerZone(building.Entity);
    }
}
