using Game.Entities;
using Game.Saves;
using Game.Shop;
using Game.World;

namespace Game.UiViews.Console;

/// <summary>Starts and ends offers regardless of their conditions.</summary>
public sealed class DebugOffersPage(IOffersDatabase database, GameCommandBuffer commands, IOffersState state, IOfferUtils offerUtils,
    IPurchaseStateVoHolder purchases, ITimeProvider timeProvider) : IConsolePage
{
    private const int LastSeconds = 10;

    public string Name => "Offers";

    public IEnumerable<ConsoleEntry> GetEntries() => database.Offers.Select(offer =>
        new ConsoleEntry($"{offer.Id}{(state.IsPurchased(offer.Id) ? " (bought)" : "")}", () => commands.CreateNewOffer(offer.Id)))
        .Prepend(new("Forget what was bought", ForgetPurchases))
        .Prepend(new("End all", EndAll))
        .Prepend(new($"{LastSeconds} seconds left", ShortenAll));

    /// <summary>Also removes the products from the list of purchases. Otherwise they would be restored.</summary>
    private void ForgetPurchases()
    {
        purchases.PurchasedProductIds.RemoveAll(id => database.Offers.Any(offer => offer.ProductId == id));
        state.ClearPurchases();
    }

    private void ShortenAll()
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
