using Game.Rewards;
using Game.Shop;

namespace Game.UiViews;

public static class StorePrice
{
    /// <summary>Shown instead of the price until the store has reported it.</summary>
    public const string Unknown = "…";

    /// <summary>Shows the price of a product. The button is only active while the product can be bought.</summary>
    public static StoreProduct? ShowPrice(this IPurchaseController purchaseController, string productId, Text text,
        ButtonSmart button)
    {
        var product = purchaseController.GetProductById(productId);
        var price = purchaseController.GetLocalizedPriceString(product);
        text.Value = price.Length > 0 ? price : Unknown;
        button.Button.Interactable = price.Length > 0 && product is { IsAvailable: true };

        // Free products aren't bought online.
        button.NeedsInternet = product is { LocalizedPrice: > 0 };
        return product;
    }
}
