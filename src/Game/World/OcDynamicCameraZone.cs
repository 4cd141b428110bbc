using Game.Entities;

namespace Game.World;

/// <summary>A camera of its own while the player stands in the zone.</summary>
public sealed class OcDynamicCameraZone : ObjectComponent<DynamicCameraZoneComponent>;
