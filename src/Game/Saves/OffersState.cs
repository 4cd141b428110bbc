using Game.Shop;
using Game.World;
using R3;

namespace Game.Saves;

/// <summary>The special offers in the saved game: those that are running, and those that were bought.</summary>
public interface IOffersState
{
    /// <summary>Raised once, when the saved game is available. If it already is, subscribers are called immediately.</summary>
    Observable<Unit> OnInit { get; }

    IReadOnlyList<OfferStateVo> Offers { get; }

    /// <summary>Adds an offer. If it already exists, it keeps its start time.</summary>
    void Add(string id, long startTimeS);

    void Remove(string id);

    void AddPurchase(string id);

    /// <summary>Removes all purchases, so that the offers can be made again.</summary>
    void ClearPurchases();

    bool IsPurchased(string id);

    /// <summary>Whether the player has bought this offer or another one of the same category.</summary>
    bool IsAlreadyPurchased(string id);
}

/// <inheritdoc cref="IOffersState"/>
public sealed class OffersState(IOfferStateVoHolder holder, IOffersDatabase database,
    ITimeProvider timeProvider) : IOffersState
{
    public Observable<Unit> OnInit => holder.OnInit;

    public IReadOnlyList<OfferStateVo> Offers => holder.Offers;

    public void Add(string id, long startTimeS)
    {
        if (holder.Offers.Exists(offer => offer.Id == id))
            return;
        holder.Offers.Add(new OfferStateVo(id, startTimeS));
        holder.SetDirty();
    }

    public void Remove(string id)
    {
        if (holder.Offers.RemoveAll(offer => offer.Id == id) > 0)
            holder.SetDirty();
    }

    public void AddPurchase(string id)
    {
        if (IsPurchased(id))
            return;
        holder.PurchasedOffers.Add(new PurchasedOfferStateVo(id, timeProvider.GetUtcNowSeconds()));
        holder.SetDirty();
    }

    public void ClearPurchases()
    {
        holder.PurchasedOffers.Clear();
        holder.SetDirty();
    }

    public bool IsPurchased(string id) => holder.PurchasedOffers.Exists(offer => offer.Id == id);

    public bool IsAlreadyPurchased(string id) => database.GetById(id) is { CategoryId.Length: > 0 } offer
        ? database.Offers.Any(other => other.CategoryId == offer.CategoryId && IsPurchased(other.Id))
        : IsPurchased(id);
}
