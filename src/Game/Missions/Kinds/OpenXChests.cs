using Game.Guide;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Missions;

[Kind(MissionTypes.OpenXChests, ReferenceKind.Number)]
public sealed class OpenXChests(IShopChestController shopChestController, IUiShopViewPresenter shop, IFeatureUnlockController features,
    IUiIndicatorService indicators)
    : WindowEventMission(() =>
    {
        shop.Open();
        shop.ScrollToChests();
    }, features, EFeatureUnlockType.Shop, indicators)
{
    protected override void CollectEvents(Action onEvent) =>
        shopChestController.OnClaim.Subscribe(_ => onEvent()).AddTo(Disposable);
}
