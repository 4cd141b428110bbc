/*
 * Runs when offers become active and leaves one active offer in each category concerned.
 * Lower-ranked ones stay in the game as inactive offers and can be activated later.
 */
namespace Game.Shop;

/// <summary>Deactivates offers if another one in the same category has a higher priority.</summary>
public sealed class InactiveOffersWithLowPrioritySystem(OfferContext offerContext, IOfferUtils offerUtils)
    : ReactiveSystem<OfferEntity>(offerContext)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Active);

    protected override bool Filter(OfferEntity entity) =>
        entity is { IsActive: true, HasCategory: true, IsDestroyed: false };

    protected override void Execute(List<OfferEntity> entities)
    {
        // Several offers of one category may be activated together, so each category is handled
        // once.
        foreach (var category in entities.Select(static entity => entity.Category.Value).Distinct().ToArray())
        {
            // With active priorities 5, 9 and 3, the offer with 9 stays. If two share the highest
            // value, the first in the list stays.
            var activeOffer = offerUtils.GetActiveOfferInCategory(category);
            using var _ = offerUtils.GetActiveOffersInCategory(category, out var offers);
            foreach (var other in offers.Where(other => other != activeOffer))
                other.IsActive = false;
        }
    }
}
