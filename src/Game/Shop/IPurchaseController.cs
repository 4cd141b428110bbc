using R3;

namespace Game.Shop;

public sealed record PurchaseStatus(string ProductId, string TransactionId);

public sealed record PurchaseFailureStatus(string ProductId, EPurchaseFailureReason PurchaseFailureReason);

/// <summary>Handles purchases in the platform's store, one at a time. Only available in the home level.</summary>
public interface IPurchaseController
{
    Observable<PurchaseStatus> OnPurchaseComplete { get; }

    Observable<PurchaseFailureStatus> OnPurchaseFail { get; }

    bool IsInitialized { get; }

    /// <summary>Whether a purchase is running. One that is paid later isn't.</summary>
    bool IsPurchasing { get; }

    /// <summary>Why the store can't be used. Null if it can, or hasn't answered yet.</summary>
    EInitializationFailureReason? InitializationFailureReason { get; }

    /// <param name="initCompleteAction">Called with whether the store can be used.</param>
    void Init(Action<bool>? initCompleteAction = null);

    StoreProduct? GetProductById(string id);

    /// <summary>Returns the ids of all products in the tables.</summary>
    IReadOnlyCollection<string> GetAllProducts();

    void Purchase(string id, Action<PurchaseStatus>? purchaseCompleteAction,
        Action<PurchaseFailureStatus>? purchaseFailAction);

    /// <summary>Returns an empty string if the product isn't for sale.</summary>
    string GetLocalizedPriceString(StoreProduct? product);
}
