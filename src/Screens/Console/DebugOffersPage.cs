using Game.App;
using Game.Entities;
using Game.Saves;
using Game.Shop;

namespace Game.UiViews.Console;

/// <summary>Starts and ends offers regardless of their conditions.</summary>
public sealed class DebugOffersPage(
    IOffersDatabase database,
    GameCommandBuffer commands,
    IOffersState state,
    IOfferUtils offerUtils,
    IPurchasesState purchases,
    IPurchaseController store,
    ITimeProvider timeProvider) : IConsolePage
{
    private const int LastSeconds = 10;

    public string Name => "Offers";

    public IEnumerable<ConsoleEntry> GetEntries() =>
    [
        ConsoleEntry.Fact($"Products in the store: {DescribeProducts()}"),
        new($"{LastSeconds} seconds left", OnSkipTimer),
        new("End all", OnDestroyAllOffers),
        new("Reset purchases", OnClearPurchased),
        .. database.Offers.Select(offer => new ConsoleEntry(
            $"{offer.Id}{(state.IsPurchased(offer.Id) ? " (bought)" : "")}", () => commands.CreateNewOffer(offer.Id))),
    ];

    /// <summary>Returns the number of products, or the reason why it isn't known.</summary>
    private string DescribeProducts()
    {
        if (store.InitializationFailureReason is { } reason)
            return reason.ToString();

        return store.IsInitialized ? $"{store.GetAllProducts().Count}" : "not known yet";
    }

    /// <summary>Forgets all purchased offers, and removes their products from the list of purchases that are restored.</summary>
    private void OnClearPurchased()
    {
        foreach (var product in purchases.PurchasedProductIds.Where(id => database.TryGetOfferWithProductId(id, out _)).ToArray())
            purchases.Remove(product);
        state.ClearPurchased();
    }

    private void OnSkipTimer()
    {
        using var _ = offerUtils.GetOffers(out var offers);
        foreach (var offer in offers.Where(static offer => offer.HasStartTime))
        {
            if (database.GetById(offer.Guid.Value) is { } row)
                offer.ReplaceStartTime(timeProvider.GetUtcNowSeconds() + LastSeconds - row.Duration);
        }
    }

    private void OnDestroyAllOffers()
    {
        using var _ = offerUtils.GetOffers(out var offers);
        foreach (var offer in offers)
            offer.IsDestroyed = true;
        state.ClearOffers();
    }
}
