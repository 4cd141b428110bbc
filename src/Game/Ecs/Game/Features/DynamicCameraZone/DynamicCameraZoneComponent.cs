/*
 * Pairs a trigger zone with a virtual camera; the zone must be assigned, the camera may be null.
 */
using Engine.Cameras;
using Engine.Entities;
using Game.Models.GameZones;

namespace Game.Ecs.Game.Features.DynamicCameraZone;

public sealed class DynamicCameraZoneComponent : IComponent
{
    public TriggerZone TriggerZone = null!;
    public VirtualCamera? VirtualCamera;
}
