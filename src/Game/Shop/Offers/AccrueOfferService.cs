/*
 * Passes each product of an offer to the strategy for its category, collects what they report in
 * one shared list, and shows that list in a single popup at the end.
 */
using Game.Goods;
using Game.Rewards;

namespace Game.Shop;

/// <inheritdoc/>
public sealed class AccrueOfferService(IReadOnlyList<IOfferProductAccrueStrategy> strategies,
    IUiCharItemReceivedInfoViewPresenter receivedItemsPopup) : IAccrueOfferService
{
    public void Accrue(IReadOnlyList<OfferProductCategoryVo> categories)
    {
        var rewards = new RewardsListItem();
        foreach (var category in categories)
        {
            foreach (var product in category.Products)
                FindStrategy(category.Type)?.Accrue(product, rewards);
        }

        Log.Info($"Reward {rewards.IsEmpty}");
        if (!rewards.IsEmpty)
            receivedItemsPopup.OpenRewardsListItem(rewards, close: null);
    }

    public int GetAmount(EItemCategoryType type, OfferProductVo product) => FindStrategy(type)?.GetAmount(product) ?? 0;

    /// <summary>
    /// The first match wins. Without one the result is null, so Accrue skips the product and
    /// GetAmount returns 0.
    /// </summary>
    private IOfferProductAccrueStrategy? FindStrategy(EItemCategoryType type) =>
        strategies.FirstOrDefault(strategy => strategy.CategoryType == type);
}
