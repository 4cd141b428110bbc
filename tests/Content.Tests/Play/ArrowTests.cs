using System.Numerics;
using Game.Controllers.Missions;
using Game.Models.Missions;
using Game.Settings;
using Game.Settings.Tables;
using Game.UiViews;
using ProjectContext;

namespace Content.Tests.Play;

public sealed class ArrowTests
{
    [Fact]
    public void Who_is_to_sell_what_he_has_not_is_sent_to_get_it()
    {
        using var player = new HomePlayer();
        var (stall, orchard) = (player.Building("BuildingStall1"), player.Building("BuildingOrchard1"));
        stall.LevelUp();
        orchard.LevelUp();
        player.Play(15);
        player.Ask<IMissionsController>().SetNewMissionIndexDebug(8);
        player.Read("Sell: Apples");
        Assert.True(Vector3.Distance(player.Arrow!.Value, orchard.Transform.Position) < 8, $"the arrow is at {player.Arrow}");
        player.Give("Apple", 1);
        player.Play(0.1);
        Assert.Equal(HomePlayer.Zone(stall, "Goods zone"), player.Arrow);
    }

    [Fact]
    public void Who_is_to_reach_a_level_is_not_led_to_a_building_that_waits_for_it()
    {
        using var player = new HomePlayer();
        var barracks = player.Building("BuildingBarracks1");
        player.Give("Wood", 12);
        barracks.LevelUp(setLevel: 1);
        player.MeetNewFeature();
        player.Press<UiCharacterUpgradeView>(static window => window.ButtonClose, atMost: 5);
        player.WalkTo(HomePlayer.Zone(barracks, "Upgrade zone"));
        player.Ask<IMissionsController>().SetNewMissionIndexDebug(player.Ask<GameData>().GetDataBase<MissionsData>()
            .MissionsDatas.FindIndex(static row => row.MissionType == MissionTypes.GetLevelX));
        player.Play(2);
        Assert.Equal(HomePlayer.Zone(player.Building("BuildingStall1"), "Build zone"), player.Arrow);
    }

    [Fact]
    public void Without_missions_the_arrow_leads_from_building_to_building()
    {
        using var player = new HomePlayer();
        player.Ask<GameData>().missionsEnable = false;
        player.Ask<ISceneController>().LoadGameLevel();
        player.Play(20);
        var first = player.Arrow;
        Assert.Equal(HomePlayer.Zone(player.Building("BuildingStall1"), "Build zone"), first);
        player.Give("Wood", 12);
        player.WalkTo(first!.Value);
        player.WaitUntil(() => player.Building("BuildingStall1").Level == 1, atMost: 20);
        player.Play(15);
        Assert.NotNull(player.Arrow);
        Assert.NotEqual(first, player.Arrow);
        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
