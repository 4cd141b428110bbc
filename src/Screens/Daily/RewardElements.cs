/*
 * Turns a reward into a flat sequence of elements and fills slot collections from it. The sequence
 * is produced lazily, so a caller that takes only the first elements causes no icon lookups for
 * the rest.
 */
using Game.Equipment;
using Game.Rewards;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Lists the content of a reward: skins first, then items and currencies.</summary>
public sealed class RewardElements(ISkinsController skinsController, IInventoryItemsProvider inventoryItemsProvider,
    GameData gameData)
{
    public IEnumerable<RewardElementExtendData> GetElements(RewardsListItem rewards)
    {
        foreach (var (id, count) in rewards.Skins)
            yield return new RewardElementExtendData(ERewardsType.Skin, id, skinsController.GetSkinIcon(id), count);
        foreach (var (id, count) in rewards.Items)
        {
            yield return new RewardElementExtendData(ERewardsType.Item, id, inventoryItemsProvider.GetIconByItemId(id),
                count, inventoryItemsProvider.GetItemData(id)?.Rarity ?? "");
        }

        // An amount without a Currency has a null sort key, so it comes first, and it gets no
        // icon.
        foreach (var amount in rewards.Currencies.OrderBy(static amount => amount.Currency?.SortOrder))
            yield return new RewardElementExtendData(ERewardsType.Currency, amount.Id, amount.Currency?.Icon, amount.Amount);
    }

    /// <summary>
    /// With 2 skins, 1 item, 3 currencies and a maxCount of 4, the last two currencies are left
    /// out. With 0 the slots are only cleared.
    /// </summary>
    public void Show(UiCollection<SlotRewardCommonView> slots, RewardsListItem rewards, int maxCount = int.MaxValue)
    {
        slots.Clear();
        foreach (var element in GetElements(rewards).Take(maxCount))
            slots.AddItem().SetRewardDayFrame(element, gameData);
    }
}
