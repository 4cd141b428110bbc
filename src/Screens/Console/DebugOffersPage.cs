using Game.Entities;
using Game.Saves;
using Game.Shop;
using Game.World;

namespace Game.UiViews.Console;

/// <summary>Every offer, without waiting for what brings it, ends it or forbids it.</summary>
public sealed class DebugOffersPage(IOffersDatabase database, GameCommandBuffer commands, IOffersState state, IOfferUtils offerUtils,
    IPurchaseStateVoHolder purchases, ITimeProvider timeProvider) : IConsolePage
{
    private const int LastSeconds = 10;

    public string Name => "Offers";

    public IEnumerable<ConsoleEntry> GetEntries() => database.Offers.Select(offer =>
        new ConsoleEntry($"{offer.Id}{(state.IsPurchased(offer.Id) ? " (bought)" : "")}", () => commands.CreateNewOffer(offer.Id)))
        .Prepend(new("Forget what was bought", Forget))
        .Prepend(new("End all", EndAll))
        .Prepend(new($"{LastSeconds} seconds left", Hurry));

    /// <summary>What the game takes for paid it would give again.</summary>
    private void Forget()
    {
        purchases.PurchasedProductIds.RemoveAll(id => database.Offers.Any(offer => offer.ProductId == id));
        state.ClearPurchases();
    }

    private void Hurry()
    {
        using var _ = offerUtils.GetOffers(out var offers);
        foreach (var offer in offers.Where(static offer => offer.HasStartTime))
        {
            if (database.GetById(offer.Guid.Value) is { } row)
                offer.ReplaceStartTime(timeProvider.GetUtcNowSeconds() + LastSeconds - row.Duration);
        }
    }

    private void EndAll()
    {
        using var _ = offerUtils.GetOffers(out var offers);
        foreach (var offer in offers)
            offer.IsDestroyed = true;
        foreach (var saved in state.Offers.ToArray())
            state.Remove(saved.Id);
    }
}
