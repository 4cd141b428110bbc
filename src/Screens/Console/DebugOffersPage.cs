/*
 * Starts offers by id through the command buffer, and changes running offers and their stored
 * state directly. Running offers are entities, whereas purchases and started offers are also
 * recorded in separate state objects, so a reset has to cover both sides.
 */
using Game.App;
using Game.Entities;
using Game.Saves;
using Game.Shop;

namespace Game.UiViews.Console;

/// <summary>Starts and ends offers regardless of their conditions.</summary>
public sealed class DebugOffersPage(
    IOffersDatabase offersDatabase,
    GameCommandBuffer gameCommandBuffer,
    IOffersState offersState,
    IOfferUtils offerUtils,
    IPurchasesState purchasesState,
    IPurchaseController purchaseController,
    ITimeProvider timeProvider) : IConsolePage
{
    /// <summary>
    /// Long enough to watch an offer run out after the click.
    /// </summary>
    private const int RemainingSeconds = 10;

    public string Name => "Offers";

    public IEnumerable<ConsoleEntry> GetEntries() =>
    [
        ConsoleEntry.Fact($"Products in the store: {DescribeProducts()}"),
        new($"{RemainingSeconds} seconds left", OnSkipTimer),
        new("End all", OnDestroyAllOffers),
        new("Reset purchases", OnClearPurchased),
        .. offersDatabase.Offers.Select(offer => CreateStartEntry(offer.Id)),
    ];

    private ConsoleEntry CreateStartEntry(string offerId)
    {
        // The mark is read when the entries are listed; a bought offer can still be started.
        var purchaseMark = offersState.IsPurchased(offerId) ? " (bought)" : "";
        return new ConsoleEntry($"{offerId}{purchaseMark}", () => gameCommandBuffer.CreateNewOffer(offerId));
    }

    /// <summary>Returns the number of products, or the reason why it isn't known.</summary>
    private string DescribeProducts()
    {
        // A failure reason takes precedence over the count.
        if (purchaseController.InitializationFailureReason is { } reason)
            return reason.ToString();

        return purchaseController.IsInitialized ? $"{purchaseController.GetAllProducts().Count}" : "not known yet";
    }

    /// <summary>Forgets all purchased offers, and removes their products from the list of purchases that are restored.</summary>
    private void OnClearPurchased()
    {
        // Products that belong to no offer stay in the list of purchases.
        var offeredIds = purchasesState.PurchasedProductIds.Where(id => offersDatabase.TryGetOfferWithProductId(id, out _));
        // The query is lazy, so it is copied first; otherwise Remove would change the list that it
        // is reading.
        foreach (var productId in offeredIds.ToArray())
            purchasesState.Remove(productId);
        offersState.ClearPurchased();
    }

    private void OnSkipTimer()
    {
        using var _ = offerUtils.GetOffers(out var offers);
        foreach (var offer in offers.Where(static offer => offer.HasStartTime))
        {
            // An offer ends at its start time plus its duration, so the start is moved back. With
            // a duration of 3600 at second 10000, it becomes 6410 and the offer ends at 10010.
            // Offers without a row are left alone.
            if (offersDatabase.GetById(offer.Guid.Value) is { } row)
                offer.ReplaceStartTime(timeProvider.GetUtcNowSeconds() + RemainingSeconds - row.Duration);
        }
    }

    private void OnDestroyAllOffers()
    {
        using var _ = offerUtils.GetOffers(out var offers);
        foreach (var offer in offers)
            offer.IsDestroyed = true;
        // Clears the recorded offers as well, since marking the entities doesn't touch them.
        offersState.ClearOffers();
    }
}
