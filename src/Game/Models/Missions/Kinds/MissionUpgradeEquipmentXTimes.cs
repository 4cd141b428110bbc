using Game.Controllers.Features;
using Game.Models.Features;
using Game.Providers;
using Game.Settings.Reading;
using Game.UiViews;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Make items better.</summary>
[Kind("UpgradeEquipment_X_Times", To.Number)]
public sealed class MissionUpgradeEquipmentXTimes(IInventoryItemsProvider inventoryItemsProvider,
    IUiCharacterUpgradeViewPresenter equipment, IFeatureUnlockController features)
    : WindowEventMission(() => equipment.Open(EFeatureUnlockType.Equipment), features, EFeatureUnlockType.Equipment)
{
    protected override void CollectEvents(Action onEvent) =>
        inventoryItemsProvider.OnUpgrade.Subscribe(_ => onEvent()).AddTo(Disposable);
}
