/*
 * Reacts to Purchased being added to an offer and hands its product categories to the accrue
 * service, which gives them to the player.
 */
namespace Game.Shop;

/// <summary>Gives the contents of purchased offers to the player.</summary>
public sealed class PurchasedOfferSystem(OfferContext offerContext, IAccrueOfferService accrueOfferService)
    : ReactiveSystem<OfferEntity>(offerContext)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Purchased);

    /// <summary>
    /// DestroyPurchasedOfferSystem reacts to the same change and must run later: if it came first,
    /// the offer would be rejected here and the player would get nothing.
    /// </summary>
    protected override bool Filter(OfferEntity entity) => entity is { IsPurchased: true, IsDestroyed: false };

    protected override void Execute(List<OfferEntity> entities) =>
        entities.ForEach(entity => accrueOfferService.Accrue(entity.Settings.Value.Categories));
}
