/*
 * Subscribes to the trigger zone of an entity when it gets a DynamicCameraZone, then switches
 * cameras as zones are entered and left. Zones may overlap, so _activeZones keeps the occupied
 * ones in order of entry.
 */
using R3;

namespace Game.World;

/// <summary>Uses the camera of a zone while the hero is in it.</summary>
public sealed class DynamicCameraZoneSystem(GameContext gameContext, ITargetCameraController targetCameraController)
    : ReactiveSystem<GameEntity>(gameContext)
{
    private readonly List<GameEntity> _activeZones = [];

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.DynamicCameraZone);

    protected override bool Filter(GameEntity entity) => entity is { HasDynamicCameraZone: true, IsDestroyed: false };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            var zone = entity.DynamicCameraZone.TriggerZone;
            zone.OnActivate.Subscribe(_ => ActivateZone(entity)).EndWith(zone);
            zone.OnDeactivate.Subscribe(_ => DeactivateZone(entity)).EndWith(zone);
        }
    }

    private void ActivateZone(GameEntity entity)
    {
        if (entity.DynamicCameraZone.VirtualCamera is not { } camera)
        {
            Log.Error("ZoneActivate error VirtualCamera");
            return;
        }

        targetCameraController.SetVirtualCamera(camera, checkPriority: true);
        // Listed even if a camera of higher priority stays, so that this one can take over later.
        _activeZones.Add(entity);
    }

    private void DeactivateZone(GameEntity entity)
    {
        _activeZones.Remove(entity);
        // Of the zones still occupied, the one entered first takes over. Its priority isn't
        // checked, since otherwise a higher-priority camera of the zone just left would stay.
        if (_activeZones.Count == 0)
            targetCameraController.SetDefaultCamera();
        else if (_activeZones[0].DynamicCameraZone.VirtualCamera is { } camera)
            targetCameraController.SetVirtualCamera(camera, checkPriority: false);
    }
}
