namespace Game.Shop;

/// <summary>Activates the next offer of a category when one has ended.</summary>
public sealed class ActiveOfferFromCategoryAfterDestroySystem(OfferContext offerContext, IOfferUtils offerUtils)
    : ReactiveSystem<OfferEntity>(offerContext)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Destroyed);

    protected override bool Filter(OfferEntity entity) => entity is { IsEnabled: true, HasCategory: true };

    protected override void Execute(List<OfferEntity> entities)
    {
        foreach (var category in entities.Select(static entity => entity.Category.Value))
        {
            if (offerUtils.GetActiveOfferInCategory(category) is not null
                || offerUtils.GetMostPriorityInactiveOfferInCategory(category) is not { } nextOffer)
            {
                continue;
            }

            nextOffer.IsActive = true;

            // New offers only get a button after their window was closed, and this one may never have had a window.
            nextOffer.IsNew = false;
        }
    }
}
