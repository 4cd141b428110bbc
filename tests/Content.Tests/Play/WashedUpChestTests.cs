/*
 * Follows one chest through its whole cycle: hidden, washed up, offered, left alone, opened, and
 * back at another place. The steps build on each other, because the position and the coins noted
 * early are compared with later values.
 */
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class WashedUpChestTests
{
    [Fact]
    public void A_chest_turns_up_near_the_hero_and_comes_back_after_its_time()
    {
        using var player = new HomePlayer();
        // The chest now returns after 60 seconds, so the last wait of 70 leaves a margin of ten.
        SettingNames.Apply(player.GetService<AdsData>(), [new ConfigScheme { Key = "rw_chest_cooldown_time", Value = "60" }]);
        player.Give("Tickets", 1);
        var chest = player.All<OcRwChest>()[0];
        var zone = chest.ActivateTriggerZone!;
        Assert.False(zone.Object.IsActiveInHierarchy);

        player.Building("BuildingSawmill").LevelUp(setLevel: 1);
        player.WaitUntil(() => zone.Object.IsActiveInHierarchy, atMost: 20);
        player.Play(10);
        var position = zone.Transform.Position;
        var coins = player["RegularCoins"];

        player.WalkTo(position);
        player.WaitForScreen<UiChestReward>(5);

        // He clicks on the chest until it opens. The first click only closes the offer.
        player.Play(1);
        var chestOnScreen = player.ToScreen(position);

        player.Input.Click(chestOnScreen);
        player.WaitUntilClosed<UiChestReward>(2);
        player.Play(1);
        player.Input.Click(chestOnScreen);
        player.WaitForScreen<UiChestReward>(2);
        player.WalkTo(position + new Vector3(3, 0, 3));
        // This is longer than the cooldown of 60 seconds, so a chest that he saw but did not open
        // must outlast it.
        player.Play(100);
        Assert.True(zone.Object.IsActiveInHierarchy, "he has seen it and comes back for it");

        player.WalkTo(position);
        player.Press<UiChestReward>(static offer => offer.ButtonReward.Button, atMost: 5);
        player.Play(2);

        player.WalkTo(position + new Vector3(1, 0, 1));
        player.WaitUntil(() => player["RegularCoins"] > coins, atMost: 10);
        // The ticket given at the start is still there, so the reward button did not spend it.
        Assert.Equal(1, player["Tickets"]);
        Assert.False(zone.Object.IsActiveInHierarchy);

        player.WaitUntil(() => zone.Object.IsActiveInHierarchy, atMost: 70);
        Assert.NotEqual(position, zone.Transform.Position);
    }
}
