using Game.Rewards;

namespace Game.Shop;

/// <summary>Gives what is in a bundle.</summary>
public interface IAccrueOfferService
{
    /// <summary>The player sees what he has got.</summary>
    void Accrue(IReadOnlyList<OfferProductCategoryVo> categories);

    /// <summary>So much of it the player will get.</summary>
    int GetAmount(EItemCategoryType type, OfferProductVo product);
}

/// <summary>Gives one kind of content.</summary>
public interface IOfferProductAccrueStrategy
{
    EItemCategoryType CategoryType { get; }

    void Accrue(OfferProductVo product, RewardsListItem rewards);

    int GetAmount(OfferProductVo product) => product.Value;
}
