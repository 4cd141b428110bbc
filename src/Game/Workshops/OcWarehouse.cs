using Game.Buildings;

namespace Game.Workshops;

/// <summary>Here the hero takes all piles at once.</summary>
public class OcWarehouse : OcWindowZoneBase
{
    public IReadOnlyList<OcCollectionZone> CollectionZones { get; init; } = [];

    public override void Init()
    {
        base.Init();
        Entity.AddWarehouse(this);
    }
}
