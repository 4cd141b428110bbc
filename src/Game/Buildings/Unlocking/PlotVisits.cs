using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>Lets the camera visit plots that were just unlocked. Their trigger zones are shown when it arrives.</summary>
public sealed class PlotVisits(SignalBus signalBus, IBuildingsController buildingsController,
    ICameraHighlightController cameraHighlightController, IBuildTriggerZoneAddedReactiveSystem buildZones) : IInitialize
{
    private bool _isLevelStart;

    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelStart>(() => _isLevelStart = true);
        buildingsController.OnBuildingUnlock.Subscribe(Visit);
    }

    private void Visit(BuildingView building)
    {
        if (!_isLevelStart || building.IsEnemy || !building.Entity.HasBuildTrigger
            || building.Entity.BuildTrigger.Data is not { ShouldHighlightCamera: true } trigger)
            return;
        if (trigger.AutoBuild)
        {
            cameraHighlightController.AddInQueue(building,
                view => buildZones.Build(view.Entity, null, skipFirstAnimation: false), null);
            return;
        }

        trigger.BuildTriggerZone?.Show(false);
        cameraHighlightController.AddInQueue(building, _ => trigger.BuildTriggerZone?.Show(true), null);
    }
}
