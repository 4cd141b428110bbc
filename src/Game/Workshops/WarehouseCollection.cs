using Game.Buildings;
using Game.Entities;
using R3;

namespace Game.Workshops;

/// <summary>Knows the piles that the warehouse looks after, and sends them all to the hero, wherever he is.</summary>
public sealed class WarehouseCollection(GameLoop loop, IBuildingsProvider buildingsProvider,
    ICollectionZoneAddedReactiveSystem zones) : IDisposable
{
    private readonly List<OcCollectionZone> _open = [];
    private TimedCall? _step;

    public bool HasCollectProcess => _open.Count > 0;

    /// <summary>What lies behind a scaffold can't be taken.</summary>
    public IEnumerable<OcCollectionZone> Storages => Warehouse?.CollectionZones.Where(static zone =>
        zone.IsAtWork() && zone.StockZone?.StockFormation is not null) ?? [];

    /// <summary>Something waits that only makes room once it is taken.</summary>
    public bool HasFull => !HasCollectProcess && Storages.Any(static zone => zone.IsFull);

    private OcWarehouse? Warehouse =>
        buildingsProvider.GetWarehouseEntity() is { BuildingView.BuildingView.Level: > 0 } entity ? entity.Warehouse.Data : null;

    public void Dispose() => _step?.Kill();

    public void Begin()
    {
        if (HasCollectProcess)
            return;
        _open.AddRange(Storages.Where(static zone => !zone.StockZone!.IsEmpty));
        _step = loop.Timers.EveryFrame(Step);
    }

    private void Step()
    {
        for (var i = _open.Count - 1; i >= 0; i--)
        {
            var zone = _open[i];
            // Whoever has emptied it: the hero in passing or a porter.
            if (zone.StockZone!.IsEmpty || !zone.IsAtWork())
            {
                _open.RemoveAt(i);
                // A hero who stands there goes on collecting.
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
