using Content.Tests.Play;
using Game.Equipment;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Playthrough;

/// <summary>Manages the hero's equipment: finds items in chests, merges them and upgrades them.</summary>
internal sealed class EquipmentManager(HomePlayer player, WindowOpener windowOpener)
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
        for (var i = 0; i < MaxActions && windowOpener.Open<UiShopView>(static bar => bar.ButtonShop); i++)
        {
            var chests = player.Screen<UiShopView>()!.CollectionShopChest.GetItems();
            var maxPayment = paysForOne && i == 0 ? EChestPayment.Advertisement : EChestPayment.Key;
            var chest = chests.Where(candidate => candidate.Payment <= maxPayment && player.CanPress(candidate.ButtonCommon))
                .MinBy(static candidate => candidate.Payment);
            if (chest is null)
                break;

            player.ScrollTo(chest.ButtonCommon);
            player.Press<UiShopView>(_ => chest.ButtonCommon, atMost: 5);
            player.Play(3);
        }

        player.CloseAllMessages();
    }

    /// <summary>Merges identical items into a better one.</summary>
    private void Merge()
    {
        foreach (var page in OpenPages().Where(static page => HasBadge(page.AttentionMerge)))
        {
            player.Press<UiCharacterUpgradeView>(_ => page.ButtonMerge, atMost: 5);
            player.WaitForScreen<UiCharacterItemMergeView>();
            var window = player.Screen<UiCharacterItemMergeView>()!;
            while (!player.CanPress(window.ButtonMerge) && Newcomer.NextToMerge(window) is { } next)
            {
                player.ScrollTo(next);
                player.Press<UiCharacterItemMergeView>(_ => next, atMost: 5);
            }

            if (player.CanPress(window.ButtonMerge))
                player.Press<UiCharacterItemMergeView>(static merge => merge.ButtonMerge, atMost: 5);
            player.Play(2);
            player.CloseAllMessages();
        }

        player.CloseAllMessages();
    }

    /// <summary>Equips items that are better, and upgrades them.</summary>
    private void Dress(double savings)
    {
        foreach (var page in OpenPages())
        {
            for (var i = 0; i < MaxActions && FindUpgrade(page, player[GameData.REGULAR_COINS] - savings) is { } cell; i++)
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
        foreach (var page in OpenPages())
        {
            var upgradable = page.CollectionInventoryCells.GetItems().FirstOrDefault(cell =>
                inventory.CanUpgrade(cell.Guid, out _, out _) && player.CanPress(cell.ButtonSelect));
            if (upgradable is not null)
                Improve(upgradable, equips: false);
        }

        player.CloseAllMessages();
    }

    /// <summary>Opens each page of the equipment window. The window itself opens with the page that was shown last.</summary>
    private IEnumerable<UiTabEquipmentView> OpenPages()
    {
        Func<UiCharacterUpgradeView, UiTabEquipmentView>[] pages =
            [static window => window.UiTabWeaponView, static window => window.UiTabToolsView];
        foreach (var getPage in pages)
        {
            if (player.Screen<UiCharacterUpgradeView>() is null
                && !windowOpener.Open<UiCharacterUpgradeView>(static bar => bar.ButtonInventory))
            {
                yield break;
            }

            var window = player.Screen<UiCharacterUpgradeView>()!;
            var page = getPage(window);
            var tab = window.ToggleGroup.GetAllInChildren<ToggleState>().First(tab => tab.View == page).Toggle;
            if (!page.Object.IsActiveInHierarchy && player.CanPress(tab))
                player.Press<UiCharacterUpgradeView>(_ => tab, atMost: 5);
            if (player.Until(() => page.Object.IsActiveInHierarchy, 3))
                yield return page;
        }
    }

    /// <summary>Returns an item with an attention badge, or one that is better than the equipped item.</summary>
    /// <param name="coins">Maximum price of an upgrade.</param>
    private UiInventoryCell? FindUpgrade(UiTabEquipmentView page, double coins)
    {
        var equipped = page.SlotsEquipped.Select(static slot => slot.UiInventoryCell).Where(cell => GetPrice(cell) <= coins);
        var bag = page.CollectionInventoryCells.GetItems();
        var withBadge = equipped.Concat(bag).Where(static cell => HasBadge(cell.AttentionState));
        return withBadge.Concat(bag.Where(IsBetter)).FirstOrDefault(cell => player.CanPress(cell.ButtonSelect));
    }

    private static bool HasBadge(AttentionState badge) => badge.GetAttentionState() is not EAttentionState.None;

    /// <summary>Price in coins of the next level of the item that is equipped in the same slot.</summary>
    private long GetPrice(UiInventoryCell cell)
    {
        var inventory = player.GetService<IInventoryItemsProvider>();
        if (inventory.GetItemData(cell.Id) is not { } item || inventory.GetEquippedBySlot(item.Slot) is not { } equipped)
            return 0;

        return inventory.GetPriceUpgrade(equipped.Id, equipped.Level)
            .Where(static part => part.Id == GameData.REGULAR_COINS).Sum(static part => part.Amount);
    }

    private bool IsBetter(UiInventoryCell cell)
    {
        var inventory = player.GetService<IInventoryItemsProvider>();
        return inventory.GetItemData(cell.Id) is { } item
            && inventory.GetEquippedBySlot(item.Slot) is { } equipped
            && item.StatsValue > inventory.GetItemData(equipped.Id)!.StatsValue;
    }

    /// <summary>Equips an item if possible, and otherwise upgrades it.</summary>
    private void Improve(UiInventoryCell cell, bool equips = true)
    {
        player.Press<UiCharacterUpgradeView>(_ => cell.ButtonSelect, atMost: 5);
        player.WaitForScreen<UiCharacterItemInfoView>();
        var card = player.Screen<UiCharacterItemInfoView>()!;
        var button = equips && player.CanPress(card.ButtonEquip) ? card.ButtonEquip : card.ButtonUpgrade;
        if (player.CanPress(button))
            player.Press<UiCharacterItemInfoView>(_ => button, atMost: 5);
        player.Play(0.5);
        if (player.Screen<UiCharacterItemInfoView>() is not null)
            player.Press<UiCharacterItemInfoView>(static item => item.ButtonClose, atMost: 5);
        player.WaitUntilClosed<UiCharacterItemInfoView>();
    }
}
