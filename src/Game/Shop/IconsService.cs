/*
 * Finds the picture for a reward by passing its id to the controller that matches its category.
 */
using Game.Equipment;
using Game.Goods;

namespace Game.Shop;

public interface IIconsService
{
    Picture? GetIcon(EItemCategoryType category, string id);
}

/// <summary>Finds the icons of rewards.</summary>
public sealed class IconsService(ICurrencyController currencyController, IInventoryItemsProvider inventoryItemsProvider,
    ISkinsController skinsController) : IIconsService
{
    /// <summary>
    /// Null for any other category or a currency id without data, so callers must cope with a
    /// missing picture.
    /// </summary>
    public Picture? GetIcon(EItemCategoryType category, string id) => category switch
    {
        EItemCategoryType.Currency => currencyController.GetCurrencyDataById(id)?.Icon,
        EItemCategoryType.Item => inventoryItemsProvider.GetIconByItemId(id),
        EItemCategoryType.Skin => skinsController.GetSkinIcon(id),
        _ => null,
    };
}
