using Game.UiViews;

namespace Content.Tests.Play;

public sealed class BottomBarTests
{
    [Fact]
    public void A_building_that_opens_two_doors_leads_through_both()
    {
        using var player = new HomePlayer();
        player.Building("BuildingHouse2").LevelUp(setLevel: 1);
        for (var door = 0; door < 2; door++)
        {
            player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 20);
            player.WaitForScreen<UiAccentHandView>();
            player.Play(5);
            player.Press<UiAccentHandView>(static hand => hand.ButtonClose);
        }

        player.WaitForScreen<UiDailyActivityView>();
        player.WaitForScreen<UiCharacterUpgradeView>();
    }
}
