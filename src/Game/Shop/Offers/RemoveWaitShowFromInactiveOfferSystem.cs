namespace Game.Shop;

/// <summary>Prevents that a window opens for an offer that has just been replaced by another one of its category.</summary>
public sealed class RemoveWaitShowFromInactiveOfferSystem(OfferContext offerContext) : ReactiveSystem<OfferEntity>(offerContext)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Active, ComponentChange.Removed);

    protected override bool Filter(OfferEntity entity) =>
        entity is { IsEnabled: true, IsActive: false, IsDestroyed: false };

    protected override void Execute(List<OfferEntity> entities) =>
        entities.ForEach(static entity => entity.IsWaitShow = false);
}
