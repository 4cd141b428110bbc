using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>What customers have ordered: who they are, what they want and what they give for it.</summary>
public sealed class UiTradeOffersView : UiView
{
    private const int InFront = 50;

    /// <summary>Looks at the place where they trade.</summary>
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

    public void ActivateCamera(bool isActive)
    {
        if (VirtualCamera is not { } camera)
            return;
        camera.Priority = isActive ? InFront : 0;
        camera.Object.Active = isActive;
    }
}
