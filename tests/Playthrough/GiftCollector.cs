using Content.Tests.Play;
using Game.UiViews;

namespace Playthrough;

/// <summary>Collects everything that is free, and spends all gems on coins.</summary>
internal sealed class GiftCollector(HomePlayer player, WindowOpener doors)
{
    private const int MaxActions = 25;

    /// <summary>Buttons that were already pressed during this visit, so that none is pressed forever.</summary>
    private readonly HashSet<Selectable> _tried = [];

    public void TakeAll()
    {
        VisitShop();
        CollectDailyRewards();
        player.CloseAllMessages();
    }

    private void VisitShop()
    {
        _tried.Clear();
        for (var i = 0; i < MaxActions && doors.Open<UiShopView>(static bar => bar.ButtonShop); i++)
        {
            var shop = player.Screen<UiShopView>()!;
            var free = shop.CollectionShopItemGems.GetItems().Select(static pack => pack.ButtonBuy)
                .Concat(shop.CollectionShopGifts.GetItems().Select(static gift => gift.ButtonCommon));
            var coins = shop.CollectionShopCoins.GetItems().Where(heap => heap.CurrencyAmountPrice.Amount <= player["Gem"])
                .OrderByDescending(static heap => heap.CurrencyAmountPrice.Amount).Select(static heap => heap.Button).Take(1);
            if (free.Where(_tried.Add).Concat(coins).FirstOrDefault(static button => button.Interactable) is not { } wanted)
                break;

            if (wanted.Object.GetInParents<ScrollView>() is not null && !shop.Balance.Object.Active)
                player.Press<UiShopView>(static shop => shop.ButtonBalance, atMost: 5);
            player.ScrollTo(wanted);
            if (player.CanPress(wanted))
                player.Press<UiShopView>(_ => wanted, atMost: 5);
            player.Play(3);
        }

        player.CloseAllMessages();
    }

    /// <summary>Collects the daily rewards, completed daily missions and the chests for their points.</summary>
    private void CollectDailyRewards()
    {
        _tried.Clear();
        for (var i = 0; i < MaxActions; i++)
        {
            if (player.Screen<UiDailyActivityView>() is null)
            {
                if (player.Screen<UiDailyRewardsButtonView>() is not { } door || !player.CanPress(door.Button))
                    return;

                player.Press<UiDailyRewardsButtonView>(static gifts => gifts.Button, atMost: 5);
                if (!player.Until(() => player.Screen<UiDailyActivityView>() is not null, 5))
                    return;

                player.Play(1);
            }

            var window = player.Screen<UiDailyActivityView>()!;
            var gifts = window.UiTabDailyRewardView;
            var tasks = window.UiTabDailyMissionView;
            var ready = gifts.ArrayDailyRewardDayFrames.Where(static day => day.StateReady.Active).Select(static day => day.ButtonSelect)
                .Concat(tasks.CollectionDailyMissionItems.GetItems().Where(static task => task.StateReady.Active).Select(static task => task.ButtonClaim))
                .Concat(gifts.CollectionDailyRewardChests.GetItems().Concat(tasks.CollectionDailyRewardChests.GetItems())
                    .Where(static chest => chest.StateReady.Active).Select(static chest => chest.ButtonSelect));
            if (ready.FirstOrDefault(button => player.CanPress(button) && _tried.Add(button)) is not { } wanted)
                return;

            player.Press<UiDailyActivityView>(_ => wanted, atMost: 5);
            player.Play(2);
            if (player.Shown<UiCharItemReceivedInfoView>() is not null)
                player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);
        }
    }
}
