using Game.Entities;

namespace Game.World;

/// <summary>A zone with its own camera, which is used while the hero is there.</summary>
public sealed class OcDynamicCameraZone : ObjectComponent<DynamicCameraZoneComponent>;
