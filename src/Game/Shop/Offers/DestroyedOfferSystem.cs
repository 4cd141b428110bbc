using Game.Saves;

namespace Game.Shop;

/// <summary>The saved game forgets an offer that has ended, and the next one of its group takes its place.</summary>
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
                // Its window may never have opened: the button comes at once.
                (next.IsActive, next.IsNew) = (true, false);
        }
    }
}
