using Game.Entities;

namespace Game.Harvest;

public sealed class GiveItemOnDestroyComponent : EpComponent<GiveItemOnDestroyValues>
{
    public override string ToString() => "GiveItemOnDestroy";
}
