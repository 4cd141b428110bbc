using System.Globalization;

namespace Game.Shop;

public enum EPurchaseFailureReason
{
    Unknown,
    UserCancelled,
    StoreNotReady,
    PurchaseUnderWay,
}

/// <param name="LocalizedPriceString">Empty if it can't be had now.</param>
/// <param name="LocalizedPrice">0 if it costs nothing.</param>
public sealed record StoreProduct(string Id, string LocalizedPriceString, decimal LocalizedPrice = 0,
    string IsoCurrencyCode = "")
{
    /// <summary>Otherwise the price says when it can be had again.</summary>
    public bool IsAvailable { get; init; } = true;

    /// <summary>Empty if it costs nothing anyway.</summary>
    /// <param name="discount">Percent.</param>
    public string GetFullPrice(int discount) => LocalizedPrice <= 0 || discount <= 0 ? ""
        : string.Create(CultureInfo.InvariantCulture, $"{LocalizedPrice * (1 + discount / 100m):N} {IsoCurrencyCode}");
}

public sealed record StorePurchase(string ProductId, string TransactionId);

/// <summary>Hears what becomes of purchases.</summary>
public interface IStoreListener
{
    void ProcessPurchase(StorePurchase purchase);

    void OnPurchaseFailed(string productId, EPurchaseFailureReason reason);

    /// <summary>Somebody has still to agree or to pay, which may take days. It is processed or fails then.</summary>
    void OnDeferred(string productId);
}

/// <summary>
/// Where things are sold for real money. A purchase that was paid comes again at every start until it is confirmed.
/// </summary>
public interface IStore
{
    /// <param name="complete">Gets whether anything is for sale.</param>
    void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener, Action<bool> complete);

    StoreProduct? Find(string productId);

    void Buy(string productId);

    void Confirm(StorePurchase purchase);
}
