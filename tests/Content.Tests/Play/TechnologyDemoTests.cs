/*
 * Plays the tutorials through a HomePlayer, which walks, presses buttons and reads advice as a
 * player would, and checks which text is shown and where the arrow points. Each test gets its own
 * player, since xUnit creates a new instance of the class per test. The calls within a test form a
 * sequence: each one starts from the state the previous one left, and Read confirms that the
 * expected advice is there before the next action.
 */
using Game.Guide;
using Game.Missions;
using Game.Ui;
using Game.UiViews;
using Game.Workshops;

namespace Content.Tests.Play;

public sealed class TechnologyDemoTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_first_missions_explain_themselves_and_what_is_done_is_explained_no_more()
    {
        // Arrow is nullable, so this also requires that the game points somewhere from the start.
        _player.WalkTo(_player.Arrow!.Value);
        _player.Press<UiCharItemReceivedInfoView>(static popup => popup.ButtonClose, atMost: 10);
        _player.Read("Stand next to a tree to cut it down.");

        _player.Harvest("Wood", 14, atMost: 60);
        _player.Read("Bring the wood, then stay on the red ring to pay the price.");
        var stall = _player.Building("BuildingStall1");
        AssertArrowAt(HomePlayer.Zone(stall, "Build zone"));

        // The arrow was just shown to be at the stall's build zone, so the wood is delivered
        // there.
        _player.DeliverTo(_player.Arrow!.Value);
        _player.Read("Bring wood and fruit, and take home the coins.");
        // Order sorts the names alphabetically, so the assertion does not depend on the order in
        // which All returns the steps.
        Assert.Equal(["build", "harvest"], _player.All<TutorialStep>().Where(static step => step.IsComplete)
            .Select(static step => step.StepName).Order());
    }

    [Fact]
    public void A_lesson_ends_with_its_mission()
    {
        _player.BeginMission(MissionTypes.GetXResOfTypeY, "Stone");
        _player.Read("Your pickaxe breaks rocks. Stand next to one.");
        // Reading the advice first proves that the notification was open, so its closing after the
        // 15 stones is a real change.
        _player.Give("Stone", 15);
        _player.WaitUntilClosed<UiHintSimpleNotificationView>(atMost: 2);
    }

    [Fact]
    public void The_sawmill_tutorial_points_to_where_wood_is_needed_and_not_to_where_planks_will_lie()
    {
        var saw = _player.Building("BuildingSawmill");
        // The sawmill is raised to level 1 before the mission begins, so the advice is about using
        // it.
        _player.RunInFrame(() => saw.SetLevel(1));
        _player.BeginMission(MissionTypes.GetXResOfTypeY, "Plank");
        _player.Read("The saw turns wood into planks. Bring some and stay on its ring.");
        // The mission asks for planks, yet the arrow must be at the converter's drop zone, where
        // the wood is brought.
        AssertArrowAt(saw.Get<OcResourceConverter>()!.DropTriggerZone!.Transform.Position);
    }

    [Fact]
    public void Advice_is_shown_in_the_new_language_after_it_was_changed_in_the_settings()
    {
        _player.BeginMission(MissionTypes.GetXResOfTypeY, "Stone");
        _player.Read("Your pickaxe breaks rocks. Stand next to one.");

        _player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        // The language changes while the settings window is open, and the German text is read only
        // after it closes. The mission is not begun again, so the advice already given has to
        // change.
        _player.RunInFrame(() => _player.GetService<ILocalizationProvider>().ChangeLanguage("German"));
        _player.Press<UiSettingsView>(static window => window.ButtonClose);
        _player.Read("Deine Spitzhacke bricht Felsen. Stell dich daneben.", atMost: 2);
    }

    [Fact]
    public void In_the_next_battle_the_player_is_led_to_his_soldiers_before_he_is_led_to_the_barrier()
    {
        // Both passes use the same player, so the second shows that advice read in the first
        // battle does not keep it from appearing again.
        for (var battle = 1; battle <= 2; battle++)
        {
            _player.Sail();
            _player.Read("Destroy every camp and tower for three stars.", atMost: 2);
            _player.StartBattle();
            _player.Read("This bars your way. Stand in front of it and break it down with your soldiers.");
        }
    }

    [Fact]
    public void A_window_in_front_of_the_mission_hides_the_text_about_its_magnifier()
    {
        _player.RunInFrame(() => _player.Building("BuildingStall1").LevelUp(setLevel: 1));
        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingOrchard1");
        _player.Read("Where to? The magnifier shows you. Follow the arrow, or click on it.");
        // The text is looked up once, before the window opens, so both checks concern the same
        // object: first visible, then hidden.
        var help = _player.All<Text>().Find(static text => text.Value.StartsWith("Where to?", StringComparison.Ordinal))!;
        var canvases = help.Loop.Module<Canvases>();
        Assert.False(canvases.IsHidden(help.Object));

        _player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        Assert.True(canvases.IsHidden(help.Object));
    }

    /// <summary>
    /// The arrow takes over the height of the position before measuring, so only the horizontal
    /// distance counts. An arrow 3 units straight above the target gives 0 and passes, while one
    /// 0.02 to the side fails.
    /// </summary>
    private void AssertArrowAt(Vector3 position) =>
        Assert.InRange(Vector3.Distance(position, _player.Arrow!.Value with { Y = position.Y }), 0, 0.01f);
}
