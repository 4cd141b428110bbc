using Game.Online;
using Game.Saves;
using static Game.Online.AnalyticEvents.Offers.EUnavailableReason;

namespace Game.Shop;

/// <summary>Gives the contents of purchased offers to the player, and ends all offers of the same category.</summary>
public sealed class PurchasedOfferSystem(OfferContext context, IAccrueOfferService accrueOfferService, IOffersState state,
    IOfferUtils utils) : ReactiveSystem<OfferEntity>(context)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Purchased);

    protected override bool Filter(OfferEntity entity) => entity is { IsPurchased: true, IsDestroyed: false };

    protected override void Execute(List<OfferEntity> entities)
    {
        foreach (var entity in entities)
        {
            accrueOfferService.Accrue(entity.Settings.Value.Categories);
            state.AddPurchase(entity.Guid.Value);
            if (entity.HasCategory)
            {
                using var _ = utils.GetOffersInCategory(entity.Category.Value, out var others);
                // Other purchased offers don't end yet, since their contents are still to be given.
                foreach (var other in others.Where(other => other != entity && !other.IsPurchased))
                    End(other, group_disabled);
            }

            End(entity, purchased);
        }
    }

    private static void End(OfferEntity entity, AnalyticEvents.Offers.EUnavailableReason reason)
    {
        entity.IsDestroyed = true;
        AnalyticEvents.Offers.Unavailable(entity.Guid.Value, entity.Settings.Value.ProductId, reason);
    }
}
