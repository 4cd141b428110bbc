/*
 * Gives offer products of the skin category by adding the skin to the player and then to the
 * caller's rewards list.
 */
using Game.Equipment;
using Game.Goods;
using Game.Rewards;

namespace Game.Shop;

public sealed class SkinProductAccrueStrategy(ISkinsController skinsController) : AOfferProductAccrueStrategy
{
    public override EItemCategoryType CategoryType => EItemCategoryType.Skin;

    public override void Accrue(OfferProductVo product, RewardsListItem rewards)
    {
        // The product's content serves as the skin id.
        skinsController.AddSkin(product.Content);
        rewards.Skins.Add(new(product.Content, 1));
    }
}
