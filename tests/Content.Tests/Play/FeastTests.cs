/*
 * Checks the celebration that belongs to the mission with the highest index. The tests jump to
 * that mission, let an open settings window hold the celebration back, and then look at its
 * numbers, the light, the hero's position and the mission that follows. Daylight and player share
 * one game loop in the first test, so the light can be compared with the feast's.
 */
using Content.Levels;
using Game.Missions;
using Game.Saves;
using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class FeastTests
{
    [Fact]
    public void After_the_last_castle_there_is_a_celebration_and_then_the_day_goes_on()
    {
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        var daylight = loop.Module<Daylight>();
        using var player = new HomePlayer(loop);
        player.Play(1);
        var missions = player.GetService<IMissionsController>();
        var feast = missions.GetMaxMissionIndex();

        // After the last island, the player has lost the first one again.
        var stars = player.GetService<IGameDataController>().CurrentGameData.CompleteLevelStarsCount;
        // The saved stars add up to 4, but the window must show two castles and 6 stars, so the
        // loss on the first island doesn't lower the result.
        stars[0] = 1;
        stars[1] = 3;
        missions.SetNewMissionIndexDebug(feast);

        // It doesn't interrupt a player who uses a window.
        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        player.Play(5);

        player.Press<UiSettingsView>(static window => window.ButtonClose);
        player.Read(player.GetService<ILocalizationProvider>().Get("feast_castle_title"), atMost: 60);
        var numbers = player.Screen<UiCelebrationView>()!;
        Assert.Equal("2", numbers.Castles.Value);
        Assert.Equal("6", numbers.Stars.Value);
        Assert.Equal(Weather.Feast.Sun, daylight.Sun);

        player.Press<UiCelebrationView>(static view => view.ButtonClose, atMost: 10);
        // Closing the window must not end the feast's light at once. It goes only later, when the
        // next mission has come and the lamps are out.
        Assert.Equal(Weather.Feast.Sun, daylight.Sun);

        player.WaitUntil(() => missions.GetCurrentMissionIndex() > feast && daylight.Lamps == Color.Black, atMost: 90);
    }

    [Fact]
    public void The_hero_stays_among_the_guests_even_if_he_was_on_his_way_elsewhere()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var missions = player.GetService<IMissionsController>();
        missions.SetNewMissionIndexDebug(missions.GetMaxMissionIndex());
        // The click has to fall just before the celebration begins, so that the hero is already
        // walking when its window appears.
        player.Play(2.8);

        player.Input.Click(new Vector2(300, 300));
        player.WaitForScreen<UiCelebrationView>(atMost: 2);
        player.Play(0.1);
        // Taken while the window is open. If the old walk went on afterwards, he would be more
        // than one unit away after three seconds.
        var position = player.Hero.Transform.Position;
        player.Press<UiCelebrationView>(static view => view.ButtonClose, atMost: 60);
        player.Play(3);
        Assert.InRange(player.DistanceTo(position), 0, 1);
    }

    [Fact]
    public void A_celebration_that_waits_for_a_window_does_not_begin_after_its_mission_has_ended()
    {
        using var player = new HomePlayer();
        var missions = player.GetService<IMissionsController>();
        player.BeginMission(MissionTypes.Celebrate);

        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        player.Play(5);
        // Replaces the mission while the settings still hold its celebration back. Closing them
        // would now release a celebration that was left waiting.
        player.RunInFrame(() => missions.SetNewMissionIndexDebug(0));
        player.Press<UiSettingsView>(static window => window.ButtonClose);
        player.Play(3);
        Assert.Null(player.Screen<UiCelebrationView>());
    }
}
