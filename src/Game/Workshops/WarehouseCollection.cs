using Game.Buildings;
using Game.Entities;
using R3;

namespace Game.Workshops;

/// <summary>Collects all piles that belong to the warehouse, wherever the hero is.</summary>
public sealed class WarehouseCollection(GameLoop loop, IBuildingsProvider buildingsProvider,
    ICollectionZoneAddedReactiveSystem collectionZones) : IDisposable
{
    private readonly List<OcCollectionZone> _remainingPiles = [];
    private TimedCall? _updateTimer;

    public bool HasCollectProcess => _remainingPiles.Count > 0;

    /// <summary>The piles that can be collected. Those of buildings that are being upgraded can't.</summary>
    public IEnumerable<OcCollectionZone> Storages => Warehouse?.CollectionZones.Where(static zone =>
        zone.IsAtWork() && zone.StockZone?.StockFormation is not null) ?? [];

    /// <summary>Whether one of the piles is full.</summary>
    public bool HasFullInCollectionZones => !HasCollectProcess && Storages.Any(static zone => zone.IsFull);

    private OcWarehouse? Warehouse
    {
        get
        {
            var entity = buildingsProvider.GetWarehouseEntity();
            return entity is { Building.Level: > 0 } ? entity.Warehouse.Data : null;
        }
    }

    public void Dispose() => _updateTimer?.Kill();

    public void StartCollectProcess()
    {
        if (HasCollectProcess)
            return;

        _remainingPiles.AddRange(Storages.Where(static zone => !zone.StockZone!.IsEmpty));
        _remainingPiles.ForEach(static zone => zone.IsCollectedByWarehouse = true);
        _updateTimer = loop.Timers.EveryFrame(UpdatePiles);
    }

    private void UpdatePiles()
    {
        for (var i = _remainingPiles.Count - 1; i >= 0; i--)
        {
            var zone = _remainingPiles[i];

            // The hero or a porter may have emptied the pile as well.
            if (zone.StockZone!.IsEmpty || !zone.IsAtWork())
            {
                _remainingPiles.RemoveAt(i);
                zone.IsCollectedByWarehouse = false;

                // If the hero stands at the pile, he continues to collect it.
                if (zone.CollectTriggerZone is not { IsActive: true })
                    collectionZones.TriggerDeactivate(zone.Entity, collider: null);
            }
            else if (zone.LastActiveEntity is null)
            {
                collectionZones.TriggerActivate(zone.Entity, collider: null);
            }
        }

        if (_remainingPiles.Count == 0)
            _updateTimer?.Kill();
    }
}
