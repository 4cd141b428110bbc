/*
 * Hands out rewards by passing each entry to the inventory, skin or currency service. Items and
 * skins are also recorded in the caller's list, while currencies are only added to the balance.
 */
using Game.Equipment;
using Game.Goods;
using Game.Tables;

namespace Game.Rewards;

/// <inheritdoc cref="IRewardController"/>
public sealed class RewardController(IInventoryItemsProvider inventoryItemsProvider, ISkinsController skinsController,
    ICurrencyController currencyController) : IRewardController
{
    public void ApplyRewardItems(IReadOnlyList<ItemAmount> items, RewardsListItem rewards)
    {
        foreach (var reward in items)
        {
            // An amount of 3 creates three separate items, each with its own Guid to equip. An
            // amount of zero or less creates none, but the entry is still recorded below.
            for (var i = 0; i < reward.Amount; i++)
            {
                var item = inventoryItemsProvider.CreateItem(reward.Name, save: true);
                if (reward.AutoEquip)
                    inventoryItemsProvider.Equip(item.Guid);
            }

            rewards.Items.Add(reward.ToKvP());
        }
    }

    public void ApplyRewardSkins(IReadOnlyList<ItemAmount> skins, RewardsListItem rewards)
    {
        foreach (var reward in skins)
        {
            // The skin is added once, whatever the amount, and before it is applied.
            skinsController.AddSkin(reward.Name);
            if (reward.AutoEquip)
                skinsController.ApplySkin(reward.Name);
            rewards.Skins.Add(reward.ToKvP());
        }
    }

    public void ApplyRewardCurrencies(IReadOnlyList<CurrencyAmount> currencyAmounts)
    {
        foreach (var amount in currencyAmounts)
            currencyController.AddCurrency(amount);
    }
}
