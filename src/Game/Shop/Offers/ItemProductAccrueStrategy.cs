using Game.Equipment;
using Game.Rewards;

namespace Game.Shop;

public sealed class ItemProductAccrueStrategy(IInventoryItemsProvider inventory) : IOfferProductAccrueStrategy
{
    public EItemCategoryType CategoryType => EItemCategoryType.Item;

    public void Accrue(OfferProductVo product, RewardsListItem rewards)
    {
        inventory.AddItem(product.Content, product.Value);
        rewards.Items.Add(new(product.Content, product.Value));
    }
}
