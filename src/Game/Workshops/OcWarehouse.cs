using Game.Buildings;

namespace Game.Workshops;

/// <summary>The warehouse, where the player can collect all piles at once.</summary>
public class OcWarehouse : OcWindowZoneBase
{
    public IReadOnlyList<OcCollectionZone> CollectionZones { get; init; } = [];

    public override void Init() => Entity.AddWarehouse(this);
}
