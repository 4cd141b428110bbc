using Game.App;
using Game.Entities;
using Game.Online;
using Game.Saves;

namespace Game.Shop;

/// <summary>Starts offers that are enabled, don't exist yet and weren't bought.</summary>
public sealed class CreateOfferCommandSystem(
    GameCommandBuffer gameCommandBuffer,
    OfferContext offerContext,
    IOffersDatabase offersDatabase,
    IOffersState offersState,
    IAdController adController,
    AdsData adsData,
    ITimeProvider timeProvider)
    : CommandSystem<CreateOfferCmd>(gameCommandBuffer)
{
    protected override void Execute(CreateOfferCmd command)
    {
        var offer = offersDatabase.GetById(command.Id);
        if (offer is not { Enabled: true } || offersState.IsAlreadyPurchased(offer.Id) || offerContext.HasOffer(offer.Id))
            return;

        // The offer that removes interstitials is useless if there are none.
        if (offer.Id == adsData.NoadOfferID && !adController.HasInterstitials)
            return;

        var startTime = offer.HasTimer ? GetStartTime(command) : 0;
        if (command.IsNew && offer.DurationType != EOfferDurationType.OneShot)
            offersState.Add(offer.Id, startTime);

        var entity = offerContext.CreateOffer(offer, startTime);
        entity.IsNew = command.IsNew;
    }

    private long GetStartTime(CreateOfferCmd command)
    {
        var now = timeProvider.GetUtcNowSeconds();

        // Saved start times in the future are the result of a wrong clock.
        return command.IsNew ? now : Math.Min(command.StartTimeS, now);
    }
}
