using Game.App;
using Game.Entities;
using Game.Online;
using Game.Saves;

namespace Game.Shop;

/// <summary>Starts offers that are enabled, don't exist yet and weren't bought.</summary>
public sealed class CreateOfferCommandSystem(
    GameCommandBuffer buffer,
    OfferContext context,
    IOffersDatabase database,
    IOffersState state,
    IAdController ads,
    AdsData adsData,
    ITimeProvider timeProvider)
    : CommandSystem<CreateOfferCmd>(buffer)
{
    protected override void Execute(CreateOfferCmd command)
    {
        if (database.GetById(command.Id) is not { Enabled: true } offer || state.IsAlreadyPurchased(offer.Id)
            || context.HasOffer(offer.Id)
            // The offer that removes interstitials is useless if there are none.
            || (offer.Id == adsData.NoadOfferID && !ads.HasInterstitials))
        {
            return;
        }

        var now = timeProvider.GetUtcNowSeconds();

        // Start times in the future are the result of a wrong clock.
        var start = !offer.HasTimer ? 0 : command.IsNew ? now : Math.Min(command.StartTimeS, now);
        if (command.IsNew && offer.DurationType != EOfferDurationType.OneShot)
            state.Add(offer.Id, start);
        context.CreateOffer(offer, start).IsNew = command.IsNew;
    }
}
