using Game.Ecs.Game.Features.DynamicCameraZone;

namespace Game.ObjectComponents.Buildings;

/// <summary>A camera of its own while the player stands in the zone.</summary>
public sealed class OcDynamicCameraZone : ObjectComponent<DynamicCameraZoneComponent>;
