using Game.Guide;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>
/// Helps a player who stops at a price. Shows what the price is for and which currencies are only sold by the market, and
/// offers missing goods.
/// </summary>
public sealed class PriceHelp(IResourceTargetProvider resourceTargetProvider, IBuildingHints buildingHints)
{
    /// <param name="uiZone">The zone in which missing goods are shown, if the price is visible.</param>
    public void Connect(GameEntity entity, TriggerZone zone, TriggerZone? uiZone, CanvasBuild? sign, PriceProgress price)
    {
        // If the price is paid in a window, the window shows the next level.
        zone.OnWaitStart.Where(_ => zone.TakesGoods)
            .Subscribe(_ => buildingHints.ShowNextLevel(entity.Building))
            .EndWith(zone);
        if (uiZone is null || sign is null)
            return;

        uiZone.OnActivate.Subscribe(_ => Show()).EndWith(uiZone);
        uiZone.OnDeactivate.Subscribe(_ => Hide()).EndWith(uiZone);
        zone.OnShow.Subscribe(isShown =>
        {
            if (!isShown)
                Hide();
            else if (uiZone.IsActive)
                Show();
        }).EndWith(zone);
        price.Changed += () =>
        {
            if (uiZone.IsActive)
                resourceTargetProvider.UpdateShowMissingResources(entity, sign, price.GetRemainingPrices());
        };

        void Show()
        {
            if (!sign.Object.IsActiveInHierarchy || price.IsComplete)
                return;

            resourceTargetProvider.CheckShowNotAvailableResources(entity, sign, price.Prices);
            resourceTargetProvider.CheckShowMissingResources(entity, sign, price.GetRemainingPrices());
        }

        void Hide()
        {
            resourceTargetProvider.CheckHideNotAvailableResources(entity, sign);
            resourceTargetProvider.CheckHideMissingResources(entity, sign);
        }
    }
}
