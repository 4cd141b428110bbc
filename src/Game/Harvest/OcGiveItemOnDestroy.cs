using Game.Entities;

namespace Game.Harvest;

/// <summary>Gives the player something when the entity goes.</summary>
public sealed class OcGiveItemOnDestroy : ObjectComponent<GiveItemOnDestroyComponent>;
