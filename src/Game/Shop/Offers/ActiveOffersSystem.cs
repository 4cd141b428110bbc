/*
 * Reacts when an offer receives its Guid, and decides whether it becomes active and whether a
 * window has to be shown for it.
 */
using Game.Online;

namespace Game.Shop;

/// <summary>Activates the offer with the highest priority in each category. New offers also get a window.</summary>
public sealed class ActiveOffersSystem(OfferContext offerContext, IOfferUtils offerUtils)
    : ReactiveSystem<OfferEntity>(offerContext)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Guid);

    protected override bool Filter(OfferEntity entity) => entity.HasGuid && !entity.IsDestroyed;

    protected override void Execute(List<OfferEntity> entities)
    {
        foreach (var entity in entities)
        {
            var activeOffer = entity.HasCategory ? offerUtils.GetActiveOfferInCategory(entity.Category.Value) : null;
            // Without a category there is no rival, so the offer becomes active. Otherwise its
            // priority must be strictly higher: against an active offer with 5, 6 is activated but
            // 5 is not.
            entity.IsActive = activeOffer is null || entity.Priority.Value > activeOffer.Priority.Value;
            entity.IsWaitShow = entity is { IsActive: true, IsNew: true };
            if (entity.IsWaitShow)
                AnalyticEvents.Offers.Available(entity.Guid.Value, entity.Settings.Value.ProductId);
        }
    }
}
