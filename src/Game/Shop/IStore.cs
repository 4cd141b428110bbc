using System.Globalization;

namespace Game.Shop;

public enum EInitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,

    /// <summary>The store doesn't know the game.</summary>
    AppNotKnown,
}

public enum EPurchaseFailureReason
{
    Unknown,
    UserCancelled,
    StoreNotReady,
    PurchaseUnderWay,
}

/// <param name="LocalizedPriceString">Empty if the product isn't for sale now.</param>
/// <param name="LocalizedPrice">0 if the product is free.</param>
public sealed record StoreProduct(string Id, string LocalizedPriceString, decimal LocalizedPrice = 0,
    string IsoCurrencyCode = "")
{
    /// <summary>
    /// Whether the product can be bought now. Otherwise <see cref="LocalizedPriceString"/> tells when that is possible.
    /// </summary>
    public bool IsAvailable { get; init; } = true;

    /// <summary>Returns the price before the discount. Empty if there is no discount or the product is free.</summary>
    /// <param name="discount">In percent of the reduced price, not of the returned one.</param>
    public string GetFullPrice(int discount) => LocalizedPrice <= 0 || discount <= 0
        ? ""
        : string.Create(CultureInfo.InvariantCulture, $"{LocalizedPrice * (1 + discount / 100m):N} {IsoCurrencyCode}");
}

public sealed record StorePurchase(string ProductId, string TransactionId);

/// <summary>Receives the results of purchases.</summary>
public interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(EInitializationFailureReason error);

    void ProcessPurchase(StorePurchase purchase);

    void OnPurchaseFailed(string productId, EPurchaseFailureReason reason);

    /// <summary>
    /// Called when a purchase still has to be approved or paid, which can take days. One of the other methods is called
    /// afterwards.
    /// </summary>
    void OnDeferred(string productId);
}

/// <summary>
/// A store that sells products for real money. Paid purchases are reported again at every start until they are confirmed.
/// </summary>
public interface IStore
{
    /// <param name="listener">Is told in a later frame whether the store can be used.</param>
    void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener);

    StoreProduct? Find(string productId);

    void Buy(string productId);

    void Confirm(StorePurchase purchase);
}
