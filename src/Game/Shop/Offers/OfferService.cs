/*
 * Turns a product of an offer into text for the player. LocalizeProduct picks the data source by
 * category, and items also get their rarity and its colour.
 */
using Game.Equipment;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Utils;

namespace Game.Shop;

public interface IOfferService
{
    /// <summary>Returns the name of a product. Empty for chests, whose content isn't revealed.</summary>
    string LocalizeProduct(EItemCategoryType type, OfferProductVo product);
}

/// <inheritdoc/>
public sealed class OfferService(
    GameData gameData,
    ILocalizationProvider localizationProvider,
    IInventoryItemsProvider inventoryItemsProvider,
    ISkinsController skinsController)
    : IOfferService
{
    /// <summary>
    /// Each case also needs the data to be found. An unknown id therefore falls through to the last
    /// case and gives an empty text, not an error.
    /// </summary>
    public string LocalizeProduct(EItemCategoryType type, OfferProductVo product) => type switch
    {
        EItemCategoryType.Currency when gameData.GetCurrencyData(product.Content) is { } currency =>
            localizationProvider.Get(currency.GetCaptionForLocalize()),
        EItemCategoryType.Item when inventoryItemsProvider.GetItemData(product.Content) is { } item => LocalizeItem(item),
        EItemCategoryType.Skin when skinsController.GetSkinData(product.Content) is { } skin =>
            localizationProvider.Get(skin.Name),
        _ => "",
    };

    private string LocalizeItem(ItemsScheme item)
    {
        var name = localizationProvider.Get(item.Name);
        // A rarity of "Epic" gives the key "rarity_epic". The invariant culture keeps the key the
        // same on devices whose language has other casing rules, such as Turkish.
        var rarity = localizationProvider.Get("rarity_" + item.Rarity.ToLowerInvariant());
        // The text contains a rich-text colour tag, so the label that shows it must support these.
        return $"<color={GetRarityColorHex(item.Rarity)}>{name} ({rarity})</color>";
    }

    /// <summary>
    /// White is used if the rarity is unknown or has no colour.
    /// </summary>
    private string GetRarityColorHex(string rarityId) => (gameData.GetRarityData(rarityId)?.Color ?? Color.White).ToHexRgb();
}
