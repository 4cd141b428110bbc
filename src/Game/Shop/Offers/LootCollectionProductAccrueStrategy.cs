/*
 * Gets the contents of a chest from the chest controller, gives them through the inventory and
 * then adds them to the rewards list. The amounts come from the controller, not from the product's
 * Value.
 */
using Game.Equipment;
using Game.Goods;
using Game.Rewards;

namespace Game.Shop;

/// <summary>Gives the contents of a chest from the shop.</summary>
public sealed class LootCollectionProductAccrueStrategy(
    IShopChestController shopChestController,
    IInventoryItemsProvider inventoryItemsProvider)
    : AOfferProductAccrueStrategy
{
    public override EItemCategoryType CategoryType => EItemCategoryType.LootCollection;

    public override void Accrue(OfferProductVo product, RewardsListItem rewards)
    {
        // If this fails, nothing is given or listed, and the error is logged instead of thrown.
        if (!shopChestController.GetRewardItems(product.Content, out var items, out var money))
        {
            Log.Error($"Cannot get rewards for loot collection: {product.Content}");
            return;
        }

        inventoryItemsProvider.ApplyRewards(items, money);
        // Either list can be null, and AddRange would throw on that.
        rewards.Items.AddRange(items ?? []);
        rewards.Currencies.AddRange(money ?? []);
    }
}
