/*
 * Reacts to offers being marked as destroyed, for whatever reason, and deletes their entries from
 * the saved running offers. Records of purchases are kept.
 */
using Game.Saves;

namespace Game.Shop;

/// <summary>Removes offers that have ended from the saved game.</summary>
public sealed class RemoveOfferStateSystem(OfferContext offerContext, IOffersState offersState)
    : ReactiveSystem<OfferEntity>(offerContext)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Destroyed);

    /// <summary>
    /// The saved entry is found by the offer's id, so an entity without a Guid has nothing to
    /// remove.
    /// </summary>
    protected override bool Filter(OfferEntity entity) => entity is { IsEnabled: true, HasGuid: true };

    protected override void Execute(List<OfferEntity> entities) =>
        entities.ForEach(entity => offersState.Remove(entity.Guid.Value));
}
