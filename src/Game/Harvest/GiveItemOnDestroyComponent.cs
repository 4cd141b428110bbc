using Game.Entities;

namespace Game.Harvest;

/// <summary>
/// Gives the player a reward when the object of the entity is destroyed. The generated entity class needs this type; the content
/// of the reward is in its <see cref="EpComponent{T}.Values"/>.
/// </summary>
public sealed class GiveItemOnDestroyComponent : EpComponent<GiveItemOnDestroyValues>
{
    public override string ToString() => "GiveItemOnDestroy";
}
