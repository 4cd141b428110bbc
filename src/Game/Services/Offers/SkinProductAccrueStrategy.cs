/*
 * Grants a skin bought in an offer and lists it among the rewards.
 */
using Game.Controllers.Skins;
using Game.Models.Offers;
using Game.Models.Rewards;

namespace Game.Services.Offers;

public sealed class SkinProductAccrueStrategy(ISkinsController skins) : IOfferProductAccrueStrategy
{
    public EItemCategoryType CategoryType => EItemCategoryType.Skin;

    public void Accrue(OfferProductVo product, RewardsListItem rewards)
    {
        // The product's content is the skin's id; the amount listed is always 1.
        skins.AddSkin(product.Content);
        rewards.Skins.Add(new(product.Content, 1));
    }
}
