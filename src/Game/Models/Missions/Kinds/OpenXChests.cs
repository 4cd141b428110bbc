using Game.Controllers.Features;
using Game.Controllers.Shop;
using Game.Models.Features;
using Game.Settings.Reading;
using Game.UiViews;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Open chests in the shop.</summary>
[Kind("Open_X_Chests", To.Number)]
public sealed class OpenXChests(IShopChestController shopChestController, IUiShopViewPresenter shop, IFeatureUnlockController features)
    : WindowEventMission(() =>
    {
        shop.Open();
        shop.ScrollToChests();
    }, features, EFeatureUnlockType.Shop)
{
    protected override void CollectEvents(Action onEvent) =>
        shopChestController.OnClaim.Subscribe(_ => onEvent()).AddTo(Disposable);
}
