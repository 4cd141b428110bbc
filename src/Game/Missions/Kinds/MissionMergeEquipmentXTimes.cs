using Game.Equipment;
using Game.Guide;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Missions;

[Kind(MissionTypes.MergeEquipmentXTimes, ReferenceKind.Number)]
public sealed class MissionMergeEquipmentXTimes(
    IInventoryItemsProvider inventoryItemsProvider,
    IUiCharacterUpgradeViewPresenter characterUpgradeWindow,
    IFeatureUnlockController featureUnlockController,
    IUiIndicatorService uiIndicatorService)
    : EquipmentMission(characterUpgradeWindow, featureUnlockController, uiIndicatorService)
{
    /// <summary>
    /// Whether the player has identical items. They are found by chance, so daily missions don't ask for them before he has
    /// some.
    /// </summary>
    public override bool IsPossible => IsComplete || CanBeDone;

    public override bool CanBeDone => inventoryItemsProvider.HasMergeItems(inventoryItemsProvider.GetAvailableItems());

    protected override void CollectEvents(Action onEvent) =>
        inventoryItemsProvider.OnMerge.Subscribe(_ => onEvent()).AddTo(Disposable);
}
