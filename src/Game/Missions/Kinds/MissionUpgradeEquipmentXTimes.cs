/*
 * Counts upgrades of equipment through the inventory's upgrade event, while the base class is
 * given the window and the services for guiding the player there.
 */
using Game.Equipment;
using Game.Guide;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Missions;

[Kind(MissionTypes.UpgradeEquipmentXTimes, ReferenceKind.Number)]
public sealed class MissionUpgradeEquipmentXTimes(
    IInventoryItemsProvider inventoryItemsProvider,
    IUiCharacterUpgradeViewPresenter characterUpgradeWindow,
    IFeatureUnlockController featureUnlockController,
    IUiIndicatorService uiIndicatorService)
    : EquipmentMission(characterUpgradeWindow, featureUnlockController, uiIndicatorService)
{
    /// <summary>
    /// A single upgradable item among the available ones is enough; the details from CanUpgrade are
    /// discarded.
    /// </summary>
    public override bool CanBeDone =>
        inventoryItemsProvider.GetAvailableItems().Exists(item => inventoryItemsProvider.CanUpgrade(item.Guid, out _, out _));

    protected override void CollectEvents(Action onEvent) =>
        inventoryItemsProvider.OnUpgrade.Subscribe(_ => onEvent()).AddTo(Disposable);
}
