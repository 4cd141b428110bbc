namespace Game.Shop;

/// <summary>When an offer has ended, the next one of its category becomes active.</summary>
public sealed class ActiveOfferFromCategoryAfterDestroySystem(OfferContext context, IOfferUtils utils)
    : ReactiveSystem<OfferEntity>(context)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Destroyed);

    protected override bool Filter(OfferEntity entity) => entity is { IsEnabled: true, HasCategory: true };

    protected override void Execute(List<OfferEntity> entities)
    {
        foreach (var category in entities.Select(static entity => entity.Category.Value))
        {
            if (utils.GetActiveOfferInCategory(category) is null
                && utils.GetMostPriorityInactiveOfferInCategory(category) is { } next)
            {
                next.IsActive = true;

                // New offers only get a button after their window was closed, and this one may never have had a window.
                next.IsNew = false;
            }
        }
    }
}
