using Game.Saves;

namespace Game.Shop;

/// <summary>Removes offers that have ended from the saved game, and activates the next one of their category.</summary>
public sealed class DestroyedOfferSystem(OfferContext context, IOffersState state, IOfferUtils utils)
    : ReactiveSystem<OfferEntity>(context)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Destroyed);

    protected override bool Filter(OfferEntity entity) => entity is { IsEnabled: true, HasGuid: true };

    protected override void Execute(List<OfferEntity> entities)
    {
        foreach (var entity in entities)
        {
            state.Remove(entity.Guid.Value);
            if (entity.HasCategory && utils.GetActiveOfferInCategory(entity.Category.Value) is null
                && utils.GetMostPriorityInactiveOfferInCategory(entity.Category.Value) is { } next)
                // New offers only get a button after their window was closed, and this one may never have had a window.
                (next.IsActive, next.IsNew) = (true, false);
        }
    }
}
