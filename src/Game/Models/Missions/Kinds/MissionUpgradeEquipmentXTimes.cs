/*
 * Counts item upgrades, one onEvent for each OnUpgrade, whichever item it was.
 */
using Game.Controllers.Features;
using Game.Providers;
using Game.Settings.Reading;
using Game.UiViews;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Make items better.</summary>
[Kind("UpgradeEquipment_X_Times", To.Number)]
public sealed class MissionUpgradeEquipmentXTimes(IInventoryItemsProvider inventory, IUiCharacterUpgradeViewPresenter equipment,
    IFeatureUnlockController features, Harbour harbour) : EquipmentMission(equipment, features, harbour)
{
    /// <summary>
    /// One upgradable item is enough. With none this is false, and EquipmentMission's FlyToTarget
    /// leads to the harbour if it finds one.
    /// </summary>
    protected override bool CanBeDone =>
        inventory.GetAvailableItems().Exists(item => inventory.CanUpgrade(item.Guid, out _, out _));

    protected override void CollectEvents(Action onEvent) =>
        inventory.OnUpgrade.Subscribe(_ => onEvent()).AddTo(Disposable);
}
