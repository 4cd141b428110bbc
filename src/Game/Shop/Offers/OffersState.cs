/*
 * Keeps the running offers and the purchases in the saved game, as two separate lists: an offer
 * that ends leaves the first, while its purchase stays in the second. Methods that change a list
 * call SetDirty just when something did change, so repeated calls have no effect.
 */
using Game.App;
using Game.Saves;

namespace Game.Shop;

/// <inheritdoc cref="IOffersState"/>
public sealed class OffersState(IOfferStateVoHolder holder, IOffersDatabase offersDatabase, ITimeProvider timeProvider)
    : AState<IOfferStateVoHolder>(holder), IOffersState
{
    public IReadOnlyList<PurchasedOfferStateVo> PurchasedOffers => Holder.PurchasedOffers;

    public IReadOnlyList<OfferStateVo> Offers => Holder.Offers;

    public void Add(string id, long startTimeS)
    {
        // Keeps the first start time, so adding an offer again can't restart its timer.
        if (Holder.Offers.Exists(offer => offer.Id == id))
            return;

        Holder.Offers.Add(new OfferStateVo(id, startTimeS));
        SetDirty();
    }

    public void Remove(string id)
    {
        if (Holder.Offers.RemoveAll(offer => offer.Id == id) > 0)
            SetDirty();
    }

    public void AddPurchase(string id)
    {
        // The time of the first purchase is kept.
        if (IsPurchased(id))
            return;

        Holder.PurchasedOffers.Add(new PurchasedOfferStateVo(id, timeProvider.GetUtcNowSeconds()));
        SetDirty();
    }

    public void RemovePurchase(string id)
    {
        if (Holder.PurchasedOffers.RemoveAll(offer => offer.Id == id) > 0)
            SetDirty();
    }

    public bool IsPurchased(string id) => Holder.PurchasedOffers.Exists(offer => offer.Id == id);

    /// <summary>
    /// In a category, one purchase counts for all its offers: if A and B share one and A was
    /// bought, this is true for B too. Offers without a category, and ids missing from the tables,
    /// depend on their own purchase alone.
    /// </summary>
    public bool IsAlreadyPurchased(string id) => offersDatabase.GetById(id) is { CategoryId.Length: > 0 } offer
        ? offersDatabase.GetAllOfferIdWithCategory(offer.CategoryId).Any(IsPurchased)
        : IsPurchased(id);
}
