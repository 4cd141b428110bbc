/*
 * Holds what the views of an offer have in common: content, price and purchase. Fill writes the
 * texts and products once, and Update repeats only the price part until the store has reported a
 * price. BuyOffer reports the attempt, starts the purchase and reports its result. The class keeps
 * no state of its own. It reads its progress from the view instead: the price text tells whether a
 * price is missing, and the buy button whether a purchase is running.
 */
using Game.Equipment;
using Game.Goods;
using Game.Rewards;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using static Game.Online.AnalyticEvents;

namespace Game.UiViews;

/// <summary>Fills the views of offers and handles their purchase.</summary>
public sealed class OfferSales(
    IPurchaseController purchaseController,
    IAccrueOfferService accrueOfferService,
    IOfferService offerService,
    IIconsService iconsService,
    IInventoryItemsProvider inventoryItemsProvider,
    GameData gameData,
    ILocalizationProvider localizationProvider,
    IModalWindowController modalWindowController)
{
    /// <summary>Style of offers whose image shows the first product.</summary>
    private const string LargeItemStyle = "LargeItem";

    /// <param name="icon">Id of the large image.</param>
    public void Fill(UiOfferView view, OfferVo offer, string icon)
    {
        view.Icon.Picture = gameData.GetIcon(icon);
        view.TextTitle.Value = localizationProvider.Get(offer.Info.Title);
        view.TextDescription?.Value = localizationProvider.Get(offer.Info.Description);
        view.ProductCollection.Clear();
        // Must be emptied before the loop, which takes an empty text as the sign that the first
        // product hasn't been placed yet. The view may still contain the name from an earlier
        // offer.
        view.TextLargeItem.Value = "";
        foreach (var category in offer.Categories)
        {
            // The content of chests isn't revealed.
            if (GetRewardType(category.Type) is not { } rewardType)
                continue;

            foreach (var product in category.Products)
            {
                // If the image shows the first product, only its name is added there. All others are listed.
                if (offer.Info.Style == LargeItemStyle && view.TextLargeItem.Value.Length == 0)
                    view.TextLargeItem.Value = offerService.LocalizeProduct(category.Type, product);
                else
                    AddProduct(view, category.Type, rewardType, product);
            }
        }

        // Stays hidden for other styles, and also if the offer has only categories that the loop
        // skips.
        view.RootLargeItem.Active = view.TextLargeItem.Value.Length > 0;
        UpdateProductInfo(view, offer);
    }

    /// <summary>Whether the store sells the offer below its full price. Where offers are free, none of them is reduced.</summary>
    public bool IsReduced(OfferVo offer) =>
        offer.HasDiscount && purchaseController.GetProductById(offer.ProductId) is { LocalizedPrice: > 0 };

    /// <summary>Called every second.</summary>
    public void Update(UiOfferView view)
    {
        // The price text serves as the marker: once it differs from StorePrice.Unknown, the calls
        // have no further effect. Without a linked, living offer there is nothing to look up.
        if (view.TextPriceReal.Value == StorePrice.Unknown && view.Entity is { } entity)
            UpdateProductInfo(view, entity.Settings.Value);
    }

    /// <param name="failed">Called when the player has closed the error message.</param>
    public void BuyOffer(UiOfferView view, Offers.EPurchaseSource source, Action? failed = null)
    {
        // Ignores the click if the offer has ended, if a purchase from this view is already
        // running, or if the smart button refuses.
        if (view.Entity is not { } entity || !view.ButtonBuy.Interactable || !view.ButtonSmart.CanActivate())
            return;

        // Locks the view against a second purchase before the first one starts. The failure
        // callback unlocks it.
        view.ButtonBuy.Interactable = false;
        // The callbacks can come much later, when the view may be unlinked or show another offer.
        // They use these local values, so the result is reported for the offer that was bought.
        var offer = entity.Settings.Value;
        Offers.PurchaseAttempt(source, entity);
        // Translates the source for the second group of events, which separates how the window was
        // opened from where the purchase was made. A forced popup becomes Force with offer_popup;
        // a popup opened by its button becomes Self with offer_popup.
        var (openType, iapSource) = source switch
        {
            Offers.EPurchaseSource.shop => (Iap.EOpenType.Self, Iap.EPurchaseSource.shop),
            Offers.EPurchaseSource.force_popup => (Iap.EOpenType.Force, Iap.EPurchaseSource.offer_popup),
            _ => (Iap.EOpenType.Self, Iap.EPurchaseSource.offer_popup),
        };
        Iap.Attempt(offer.ProductId, openType, iapSource);

        purchaseController.Purchase(offer.ProductId, _ =>
        {
            Offers.PurchaseSuccess(source, entity);
            Iap.Result(offer.ProductId, openType, iapSource, Iap.EPurchaseResult.Success);
        }, failure =>
        {
            view.ButtonBuy.Interactable = true;
            Offers.PurchaseFail(source, entity);
            // Only the statistics distinguish a cancelled purchase. The player sees the same
            // message either way.
            var result = failure.PurchaseFailureReason == EPurchaseFailureReason.UserCancelled
                ? Iap.EPurchaseResult.UserCanceled
                : Iap.EPurchaseResult.Unknown;
            Iap.Result(offer.ProductId, openType, iapSource, result);
            modalWindowController.UiNotificationOk(localizationProvider.Get("ui_message_purchase_failed"), failed);
        });
    }

    /// <summary>Updates the price, which the store may report late.</summary>
    private void UpdateProductInfo(UiOfferView view, OfferVo offer)
    {
        // The product can be missing as long as the store hasn't answered. Then the full price
        // stays empty, and IsReduced hides both discount marks, even if the offer has a discount.
        var product = purchaseController.ShowPrice(offer.ProductId, view.TextPriceReal, view.ButtonSmart);
        view.TextDiscount.Value = $"{offer.Info.Discount}%";
        view.TextPriceFull.Value = product?.GetFullPrice(offer.Info.Discount) ?? "";
        var isReduced = IsReduced(offer);
        view.RootDiscountPrice.Active = isReduced;
        view.RootDiscountMark.Active = isReduced;

        // The description and the full price have the same position.
        view.TextDescription?.Object.Active = !view.RootDiscountPrice.Active;
    }

    /// <summary>
    /// Null means that Fill leaves out the whole category. A new category stays invisible in offers
    /// until it is added here.
    /// </summary>
    private static ERewardsType? GetRewardType(EItemCategoryType category) => category switch
    {
        EItemCategoryType.Currency => ERewardsType.Currency,
        EItemCategoryType.Item => ERewardsType.Item,
        EItemCategoryType.Skin => ERewardsType.Skin,
        _ => null,
    };

    private void AddProduct(UiOfferView view, EItemCategoryType category, ERewardsType rewardType, OfferProductVo product)
    {
        var productView = view.ProductCollection.AddItem();
        var amount = accrueOfferService.GetAmount(category, product);
        var icon = iconsService.GetIcon(category, product.Content);
        // Content that isn't an inventory item has no item data and gets an empty rarity.
        var rarity = inventoryItemsProvider.GetItemData(product.Content)?.Rarity ?? "";
        var element = new RewardElementExtendData(rewardType, product.Content, icon, amount, rarity);
        productView.Slot.SetRewardDayFrame(element, gameData);

        // A single item needs no number.
        if (amount <= 1)
        {
            // Has to follow SetRewardDayFrame, which receives the amount with the element. Both
            // texts are emptied, so the type of the reward doesn't matter here.
            productView.Slot.SlotItemCurrencyView.TextAmount.Value = "";
            productView.Slot.SlotItemView.Amount.Value = "";
        }

        productView.NameText?.Value = offerService.LocalizeProduct(category, product);
    }
}
