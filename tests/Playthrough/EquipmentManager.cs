using Content.Tests.Play;
using Game.Equipment;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Playthrough;

/// <summary>Manages the hero's equipment: finds items in chests, merges them and upgrades them.</summary>
internal sealed class EquipmentManager(HomePlayer player, WindowOpener doors)
{
    private const int MaxActions = 25;

    /// <summary>Equips the hero as well as he can afford.</summary>
    /// <param name="savings">Coins that aren't spent.</param>
    public void Outfit(double savings)
    {
        OpenChests();
        Merge();
        Dress(savings);
    }

    /// <summary>Opens the chests that are free or for which the player has a key.</summary>
    /// <param name="paysForOne">Whether one chest may be opened for an advertisement if there are no others.</param>
    public void OpenChests(bool paysForOne = false)
    {
        for (var i = 0; i < MaxActions && doors.Open<UiShopView>(static bar => bar.ButtonShop); i++)
        {
            var chests = player.Screen<UiShopView>()!.CollectionShopChest.GetItems();
            var most = paysForOne && i == 0 ? EChestPayment.Advertisement : EChestPayment.Key;
            if (chests.Where(chest => chest.Payment <= most && player.CanPress(chest.ButtonCommon))
                    .MinBy(static chest => chest.Payment) is not { } chest)
            {
                break;
            }

            player.ScrollTo(chest.ButtonCommon);
            player.Press<UiShopView>(_ => chest.ButtonCommon, atMost: 5);
            player.Play(3);
        }

        player.CloseAllMessages();
    }

    /// <summary>Merges identical items into a better one.</summary>
    private void Merge()
    {
        foreach (var page in Pages().Where(static page => HasBadge(page.AttentionMerge)))
        {
            player.Press<UiCharacterUpgradeView>(_ => page.ButtonMerge, atMost: 5);
            player.WaitForScreen<UiCharacterItemMergeView>();
            var merging = player.Screen<UiCharacterItemMergeView>()!;
            while (!player.CanPress(merging.ButtonMerge) && Newcomer.NextToMerge(merging) is { } next)
            {
                player.ScrollTo(next);
                player.Press<UiCharacterItemMergeView>(_ => next, atMost: 5);
            }

            if (player.CanPress(merging.ButtonMerge))
                player.Press<UiCharacterItemMergeView>(static merge => merge.ButtonMerge, atMost: 5);
            player.Play(2);
            player.CloseAllMessages();
        }

        player.CloseAllMessages();
    }

    /// <summary>Equips items that are better, and upgrades them.</summary>
    private void Dress(double savings)
    {
        foreach (var page in Pages())
        {
            for (var i = 0; i < MaxActions && Choose(page, player["RegularCoins"] - savings) is { } cell; i++)
                Improve(cell);
        }

        player.CloseAllMessages();
    }

    /// <summary>
    /// Upgrades an item that isn't equipped, as equipped items may have reached their maximum level. Some are too expensive.
    /// </summary>
    public void Practise()
    {
        var inventory = player.GetService<IInventoryItemsProvider>();
        foreach (var page in Pages())
        {
            var bag = page.CollectionInventoryCells.GetItems();
            if (bag.FirstOrDefault(cell => inventory.CanUpgrade(cell.Guid, out _, out _) && player.CanPress(cell.ButtonSelect)) is { } cell)
                Improve(cell, wears: false);
        }

        player.CloseAllMessages();
    }

    /// <summary>Opens each page of the equipment window. The window itself opens with the page that was shown last.</summary>
    private IEnumerable<UiTabEquipmentView> Pages()
    {
        Func<UiCharacterUpgradeView, UiTabEquipmentView>[] pages =
            [static window => window.UiTabWeaponView, static window => window.UiTabToolsView];
        foreach (var choose in pages)
        {
            if (player.Screen<UiCharacterUpgradeView>() is null
                && !doors.Open<UiCharacterUpgradeView>(static bar => bar.ButtonInventory))
            {
                yield break;
            }

            var window = player.Screen<UiCharacterUpgradeView>()!;
            var page = choose(window);
            var tab = window.ToggleGroup.GetAllInChildren<ToggleState>().First(tab => tab.View == page).Toggle;
            if (!page.Object.IsActiveInHierarchy && player.CanPress(tab))
                player.Press<UiCharacterUpgradeView>(_ => tab, atMost: 5);
            if (player.Until(() => page.Object.IsActiveInHierarchy, 3))
                yield return page;
        }
    }

    /// <summary>Returns an item with an attention badge, or one that is better than the equipped item.</summary>
    /// <param name="coins">Maximum price of an upgrade.</param>
    private UiInventoryCell? Choose(UiTabEquipmentView page, double coins)
    {
        var worn = page.SlotsEquipped.Select(static slot => slot.UiInventoryCell).Where(cell => PriceOf(cell) <= coins);
        var bag = page.CollectionInventoryCells.GetItems();
        return worn.Concat(bag).Where(static cell => HasBadge(cell.AttentionState))
            .Concat(bag.Where(IsBetter)).FirstOrDefault(cell => player.CanPress(cell.ButtonSelect));
    }

    private static bool HasBadge(AttentionState badge) => badge.GetAttentionState() is not EAttentionState.None;

    /// <summary>Price in coins of the next level of the item that is equipped in the same slot.</summary>
    private long PriceOf(UiInventoryCell cell)
    {
        var inventory = player.GetService<IInventoryItemsProvider>();
        return inventory.GetItemData(cell.Id) is { } thing && inventory.GetEquippedBySlot(thing.Slot) is { } worn
            ? inventory.GetPriceUpgrade(worn.Id, worn.Level).Where(static part => part.Id == GameData.REGULAR_COINS).Sum(static part => part.Amount)
            : 0;
    }

    private bool IsBetter(UiInventoryCell cell)
    {
        var inventory = player.GetService<IInventoryItemsProvider>();
        return inventory.GetItemData(cell.Id) is { } found && inventory.GetEquippedBySlot(found.Slot) is { } worn
            && found.StatsValue > inventory.GetItemData(worn.Id)!.StatsValue;
    }

    private void Improve(UiInventoryCell cell, bool wears = true)
    {
        player.Press<UiCharacterUpgradeView>(_ => cell.ButtonSelect, atMost: 5);
        player.WaitForScreen<UiCharacterItemInfoView>();
        var card = player.Screen<UiCharacterItemInfoView>()!;
        var button = wears && player.CanPress(card.ButtonEquip) ? card.ButtonEquip : card.ButtonUpgrade;
        if (player.CanPress(button))
            player.Press<UiCharacterItemInfoView>(_ => button, atMost: 5);
        player.Play(0.5);
        if (player.Screen<UiCharacterItemInfoView>() is not null)
            player.Press<UiCharacterItemInfoView>(static item => item.ButtonClose, atMost: 5);
        player.WaitUntilClosed<UiCharacterItemInfoView>();
    }
}
