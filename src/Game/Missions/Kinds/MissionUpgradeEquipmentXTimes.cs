using Game.Equipment;
using Game.Guide;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Missions;

[Kind(MissionTypes.UpgradeEquipmentXTimes, ReferenceKind.Number)]
public sealed class MissionUpgradeEquipmentXTimes(IInventoryItemsProvider inventory, IUiCharacterUpgradeViewPresenter equipment,
    IFeatureUnlockController features, IUiIndicatorService indicators)
    : EquipmentMission(equipment, features, indicators)
{
    public override bool CanBeDone =>
        inventory.GetAvailableItems().Exists(item => inventory.CanUpgrade(item.Guid, out _, out _));

    protected override void CollectEvents(Action onEvent) =>
        inventory.OnUpgrade.Subscribe(_ => onEvent()).AddTo(Disposable);
}
