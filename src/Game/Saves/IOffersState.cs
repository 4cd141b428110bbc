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
