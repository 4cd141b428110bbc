using Game.Buildings;
using Game.Entities;
using R3;

namespace Game.Workshops;

/// <summary>Collects all piles that belong to the warehouse, wherever the hero is.</summary>
public sealed class WarehouseCollection(GameLoop loop, IBuildingsProvider buildingsProvider,
    ICollectionZoneAddedReactiveSystem zones) : IDisposable
{
    private readonly List<OcCollectionZone> _open = [];
    private TimedCall? _step;

    public bool HasCollectProcess => _open.Count > 0;

    /// <summary>The piles that can be collected. Those of buildings that are being upgraded can't.</summary>
    public IEnumerable<OcCollectionZone> Storages => Warehouse?.CollectionZones.Where(static zone =>
        zone.IsAtWork() && zone.StockZone?.StockFormation is not null) ?? [];

    /// <summary>Whether one of the piles is full.</summary>
    public bool HasFullInCollectionZones => !HasCollectProcess && Storages.Any(static zone => zone.IsFull);

    private OcWarehouse? Warehouse =>
        buildingsProvider.GetWarehouseEntity() is { BuildingView.BuildingView.Level: > 0 } entity ? entity.Warehouse.Data : null;

    public void Dispose() => _step?.Kill();

    public void StartCollectProcess()
    {
        if (HasCollectProcess)
            return;

        _open.AddRange(Storages.Where(static zone => !zone.StockZone!.IsEmpty));
        _open.ForEach(static zone => zone.IsCollectedByWarehouse = true);
        _step = loop.Timers.EveryFrame(Step);
    }

    private void Step()
    {
        for (var i = _open.Count - 1; i >= 0; i--)
        {
            var zone = _open[i];

            // The hero or a porter may have emptied the pile as well.
            if (zone.StockZone!.IsEmpty || !zone.IsAtWork())
            {
                _open.RemoveAt(i);
                zone.IsCollectedByWarehouse = false;

                // If the hero stands at the pile, he continues to collect it.
                if (zone.CollectTriggerZone is not { IsActive: true })
                    zones.TriggerDeactivate(zone.Entity, null);
            }
            else if (zone.LastActiveEntity is null)
            {
                zones.TriggerActivate(zone.Entity, null);
            }
        }

        if (_open.Count == 0)
            _step?.Kill();
    }
}
