using Game.Ecs.Game.Features.GiveItemOnDestroy;

namespace Game.ObjectComponents.Buildings;

/// <summary>Gives the player something when the entity goes.</summary>
public sealed class OcGiveItemOnDestroy : ObjectComponent<GiveItemOnDestroyComponent>;
