using Game.App;
using Game.Entities;
using Game.Online;

namespace Game.Shop;

/// <summary>
/// Updates the remaining time of offers and ends those that have expired. An offer doesn't end while its window is open.
/// </summary>
public sealed class OfferTimerSystem(ITimeProvider timeProvider,
    IOfferUtils utils) : IntervalExecuteSystem(timeProvider, 1)
{
    private readonly ITimeProvider _timeProvider = timeProvider;

    protected override void UpdateInterval()
    {
        using var _ = utils.GetOffers(out var offers);

        // Purchased offers don't expire before their contents were given.
        foreach (var entity in offers.Where(static offer => offer is { HasStartTime: true, IsPurchased: false }))
        {
            var offer = entity.Settings.Value;

            // Clamped, so that a wrong clock can't make an offer longer.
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
