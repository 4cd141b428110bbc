/*
 * Records each purchase in the saved game, then ends the purchased offer and the unpurchased
 * offers of its category. Ending means setting IsDestroyed, which other systems react to, and
 * reporting the reason to analytics. The contents must have been given before this runs, since
 * PurchasedOfferSystem skips destroyed entities.
 */
using Game.Online;
using Game.Saves;
using static Game.Online.AnalyticEvents.Offers;

namespace Game.Shop;

/// <summary>Ends purchased offers, and all others of the same category.</summary>
public sealed class DestroyPurchasedOfferSystem(OfferContext offerContext, IOffersState offersState, IOfferUtils offerUtils)
    : ReactiveSystem<OfferEntity>(offerContext)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Purchased);

    protected override bool Filter(OfferEntity entity) => entity is { IsPurchased: true, IsDestroyed: false };

    protected override void Execute(List<OfferEntity> entities)
    {
        foreach (var entity in entities)
        {
            offersState.AddPurchase(entity.Guid.Value);
            if (entity.HasCategory)
            {
                using var _ = offerUtils.GetOffersInCategory(entity.Category.Value, out var others);
                // Purchased offers are left out, which includes the current entity. They end with
                // the reason "purchased" and would otherwise be reported as group_disabled.
                foreach (var other in others.Where(static other => !other.IsPurchased))
                    End(other, EUnavailableReason.group_disabled);
            }

            End(entity, EUnavailableReason.purchased);
        }
    }

    private static void End(OfferEntity entity, EUnavailableReason reason)
    {
        entity.IsDestroyed = true;
        AnalyticEvents.Offers.Unavailable(entity.Guid.Value, entity.Settings.Value.ProductId, reason);
    }
}
