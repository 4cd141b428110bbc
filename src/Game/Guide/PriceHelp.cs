using Game.Buildings;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// Whoever stops at a price learns what he would pay for. If he can't pay it he also learns what only the market sells, and may
/// be offered what is missing.
/// </summary>
public sealed class PriceHelp(IResourceTargetProvider sources, IBuildingHints hints)
{
    /// <param name="range">The hero is helped from here on, if the price is shown.</param>
    public void Connect(GameEntity entity, TriggerZone zone, TriggerZone? range, CanvasBuild? sign, ZonePayment payment)
    {
        // Where he pays in a window, that tells it.
        zone.OnConsider.Where(_ => zone.IsTaking).Subscribe(_ => hints.ShowNextLevel(entity.BuildingView.BuildingView))
            .EndWith(zone);
        if (range is null || sign is null)
            return;
        range.OnActivate.Subscribe(_ => Show()).EndWith(range);
        range.OnDeactivate.Subscribe(_ => Hide()).EndWith(range);
        zone.OnShow.Subscribe(isShown =>
        {
            if (!isShown)
                Hide();
            else if (range.IsActive)
                Show();
        }).EndWith(zone);
        payment.Changed += () =>
        {
            if (range.IsActive)
                sources.UpdateShowMissingResources(entity, sign, payment.GetLeft());
        };

        void Show()
        {
            if (!sign.Object.IsActiveInHierarchy || payment.IsComplete)
                return;
            sources.CheckShowNotAvailableResources(entity, sign, payment.Prices);
            sources.CheckShowMissingResources(entity, sign, payment.GetLeft());
        }

        void Hide()
        {
            sources.CheckHideNotAvailableResources(entity, sign);
            sources.CheckHideMissingResources(entity, sign);
        }
    }
}
