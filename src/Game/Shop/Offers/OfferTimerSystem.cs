using Game.Entities;
using Game.Online;
using Game.World;

namespace Game.Shop;

/// <summary>Counts the seconds that offers have left. One that is being looked at waits for its end.</summary>
public sealed class OfferTimerSystem(ITimeProvider timeProvider,
    IOfferUtils utils) : IntervalExecuteSystem(timeProvider, 1)
{
    private readonly ITimeProvider _timeProvider = timeProvider;

    protected override void UpdateInterval()
    {
        using var _ = utils.GetOffers(out var offers);
        // What has just been paid doesn't run out before it is given.
        foreach (var entity in offers.Where(static offer => offer is { HasStartTime: true, IsPurchased: false }))
        {
            var offer = entity.Settings.Value;
            // A clock that was ahead makes no offer longer.
            var left = Math.Clamp(entity.StartTime.Seconds + offer.Duration - _timeProvider.GetUtcNowSeconds(), 0,
                offer.Duration);
            if (left > 0 || entity.IsOpen)
            {
                entity.ReplaceTimeReminder(left);
                continue;
            }

            entity.IsDestroyed = true;
            AnalyticEvents.Offers.Unavailable(offer.Id, offer.ProductId, AnalyticEvents.Offers.EUnavailableReason.expired);
        }
    }
}
