using Game.Equipment;
using Game.Goods;
using Game.Rewards;

namespace Game.Shop;

/// <summary>Gives the contents of a chest from the shop.</summary>
public sealed class LootCollectionProductAccrueStrategy(IShopChestController chests, IInventoryItemsProvider inventory)
    : AOfferProductAccrueStrategy
{
    public override EItemCategoryType CategoryType => EItemCategoryType.LootCollection;

    public override void Accrue(OfferProductVo product, RewardsListItem rewards)
    {
        if (!chests.GetRewardItems(product.Content, out var items, out var money))
        {
            Log.Error($"Cannot get rewards for loot collection: {product.Content}");
            return;
        }

        inventory.ApplyRewards(items, money);
        rewards.Items.AddRange(items ?? []);
        rewards.Currencies.AddRange(money ?? []);
    }
}
