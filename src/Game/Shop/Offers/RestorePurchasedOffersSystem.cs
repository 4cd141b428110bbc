using Game.App;
using Game.Saves;
using R3;

namespace Game.Shop;

/// <summary>
/// Gives the contents of each paid offer exactly once, even if the offer has ended in the meantime or the game was closed
/// after the payment.
/// </summary>
public sealed class RestorePurchasedOffersSystem(
    IPurchaseController purchaseController,
    IPurchasesState purchasesState,
    IOffersDatabase offersDatabase,
    IOffersState offersState,
    OfferContext offerContext,
    ISceneController sceneController)
    : IInitializeSystem
{
    public void Initialize()
    {
        if (!sceneController.IsTravelLevel)
            purchasesState.OnInit.Merge(purchaseController.OnPurchaseComplete.AsUnitObservable()).Subscribe(_ => Restore());
    }

    private void Restore()
    {
        foreach (var (productId, paymentCount) in purchasesState.PurchasedProductIds.CountBy(static id => id))
        {
            // Several offers can have the same product. Each payment gives one of them, preferably one that is still visible.
            var offers = offersDatabase.Offers.Where(offer => offer.ProductId == productId).ToLookup(IsAlreadyGiven);
            var givenOffers = offers[true];
            var otherOffers = offers[false];
            var missingCount = paymentCount - givenOffers.Count();
            var offersToGive = otherOffers.OrderByDescending(offer => offerContext.HasOffer(offer.Id)).Take(missingCount);
            foreach (var offer in offersToGive)
            {
                Log.Info($"apply reward for productId = {productId}");
                var entity = offerContext.GetEntityWithGuid(offer.Id) ?? offerContext.CreateOffer(offer, startTimeS: 0);
                entity.IsPurchased = true;
            }
        }
    }

    private bool IsAlreadyGiven(OfferVo offer) =>
        offersState.IsPurchased(offer.Id) || offerContext.GetEntityWithGuid(offer.Id) is { IsPurchased: true };
}
