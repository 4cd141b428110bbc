namespace Game.Shop;

/// <summary>When the window of an offer is closed, the offer is no longer new. One-shot offers end.</summary>
public sealed class ClosedOfferSystem(OfferContext context) : ReactiveSystem<OfferEntity>(context)
{
    protected override Collector<OfferEntity> GetTrigger(Context<OfferEntity> context) =>
        context.CreateCollector(OfferMatcher.Open, ComponentChange.Removed);

    protected override bool Filter(OfferEntity entity) =>
        entity is { IsEnabled: true, IsOpen: false, IsDestroyed: false };

    protected override void Execute(List<OfferEntity> entities)
    {
        foreach (var entity in entities)
        {
            entity.IsNew = false;
            // Purchased offers are ended by the PurchasedOfferSystem, which gives their contents first.
            if (entity is { IsPurchased: false, Settings.Value.DurationType: EOfferDurationType.OneShot })
                entity.IsDestroyed = true;
        }
    }
}
