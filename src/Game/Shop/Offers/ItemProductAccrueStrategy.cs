/*
 * Adds an item product to the inventory and lists the same id and number in the rewards, so that
 * what is shown matches what was given.
 */
using Game.Equipment;
using Game.Goods;
using Game.Rewards;

namespace Game.Shop;

public sealed class ItemProductAccrueStrategy(IInventoryItemsProvider inventoryItemsProvider) : AOfferProductAccrueStrategy
{
    public override EItemCategoryType CategoryType => EItemCategoryType.Item;

    public override void Accrue(OfferProductVo product, RewardsListItem rewards)
    {
        inventoryItemsProvider.AddItem(product.Content, product.Value);
        rewards.Items.Add(new(product.Content, product.Value));
    }
}
