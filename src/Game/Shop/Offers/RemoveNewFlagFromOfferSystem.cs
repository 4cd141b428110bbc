/*
 * Reacts to Open being removed from an offer and clears its IsNew flag.
 */
namespace Game.Shop;

/// <summary>An offer is no longer new when its window is closed.</summary>
public sealed class RemoveNewFlagFromOfferSystem(OfferContext offerContext) : ReactiveSystem<OfferEntity>(offerContext)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Open, ComponentChange.Removed);

    /// <summary>
    /// If the window is open again by now, the offer stays new until the next time it is closed.
    /// Offers that have ended are left as they are.
    /// </summary>
    protected override bool Filter(OfferEntity entity) =>
        entity is { IsEnabled: true, IsOpen: false, IsDestroyed: false };

    protected override void Execute(List<OfferEntity> entities) => entities.ForEach(static entity => entity.IsNew = false);
}
