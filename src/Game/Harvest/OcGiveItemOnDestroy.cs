using Game.Entities;

namespace Game.Harvest;

/// <summary>Gives the player a reward when the entity is destroyed.</summary>
public sealed class OcGiveItemOnDestroy : ObjectComponent<GiveItemOnDestroyComponent>;
