using Game.Equipment;
using Game.Rewards;

namespace Game.Daily;

/// <summary>Gives the player the contents of a reward bundle.</summary>
public sealed class RewardBundles(IInventoryItemsProvider inventoryItemsProvider, ISkinsController skinsController)
{
    public void Grant(RewardsListItem bundle)
    {
        inventoryItemsProvider.ApplyRewards(bundle.Items, bundle.Currencies);
        foreach (var (skin, _) in bundle.Skins)
            skinsController.AddSkin(skin);
    }
}
