using Game.Providers;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Make items better.</summary>
public sealed class MissionUpgradeEquipmentXTimes(IInventoryItemsProvider inventoryItemsProvider)
    : AMissionCollectEventXTimes
{
    protected override void CollectEvents(Action onEvent) =>
        inventoryItemsProvider.OnUpgrade.Subscribe(_ => onEvent()).AddTo(Disposable);
}
