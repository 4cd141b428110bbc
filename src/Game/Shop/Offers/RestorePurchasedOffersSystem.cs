using Engine.Entities;
using Engine.Logging;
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
        foreach (var offer in bought.PurchasedProductIds.Distinct()
            .Select(id => database.Offers.FirstOrDefault(offer => offer.ProductId == id)).OfType<OfferVo>())
        {
            if (state.IsPurchased(offer.Id))
                continue;
            var entity = context.GetEntityWithGuid(offer.Id);
            if (entity is { IsPurchased: true })
                continue;
            Log.Info($"[{nameof(RestorePurchasedOffersSystem)}] apply reward for productId = {offer.ProductId}");
            (entity ?? context.CreateOffer(offer, 0)).IsPurchased = true;
        }
    }
}
