using Game.Goods;
using Game.Rewards;

namespace Game.Shop;

/// <summary>Gives the contents of offers to the player.</summary>
public interface IAccrueOfferService
{
    /// <summary>Gives the products and shows them in a window.</summary>
    void Accrue(IReadOnlyList<OfferProductCategoryVo> categories);

    /// <summary>Returns how much of the product the player will get.</summary>
    int GetAmount(EItemCategoryType type, OfferProductVo product);
}

/// <summary>Gives products of one category.</summary>
public interface IOfferProductAccrueStrategy
{
    EItemCategoryType CategoryType { get; }

    void Accrue(OfferProductVo product, RewardsListItem rewards);

    int GetAmount(OfferProductVo product);
}

public abstract class AOfferProductAccrueStrategy : IOfferProductAccrueStrategy
{
    public abstract EItemCategoryType CategoryType { get; }

    public abstract void Accrue(OfferProductVo product, RewardsListItem rewards);

    public virtual int GetAmount(OfferProductVo product) => product.Value;
}
