using Game.Providers;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Make one better item out of several.</summary>
public sealed class MissionMergeEquipmentXTimes(IInventoryItemsProvider inventoryItemsProvider) : AMissionCollectEventXTimes
{
    protected override void CollectEvents(Action onEvent) =>
        inventoryItemsProvider.OnMerge.Subscribe(_ => onEvent()).AddTo(Disposable);
}
