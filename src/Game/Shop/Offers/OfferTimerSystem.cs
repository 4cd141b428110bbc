using Game.App;
using Game.Entities;
using Game.Online;

namespace Game.Shop;

/// <summary>
/// Updates the remaining time of offers and ends those that have expired. An offer doesn't end while its window is open.
/// </summary>
public sealed class OfferTimerSystem(ITimeProvider timeProvider, IOfferUtils offerUtils)
    : IntervalExecuteSystem(timeProvider, interval: 1)
{
    private readonly ITimeProvider _timeProvider = timeProvider;

    protected override void UpdateInterval()
    {
        using var _ = offerUtils.GetOffers(out var offers);

        // Purchased offers don't expire before their contents were given.
        foreach (var entity in offers.Where(static offer => offer is { HasStartTime: true, IsPurchased: false }))
        {
            var offer = entity.Settings.Value;

            // Clamped, so that a wrong clock can't make an offer longer.
            var endTime = entity.StartTime.Seconds + offer.Duration;
            var remainingSeconds = Math.Clamp(endTime - _timeProvider.GetUtcNowSeconds(), 0, offer.Duration);
            if (remainingSeconds > 0 || entity.IsOpen)
            {
                entity.ReplaceTimeReminder(remainingSeconds);
                continue;
            }

            entity.IsDestroyed = true;
            AnalyticEvents.Offers.Unavailable(offer.Id, offer.ProductId, AnalyticEvents.Offers.EUnavailableReason.expired);
        }
    }
}
