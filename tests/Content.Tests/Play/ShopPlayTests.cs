/*
 * Tests purchases and gifts from payment to popup. The first test puts two paid but undelivered
 * purchases into the data folder, starts the game and checks both the popups and the balance. The
 * second unlocks the shop by raising a stall, then goes through it in one session: a chest, the
 * gift of the day, another chest and two chests paid with keys. Its steps build on each other,
 * because popups, the daily gift and the balance carry over from one to the next.
 */
using Game.Shop;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class ShopPlayTests
{
    [Fact]
    public void A_purchase_that_was_paid_when_the_game_ended_is_delivered_and_shown_at_the_next_start()
    {
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        File.WriteAllText(loop.Module<DataFolder>().Combine("purchases.json"),
            """
            {"Pending": [
              {"ProductId": "holmward.gems.large", "TransactionId": "1"},
              {"ProductId": "holmward.starter", "TransactionId": "2"}
            ]}
            """);

        var isPackTold = false;
        var isBundleTold = false;
        // Registered before HomePlayer exists, so popups during the start are noticed as well. The
        // flags only ever turn from false to true, so a popup that has closed again by the time of
        // the assertions still counts.
        loop.On(LoopPhase.EndOfFrame, () =>
        {
            // Until the player can move the hero, the loading screen hides messages.
            if (loop.Stage.Find<VirtualJoystick>() is null)
                return;

            isPackTold |= loop.Stage.Find<UiPurchasedShopItemView>() is not null;
            isBundleTold |= loop.Stage.Find<UiCharItemReceivedInfoView>() is not null;
        });

        using var player = new HomePlayer(loop);
        player.Play(5);
        Assert.True(isPackTold);
        Assert.True(isBundleTold);
        Assert.Equal(3 + 10, player["Gem"]);
        Assert.Equal(5, player["Tickets"]);
    }

    [Fact]
    public void The_second_stall_unlocks_the_shop_which_sells_chests_and_gems()
    {
        using var player = new HomePlayer();
        player.Play(2);
        player.Building("BuildingStall2").LevelUp(setLevel: 1);
        player.WaitForScreen<UiNewFeatureView>();

        // The button stays hidden until the icon of the new feature has flown there.
        Assert.False(player.Screen<UiBottomButtonsView>()!.ButtonShop.Visual.Active);

        player.MeetNewFeature();
        player.WaitForScreen<UiShopView>();
        player.Press<UiShopView>(static shop => shop.CollectionShopChest.GetItems()[0].ButtonCommon);
        player.WaitForScreen<UiCharItemReceivedInfoView>();
        var received = player.Screen<UiCharItemReceivedInfoView>()!;
        // The close button grows from nothing, and a scale above 0 means that it has begun to
        // appear. By then at least one slot, of items or of currency, must show its content.
        Assert.True(player.Until(() => received.ButtonClose.Transform.WorldScale.X > 0, 1), "nobody can take it");
        Assert.True(received.CollectionSlotInventoryCells.GetItems().Concat<SlotView>(received.CollectionSlotCurrency.GetItems())
            .Any(static slot => slot.Content.Active), "one shall take what isn't there yet");

        player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);

        player.Read("Your gift of the day: gems or tickets?", atMost: 1);
        // Read after the chest has been taken, so its contents don't blur the 3 gems of the gift.
        var gems = player["Gem"];
        player.Press<UiShopView>(static shop => shop.CollectionShopItemGems.GetItems()[0].ButtonBuy);
        Assert.True(player.Until(() => player["Gem"] == gems + 3, 5), $"{player["Gem"] - gems} gems came");

        var shop = player.Screen<UiShopView>()!;
        // The gems have used up the gift that the tickets share. The same view is kept for the
        // rest of the test, so the shop has to stay open from here on.
        Assert.False(shop.CollectionShopItemTickets.GetItems()[0].ButtonBuy.Interactable, "one gift a day is enough");

        // The message about the gems makes way for the next one, and the shop continues to sell.
        player.Press<UiShopView>(static shop => shop.CollectionShopGifts.GetItems()[0].ButtonCommon);
        player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 9);
        var tickets = shop.CollectionShopItemTickets.GetItems()[0];
        Assert.Equal("Tomorrow", tickets.TextPrice.Value);
        // The button is disabled, yet the text that says when to come back must not be faded.
        Assert.Equal(1, tickets.TextPrice.Object.GetInParents<FadeGroup>()!.Alpha);

        // The key from the last mission may still have been on its way when the shop opened.
        player.Give("KeySilver", 2);
        player.Play(1.5);
        var silver = shop.CollectionShopChest.GetItems().First(static chest => chest.Payment == EChestPayment.Key);

        // Each click opens one chest, also a click on its price tag.
        for (var keys = 1; keys >= 0; keys--)
        {
            // The loop variable is the number of keys that should be left: 2 keys become 1 after
            // the first round and 0 after the second. The wait asks for the button itself, but the
            // tap goes to the price tag on it.
            player.WaitUntil(() => player.CanPress(silver.ButtonCommon), atMost: 2);
            player.Tap(silver.ButtonBuyUiCurrencyView);
            player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);
            // Without this wait, the next round could meet the popup of the previous chest.
            player.WaitUntilClosed<UiCharItemReceivedInfoView>();
            Assert.Equal(keys, player["KeySilver"]);
        }
    }
}
