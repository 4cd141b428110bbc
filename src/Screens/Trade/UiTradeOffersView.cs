/*
 * Holds the parts of the order window, which other code fills, and switches the camera that
 * belongs to it. VirtualCameraActivate and VirtualCameraDeactivate both go through SetCamera, so
 * priority and active state change together.
 */
using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The orders of customers: their portraits, the goods that they want, and the reward.</summary>
public sealed class UiTradeOffersView : UiView, IClosableView, IClosableBackgroundView
{
    private const int ActivePriority = 50;

    /// <summary>Camera that shows the place where the customers wait.</summary>
    public VirtualCamera? VirtualCamera { get; set; }

    public SceneObject RootStateRegular { get; set; } = null!;

    public SceneObject RootStateNoOrders { get; set; } = null!;

    public Button CloseBackgroundBtn { get; set; } = null!;

    public Button CloseBtn { get; set; } = null!;

    public Button ClaimRewardBtn { get; set; } = null!;

    public ButtonRewardSmart RemoveOrderByAdsBtn { get; set; } = null!;

    public Button RemoveOrderByTicketsBtn { get; set; } = null!;

    public UiCollection<UiTradeOfferPortraitItemView> PortraitCollectionView { get; set; } = null!;

    public UiCollection<UiTradeOfferRequiredItemView> RequiredCollectionView { get; set; } = null!;

    public UiCollection<UiCurrencyView> RewardCollectionView { get; set; } = null!;

    public void VirtualCameraActivate() => SetCamera(true);

    public void VirtualCameraDeactivate() => SetCamera(false);

    /// <summary>
    /// The camera is optional, and without one nothing happens. Otherwise it gets priority 50 and
    /// an active object, or priority 0 and an inactive one; calling it twice with the same value
    /// changes nothing more.
    /// </summary>
    private void SetCamera(bool isActive)
    {
        if (VirtualCamera is not { } camera)
            return;

        camera.Priority = isActive ? ActivePriority : 0;
        camera.Object.Active = isActive;
    }
}
