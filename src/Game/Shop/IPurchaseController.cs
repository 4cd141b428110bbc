using R3;

namespace Game.Shop;

public sealed record PurchaseStatus(string ProductId, string TransactionId);

public sealed record PurchaseFailureStatus(string ProductId, EPurchaseFailureReason PurchaseFailureReason);

/// <summary>Buys in the platform's store, one thing at a time. At home only.</summary>
public interface IPurchaseController
{
    Observable<PurchaseStatus> OnPurchaseComplete { get; }

    Observable<PurchaseFailureStatus> OnPurchaseFail { get; }

    bool IsInitialized { get; }

    /// <param name="initCompleteAction">Gets whether the store can be used.</param>
    void Init(Action<bool>? initCompleteAction = null);

    StoreProduct? GetProductById(string id);

    void Purchase(string id, Action<PurchaseStatus>? purchaseCompleteAction,
        Action<PurchaseFailureStatus>? purchaseFailAction);

    /// <summary>Empty if it isn't for sale now.</summary>
    string GetLocalizedPriceString(StoreProduct? product);
}
