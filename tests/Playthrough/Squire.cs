using Content.Tests.Play;
using Game.Equipment;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Playthrough;

/// <summary>Takes care of what the hero wears: finds it in chests, merges it and makes it better.</summary>
internal sealed class Squire(HomePlayer player, Doors doors)
{
    private const int MostAtOnce = 25;

    /// <summary>As well as he can.</summary>
    /// <param name="savings">Coins that he keeps.</param>
    public void Outfit(double savings)
    {
        OpenChests();
        Merge();
        Dress(savings);
    }

    /// <summary>Those that cost nothing, or for which he has a key.</summary>
    /// <param name="paysForOne">If there is none of those, he pays for another one: he needs it.</param>
    public void OpenChests(bool paysForOne = false)
    {
        for (var i = 0; i < MostAtOnce && doors.Open<UiShopView>(static bar => bar.ButtonShop); i++)
        {
            var chests = player.Screen<UiShopView>()!.CollectionShopChest.GetItems();
            var most = paysForOne && i == 0 ? EChestWay.Advertisement : EChestWay.Key;
            if (chests.Where(chest => chest.Way <= most && player.CanPress(chest.ButtonCommon)).MinBy(static chest => chest.Way)
                is not { } chest)
                break;
            player.ScrollTo(chest.ButtonCommon);
            player.Press<UiShopView>(_ => chest.ButtonCommon, atMost: 5);
            player.Play(3);
        }

        player.AnswerAll();
    }

    /// <summary>Makes one better thing of several that are alike.</summary>
    private void Merge()
    {
        foreach (var page in Pages().Where(static page => IsShining(page.AttentionMerge)))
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
            player.AnswerAll();
        }

        player.AnswerAll();
    }

    /// <summary>Puts on what is better, and makes it better still.</summary>
    private void Dress(double savings)
    {
        foreach (var page in Pages())
        {
            for (var i = 0; i < MostAtOnce && Choose(page, player["RegularCoins"] - savings) is { } cell; i++)
                Improve(cell);
        }

        player.AnswerAll();
    }

    /// <summary>Makes something better that lies in his bag: what he wears may be as good as it gets.</summary>
    public void Practise()
    {
        foreach (var page in Pages())
        {
            var bag = page.CollectionInventoryCells.GetItems();
            if (bag.FirstOrDefault(cell => player.CanPress(cell.ButtonSelect)) is { } cell)
                Improve(cell, wears: false);
        }

        player.AnswerAll();
    }

    /// <summary>The window opens at the page that he looked at last, so he turns to each.</summary>
    private IEnumerable<UiTabEquipmentView> Pages()
    {
        Func<UiCharacterUpgradeView, UiTabEquipmentView>[] pages =
            [static window => window.UiTabWeaponView, static window => window.UiTabToolsView];
        foreach (var choose in pages)
        {
            if (player.Screen<UiCharacterUpgradeView>() is null
                && !doors.Open<UiCharacterUpgradeView>(static bar => bar.ButtonInventory))
                yield break;
            var window = player.Screen<UiCharacterUpgradeView>()!;
            var page = choose(window);
            // A page without anything on it has no tab yet.
            var tab = window.ToggleGroup.GetAllInChildren<ToggleState>().FirstOrDefault(tab => tab.View == page)?.Toggle;
            if (tab is not null && !page.Object.IsActiveInHierarchy && player.CanPress(tab))
                player.Press<UiCharacterUpgradeView>(_ => tab, atMost: 5);
            if (player.Until(() => page.Object.IsActiveInHierarchy, 3))
                yield return page;
        }
    }

    /// <summary>What shines, or what is better than the thing in its place.</summary>
    /// <param name="coins">So many he would spend.</param>
    private UiInventoryCell? Choose(UiTabEquipmentView page, double coins)
    {
        var worn = page.SlotsEquipped.Select(static slot => slot.UiInventoryCell).Where(cell => PriceOf(cell) <= coins);
        var bag = page.CollectionInventoryCells.GetItems();
        return worn.Concat(bag).Where(static cell => IsShining(cell.AttentionState))
            .Concat(bag.Where(IsBetter)).FirstOrDefault(cell => player.CanPress(cell.ButtonSelect));
    }

    private static bool IsShining(AttentionState badge) => badge.GetAttentionState() is not EAttentionState.None;

    /// <summary>For the next level of what he wears there.</summary>
    private long PriceOf(UiInventoryCell cell)
    {
        var inventory = player.Ask<IInventoryItemsProvider>();
        return inventory.GetItemData(cell.Id) is { } thing && inventory.GetEquippedBySlot(thing.Slot) is { } worn
            ? inventory.GetPriceUpgrade(worn.Id, worn.Level).Where(static part => part.Id == GameData.REGULAR_COINS).Sum(static part => part.Amount)
            : 0;
    }

    private bool IsBetter(UiInventoryCell cell)
    {
        var inventory = player.Ask<IInventoryItemsProvider>();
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
