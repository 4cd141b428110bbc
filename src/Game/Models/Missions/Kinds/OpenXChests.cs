/*
 * Counts chests by the shop controller's OnClaim, so opening the shop alone adds nothing. The base
 * class gets the action that brings the player to the chests.
 */
using Game.Controllers.Features;
using Game.Controllers.Shop;
using Game.Models.Features;
using Game.Services.Indicators;
using Game.Settings.Reading;
using Game.UiViews;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Open chests in the shop.</summary>
[Kind(MissionTypes.OpenXChests, To.Number)]
public sealed class OpenXChests(IShopChestController shopChestController, IUiShopViewPresenter shop, IFeatureUnlockController features,
    IUiIndicatorService indicators)
    : WindowEventMission(() =>
    {
        /// <summary>
        /// The shop has to be open before it is asked to scroll.
        /// </summary>
        shop.Open();
        shop.ScrollToChests();
    }, features, EFeatureUnlockType.Shop, indicators)
{
    protected override void CollectEvents(Action onEvent) =>
        shopChestController.OnClaim.Subscribe(_ => onEvent()).AddTo(Disposable);
}
