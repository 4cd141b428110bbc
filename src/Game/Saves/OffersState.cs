using Game.Shop;
using Game.World;

namespace Game.Saves;

/// <summary>The special offers in the saved game: those that are running, and those that were bought.</summary>
public interface IOffersState : IState
{
    IReadOnlyList<PurchasedOfferStateVo> PurchasedOffers { get; }

    IReadOnlyList<OfferStateVo> Offers { get; }

    /// <summary>Adds an offer. If it already exists, it keeps its start time.</summary>
    void Add(string id, long startTimeS);

    void Remove(string id);

    void AddPurchase(string id);

    /// <summary>Removes a purchase, so that the offer can be made again.</summary>
    void RemovePurchase(string id);

    bool IsPurchased(string id);

    /// <summary>Whether the player has bought this offer or another one of the same category.</summary>
    bool IsAlreadyPurchased(string id);
}

public static class OffersStateExtensions
{
    public static void ClearOffers(this IOffersState state)
    {
        foreach (var offer in state.Offers.ToArray())
            state.Remove(offer.Id);
    }

    public static void ClearPurchased(this IOffersState state)
    {
        foreach (var offer in state.PurchasedOffers.ToArray())
            state.RemovePurchase(offer.Id);
    }
}

/// <inheritdoc cref="IOffersState"/>
public sealed class OffersState(IOfferStateVoHolder holder, IOffersDatabase database, ITimeProvider timeProvider)
    : AState<IOfferStateVoHolder>(holder), IOffersState
{
    public IReadOnlyList<PurchasedOfferStateVo> PurchasedOffers => Holder.PurchasedOffers;

    public IReadOnlyList<OfferStateVo> Offers => Holder.Offers;

    public void Add(string id, long startTimeS)
    {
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

    public bool IsAlreadyPurchased(string id) => database.GetById(id) is { CategoryId.Length: > 0 } offer
        ? database.GetAllOfferIdWithCategory(offer.CategoryId).Any(IsPurchased)
        : IsPurchased(id);
}
