namespace Game.Shop;

/// <summary>An offer whose window has closed is no longer new, and some aren't seen again.</summary>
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
            // What has just been paid ends when it has been given.
            if (entity is { IsPurchased: false, Settings.Value.DurationType: EOfferDurationType.OneShot })
                entity.IsDestroyed = true;
        }
    }
}
