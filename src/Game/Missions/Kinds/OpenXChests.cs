/*
 * Counts claimed chests through the claim event of the shop, and hands the base class an action
 * that opens the shop window and scrolls to the chests.
 */
using Game.Guide;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Missions;

[Kind(MissionTypes.OpenXChests, ReferenceKind.Number)]
public sealed class OpenXChests(
    IShopChestController shopChestController,
    IUiShopViewPresenter shopWindow,
    IFeatureUnlockController featureUnlockController,
    IUiIndicatorService uiIndicatorService)
    : WindowEventMission(() =>
    {
        shopWindow.Open();
        shopWindow.ScrollToChests();
    }, featureUnlockController, EFeatureUnlockType.Shop, uiIndicatorService)
{
    // Each claim is one event, whatever chest it was.
    protected override void CollectEvents(Action onEvent) =>
        shopChestController.OnClaim.Subscribe(_ => onEvent()).AddTo(Disposable);
}
