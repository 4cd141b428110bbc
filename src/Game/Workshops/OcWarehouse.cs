using Game.Entities;
using Game.World;

namespace Game.Workshops;

/// <summary>Here the hero takes all piles at once.</summary>
public class OcWarehouse : ObjectComponent
{
    public TriggerZone? ActivateTriggerZone { get; init; }

    public IReadOnlyList<OcCollectionZone> CollectionZones { get; init; } = [];

    public override void Init()
    {
        base.Init();
        Entity.AddWarehouse(this);
    }
}
