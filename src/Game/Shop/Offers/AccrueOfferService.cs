using Game.Equipment;
using Game.Rewards;
using Game.Ui;

namespace Game.Shop;

/// <inheritdoc/>
public sealed class AccrueOfferService(IReadOnlyList<IOfferProductAccrueStrategy> strategies,
    IUiCharItemReceivedInfoViewPresenter received, IModalWindowController windows, ILocalizationProvider localization)
    : IAccrueOfferService
{
    public void Accrue(IReadOnlyList<OfferProductCategoryVo> categories)
    {
        var rewards = new RewardsListItem();
        foreach (var category in categories)
        {
            foreach (var product in category.Products)
                Find(category.Type)?.Accrue(product, rewards);
        }

        // Not everything can be held in the hand.
        if (rewards.IsEmpty)
            windows.UiNotificationOk(localization.Get("ui_message_purchase_done"));
        else
            received.OpenRewardsListItem(rewards, null);
    }

    public int GetAmount(EItemCategoryType type, OfferProductVo product) => Find(type)?.GetAmount(product) ?? 0;

    private IOfferProductAccrueStrategy? Find(EItemCategoryType type) =>
        strategies.FirstOrDefault(strategy => strategy.CategoryType == type);
}
