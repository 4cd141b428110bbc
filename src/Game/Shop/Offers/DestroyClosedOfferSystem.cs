/*
 * Reacts to Open being removed from an offer entity and marks one-shot offers as destroyed.
 * Systems that collect Destroyed then do the cleanup.
 */
namespace Game.Shop;

/// <summary>Ends one-shot offers when their window is closed.</summary>
public sealed class DestroyClosedOfferSystem(OfferContext offerContext) : ReactiveSystem<OfferEntity>(offerContext)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Open, ComponentChange.Removed);

    protected override bool Filter(OfferEntity entity) => entity is
    {
        // The state is tested again because it may have changed since the entity was collected: an
        // offer whose window is open again is kept.
        IsEnabled: true, IsOpen: false, IsDestroyed: false, Settings.Value.DurationType: EOfferDurationType.OneShot,
    };

    protected override void Execute(List<OfferEntity> entities) => entities.ForEach(static entity => entity.IsDestroyed = true);
}
