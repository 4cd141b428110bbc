using Game.Equipment;
using Game.Guide;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Missions;

[Kind(MissionTypes.MergeEquipmentXTimes, ReferenceKind.Number)]
public sealed class MissionMergeEquipmentXTimes(IInventoryItemsProvider inventory, IUiCharacterUpgradeViewPresenter equipment,
    IFeatureUnlockController features, IUiIndicatorService indicators)
    : EquipmentMission(equipment, features, indicators)
{
    /// <summary>
    /// Whether the player has identical items. They are found by chance, so daily missions don't ask for them before he has
    /// some.
    /// </summary>
    public override bool IsPossible => IsComplete || CanBeDone;

    public override bool CanBeDone => inventory.HasMergeItems(inventory.GetAvailableItems());

    protected override void CollectEvents(Action onEvent) =>
        inventory.OnMerge.Subscribe(_ => onEvent()).AddTo(Disposable);
}
