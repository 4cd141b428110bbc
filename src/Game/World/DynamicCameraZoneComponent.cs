/*
 * Pairs a trigger zone with its camera, without which DynamicCameraZoneSystem only logs an error.
 */
namespace Game.World;

public sealed class DynamicCameraZoneComponent : IComponent
{
    public TriggerZone TriggerZone = null!;
    public VirtualCamera? VirtualCamera;
}
