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
public sealed class OfferService(GameData gameData, ILocalizationProvider localization, IInventoryItemsProvider inventory,
    ISkinsController skins) : IOfferService
{
    public string LocalizeProduct(EItemCategoryType type, OfferProductVo product) => type switch
    {
        EItemCategoryType.Currency when gameData.GetCurrencyData(product.Content) is { } currency =>
            localization.Get(currency.GetCaptionForLocalize()),
        EItemCategoryType.Item when inventory.GetItemData(product.Content) is { } item =>
            $"<color={GetRarityColorHex(item.Rarity)}>{localization.Get(item.Name)} "
            + $"({localization.Get("rarity_" + item.Rarity.ToLowerInvariant())})</color>",
        EItemCategoryType.Skin when skins.GetSkinData(product.Content) is { } skin => localization.Get(skin.Name),
        _ => "",
    };

    private string GetRarityColorHex(string rarityId) => (gameData.GetRarityData(rarityId)?.Color ?? Color.White).ToHexRgb();
}
