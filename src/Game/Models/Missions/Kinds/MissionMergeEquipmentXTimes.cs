/*
 * Counts merges of inventory items: each OnMerge calls onEvent, whichever items went into it. The
 * base class gets the action that opens the equipment window and the feature this belongs to.
 */
using Game.Controllers.Features;
using Game.Models.Features;
using Game.Providers;
using Game.Settings.Reading;
using Game.UiViews;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Make one better item out of several.</summary>
[Kind("MergeEquipment_X_Times", To.Number)]
public sealed class MissionMergeEquipmentXTimes(IInventoryItemsProvider inventoryItemsProvider,
    IUiCharacterUpgradeViewPresenter equipment, IFeatureUnlockController features)
    : WindowEventMission(() => equipment.Open(EFeatureUnlockType.Equipment), features, EFeatureUnlockType.Equipment)
{
    protected override void CollectEvents(Action onEvent) =>
        inventoryItemsProvider.OnMerge.Subscribe(_ => onEvent()).AddTo(Disposable);
}
