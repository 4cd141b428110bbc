/*
 * Takes free shop items, buys coins with gems, then claims daily rewards, in the order set by
 * TakeAll. Both visits work in passes: look at the window afresh, choose one button, press it,
 * wait. They end when nothing suitable is left, a window can't be opened or MaxActions is reached.
 * They share the set of pressed buttons, which each clears at its start.
 */
using Content.Tests.Play;
using Game.UiViews;

namespace Playthrough;

/// <summary>Collects everything that is free, and spends all gems on coins.</summary>
internal sealed class GiftCollector(HomePlayer player, WindowOpener windowOpener)
{
    private const int MaxActions = 25;

    /// <summary>Buttons that were already pressed during this visit. Each is pressed only once.</summary>
    private readonly HashSet<Selectable> _pressed = [];

    public void TakeAll()
    {
        VisitShop();
        CollectDailyRewards();
        player.CloseAllMessages();
    }

    private void VisitShop()
    {
        _pressed.Clear();
        for (var i = 0; i < MaxActions && windowOpener.Open<UiShopView>(static bar => bar.ButtonShop); i++)
        {
            var shop = player.Screen<UiShopView>()!;
            // Free items come first; gems are spent only in a pass that finds none.
            var wanted = FindFreeButton(shop) ?? FindCoinsButton(shop);
            if (wanted is null)
                break;

            // A button inside a scroll view needs the balance section to be active before it can
            // be scrolled to and pressed.
            if (wanted.Object.GetInParents<ScrollView>() is not null && !shop.Balance.Object.Active)
                player.Press<UiShopView>(static shop => shop.ButtonBalance, atMost: 5);
            player.ScrollTo(wanted);
            // If the button can't be pressed, the pass goes by without a press. A free button
            // isn't chosen again, but a coins button may be, until MaxActions ends the loop.
            if (player.CanPress(wanted))
                player.Press<UiShopView>(_ => wanted, atMost: 5);
            player.Play(3);
        }

        player.CloseAllMessages();
    }

    private Button? FindFreeButton(UiShopView shop)
    {
        var gems = shop.CollectionShopItemGems.GetItems().Select(static pack => pack.ButtonBuy);
        var gifts = shop.CollectionShopGifts.GetItems().Select(static gift => gift.ButtonCommon);
        foreach (var button in gems.Concat(gifts))
        {
            // Marks the button even if it is disabled, so one that becomes enabled later in this
            // visit is still passed over.
            var isNew = _pressed.Add(button);
            if (isNew && button.Interactable)
                return button;
        }

        return null;
    }

    /// <summary>Returns the button for the most coins that the player's gems can buy.</summary>
    private Button? FindCoinsButton(UiShopView shop)
    {
        // With 120 gems and prices of 50, 100 and 500, the pack for 100 is chosen. If its button
        // is disabled the result is null, and cheaper packs aren't tried. Purchases aren't kept in
        // the pressed set, so the same pack can be bought again while the gems last.
        var button = shop.CollectionShopCoins.GetItems().Where(coins => coins.CurrencyAmountPrice.Amount <= player["Gem"])
            .MaxBy(static coins => coins.CurrencyAmountPrice.Amount)?.Button;
        return button is { Interactable: true } ? button : null;
    }

    /// <summary>Collects the daily rewards, completed daily missions and the chests for their points.</summary>
    private void CollectDailyRewards()
    {
        _pressed.Clear();
        for (var i = 0; i < MaxActions; i++)
        {
            // Checked in each pass, because the window may have closed since the last press; it is
            // then reopened through its button.
            if (player.Screen<UiDailyActivityView>() is null)
            {
                if (player.Screen<UiDailyRewardsButtonView>() is not { } door || !player.CanPress(door.Button))
                    return;

                player.Press<UiDailyRewardsButtonView>(static gifts => gifts.Button, atMost: 5);
                if (!player.Until(() => player.Screen<UiDailyActivityView>() is not null, 5))
                    return;

                player.Play(1);
            }

            var ready = FindReadyButtons(player.Screen<UiDailyActivityView>()!);
            // The order of the two conditions matters: a button that can't be pressed yet isn't
            // marked, so a later pass can still take it. The search stops at the first match, so
            // just the chosen button is marked.
            if (ready.FirstOrDefault(button => player.CanPress(button) && _pressed.Add(button)) is not { } wanted)
                return;

            player.Press<UiDailyActivityView>(_ => wanted, atMost: 5);
            player.Play(2);
            if (player.Shown<UiCharItemReceivedInfoView>() is not null)
                player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);
        }
    }

    private static IEnumerable<Selectable> FindReadyButtons(UiDailyActivityView window)
    {
        var rewards = window.UiTabDailyRewardView;
        var missions = window.UiTabDailyMissionView;
        var rewardButtons = rewards.ArrayDailyRewardDayFrames
            .Where(static day => day.StateReady.Active).Select(static day => day.ButtonSelect);
        var missionButtons = missions.CollectionDailyMissionItems.GetItems()
            .Where(static mission => mission.StateReady.Active).Select(static mission => mission.ButtonClaim);
        var chestButtons = rewards.CollectionDailyRewardChests.GetItems().Concat(missions.CollectionDailyRewardChests.GetItems())
            .Where(static chest => chest.StateReady.Active).Select(static chest => chest.ButtonSelect);
        // The order sets the priority: days, then missions, then chests. The queries are lazy, so
        // the states are read when the caller searches.
        return rewardButtons.Concat(missionButtons).Concat(chestButtons);
    }
}
