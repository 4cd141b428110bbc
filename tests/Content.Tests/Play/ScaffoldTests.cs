/*
 * Checks the scaffold of a building in two ways: by switching its views directly, and by paying
 * for an upgrade that the player has to claim himself.
 */
using Game.Buildings;
using Game.Saves;
using Game.Tables;

namespace Content.Tests.Play;

public sealed class ScaffoldTests
{
    [Fact]
    public void A_scaffold_shows_work_in_progress_each_time_it_appears()
    {
        using var player = new HomePlayer();
        var mill = player.Building("BuildingSawmill");
        // The second round matters: the effect was switched off at the end of the first one and
        // must be active again when the scaffold reappears.
        for (var i = 0; i < 2; i++)
        {
            player.RunInFrame(() => mill.ShowConstructionView(true));
            var work = mill.Object.GetInChildren<ConstructionView>()!.FxInProcessRoot!;
            Assert.True(work.IsActiveInHierarchy);
            player.RunInFrame(mill.ShowConstructionViewComplete);
            Assert.False(work.IsActiveInHierarchy);
            player.RunInFrame(() => mill.ShowConstructionView(false));
        }
    }

    [Fact]
    public void A_finished_upgrade_waits_for_the_player_if_the_tables_say_so()
    {
        using var player = new HomePlayer();
        // The flag has to be changed before the upgrade is paid for, so that it applies to the
        // whole construction.
        player.GetService<GameData>().buildTimeAutocomplete = false;
        var house = player.Building("BuildingHouse1");
        player.Building("Castle").RestoreState(new BuildingVo { Level = 4 });
        house.RestoreState(new BuildingVo { Level = 3 });
        player.GivePriceOf(house);
        player.Play(10);
        player.CloseAllMessages();

        player.Pay(house);
        // Eighty seconds give the construction time to end. The level must still be 3, because
        // only the claim button completes the upgrade.
        player.Play(80);
        Assert.Equal(3, house.Level);

        player.Press<UiTimerBuildingView>(static timer => timer.ButtonClaim, atMost: 5);
        player.WaitUntil(() => house.Level == 4, atMost: 15);
    }
}
