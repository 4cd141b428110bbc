using Game.App;
using Game.Saves;
using R3;

namespace Game.Shop;

/// <summary>
/// Gives the contents of each paid offer exactly once, even if the offer has ended in the meantime or the game was closed
/// after the payment.
/// </summary>
public sealed class RestorePurchasedOffersSystem(
    IPurchaseController purchases,
    IPurchasesState bought,
    IOffersDatabase database,
    IOffersState state,
    OfferContext context,
    ISceneController sceneController)
    : IInitializeSystem
{
    public void Initialize()
    {
        if (!sceneController.IsTravelLevel)
            bought.OnInit.Merge(purchases.OnPurchaseComplete.AsUnitObservable()).Subscribe(_ => Restore());
    }

    private void Restore()
    {
        foreach (var (product, payments) in bought.PurchasedProductIds.CountBy(static id => id))
        {
            // Several offers can have the same product. Each payment gives one of them, preferably one that is still visible.
            var offers = database.Offers.Where(offer => offer.ProductId == product).ToLookup(IsAlreadyGiven);
            foreach (var offer in offers[false].OrderByDescending(offer => context.HasOffer(offer.Id))
                .Take(payments - offers[true].Count()))
            {
                Log.Info($"apply reward for productId = {product}");
                (context.GetEntityWithGuid(offer.Id) ?? context.CreateOffer(offer, 0)).IsPurchased = true;
            }
        }
    }

    private bool IsAlreadyGiven(OfferVo offer) =>
        state.IsPurchased(offer.Id) || context.GetEntityWithGuid(offer.Id) is { IsPurchased: true };
}
