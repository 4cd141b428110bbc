using Game.Saves;
using Game.World;
using R3;

namespace Game.Shop;

/// <summary>
/// Whatever was paid is given, once: also if its offer has ended meanwhile, and if the game ended between the payment and
/// the gift.
/// </summary>
public sealed class RestorePurchasedOffersSystem(IPurchaseController purchases, IPurchaseStateVoHolder bought,
    IOffersDatabase database, IOffersState state, OfferContext context, ISceneController sceneController)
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
            // Offers may share a product: each payment brings one of them, and rather one that he still sees.
            var offers = database.Offers.Where(offer => offer.ProductId == product).ToLookup(IsHad);
            foreach (var offer in offers[false].OrderByDescending(offer => context.GetEntityWithGuid(offer.Id) is not null)
                .Take(payments - offers[true].Count()))
            {
                Log.Info($"apply reward for productId = {product}");
                (context.GetEntityWithGuid(offer.Id) ?? context.CreateOffer(offer, 0)).IsPurchased = true;
            }
        }
    }

    private bool IsHad(OfferVo offer) =>
        state.IsPurchased(offer.Id) || context.GetEntityWithGuid(offer.Id) is { IsPurchased: true };
}
