/*
 * Drives the debug console the way a developer would, through a simulated player whose game runs
 * in debug mode, and checks the effect on the game. A test opens the console either with the debug
 * button of the settings window or by calling the presenter's Switch, and must do so before it
 * uses the helpers. Press then picks a page and an entry on it, and Named finds the button behind
 * a caption. Text in the console's input field serves as the argument of the next entry, so it is
 * set before the press. No state is shared, because each test creates and disposes its own player.
 */
using Content.Islands;
using Game.Buildings;
using Game.Goods;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.UiViews.Console;
using Game.UiViews.Console.Completion;
using R3;

namespace Content.Tests.Play;

public sealed class ConsoleTests
{
    [Fact]
    public void Developers_can_add_goods_and_choose_missions_in_the_console()
    {
        using var player = new HomePlayer(isDebug: true);
        player.Press<UiSettingsOpenView>(static hud => hud.DebugBtn, atMost: 20);
        var coins = player["RegularCoins"];

        Press(player, "Resources", "+500 of all");
        player.Play(0.5);
        // Coins are compared with the amount read before, while wood and stone must be exactly
        // 500, which holds because a new game starts without them.
        Assert.Equal(coins + 500, player["RegularCoins"]);
        Assert.Equal(500, player["Wood"]);
        Assert.Equal(500, player["Stone"]);

        // The caption of an entry carries the current amount, so 500 + 5 must show up as "Wood:
        // 505" while the page stays open. The press below finds the entry by this exact text.
        player.Give("Wood", 5);
        player.Read("Wood: 505", atMost: 2);
        var spent = 0L;
        // Subscribed before the entry is pressed, so that the spending is not missed. The gift of
        // 5 above is income and does not count here.
        player.GetService<ICurrencyController>().OnCurrencySpend.Subscribe(amount => spent += amount.Amount);
        // A negative number in the input field takes goods away: 505 - 5 leaves 500. The event
        // reports the amount as a positive 5.
        player.Screen<UiDebugConsoleView>()!.Input.Value = "-5";
        player.ScrollTo(Named(player.Screen<UiDebugConsoleView>()!.Entries, "Wood: 505")!);
        Press(player, "Resources", "Wood: 505");
        Assert.Equal(500, player["Wood"]);
        Assert.Equal(5, spent);

        // Makes the name of the mission readable on its card, which the check of MissionNameText
        // further down relies on.
        player.GetService<MissionCompleteService>().IsNameVisible = true;
        Press(player, "Missions", "Mission 5");
        player.Play(0.5);
        Assert.StartsWith("5: ", player.Screen<UiDebugConsoleView>()!.Entries.GetItems()[0].Caption.Value);

        // The first entry now stands for the current mission and takes the typed number as the new
        // index. Indexes start at zero but names at one, so 12 leads to the mission whose name
        // begins with 13.
        player.Screen<UiDebugConsoleView>()!.Input.Value = "12";
        player.Press<UiDebugConsoleView>(static console => console.Entries.GetItems()[0].Button);

        // The card of this mission only comes after two seconds.
        player.Play(0.5);
        Assert.StartsWith("13_UpgradeSkill", player.Screen<UiMissionsView>()!.MissionNameText.Value);

        // The captions are copied first and each button is looked up again by name, so the loop
        // does not depend on the page entries staying the same objects while pages change. It
        // passes if each page can be opened.
        var pages = player.Screen<UiDebugConsoleView>()!.Pages.GetItems().Select(static item => item.Caption.Value).ToList();
        foreach (var page in pages)
            player.Press<UiDebugConsoleView>(console => Named(console.Pages, page), atMost: 5);
    }

    [Fact]
    public void A_new_game_starts_before_the_first_island()
    {
        using var player = new HomePlayer(isDebug: true);
        player.Press<UiSettingsOpenView>(static hud => hud.DebugBtn, atMost: 20);
        // Kept to recognise the new game: the wait below ends when the controller holds different
        // data, and the pattern also tolerates a moment without data.
        var old = player.GetService<IGameDataController>().CurrentGameData;

        Press(player, "Resources", "New game");
        player.WaitUntil(() => player.GetService<IGameDataController>().CurrentGameData is { } record && record != old,
            atMost: 20);
        Assert.Equal(0, player.GetService<IGameDataController>().CurrentGameData.LastLevelIndex);
    }

    [Fact]
    public void All_available_buildings_can_be_completed_at_once()
    {
        using var player = new HomePlayer(isDebug: true);
        player.RunInFrame(player.GetService<UiDebugConsoleViewPresenter>().Switch);
        Press(player, "Resources", "Build all buildings");

        // The camera shows some of the buildings one after the other.
        player.CloseMessagesFor(20);
        // Plots without a build trigger may stay at level 0. A plot that has one must have left
        // level 0 by now.
        Assert.DoesNotContain(player.All<BuildingView>(), static plot => plot is { Entity.HasBuildTrigger: true, Level: 0 });
    }

    [Fact]
    public void A_game_that_was_saved_under_a_name_can_be_continued()
    {
        using var player = new HomePlayer(isDebug: true);
        player.Give("Wood", 7);
        player.RunInFrame(player.GetService<UiDebugConsoleViewPresenter>().Switch);
        // The text in the input field becomes the name of the copy, so it has to be there before
        // "Store a copy" is pressed.
        player.Screen<UiDebugConsoleView>()!.Input.Value = "seven logs";

        Press(player, "Saves", "Store a copy");
        player.Press<UiNotificationOk>(static answer => answer.ButtonOk, atMost: 5);
        Press(player, "Saves", "Search copies");
        // Changes the running game after the copy was made. Wood is now 7 + 100 = 107, so finding
        // 7 at the end proves that the copy was loaded.
        player.Give("Wood", 100);
        // The newest copy is the last entry. Its caption has the name at the end, not as the whole
        // text, so the button is taken from the entry instead of being searched with Named.
        var kept = player.Screen<UiDebugConsoleView>()!.Entries.GetItems()[^1];
        Assert.EndsWith("seven logs", kept.Caption.Value);

        player.ScrollTo(kept.Button);
        player.Press<UiDebugConsoleView>(_ => kept.Button);
        player.Play(15);
        Assert.Equal(7, player["Wood"]);
    }

    [Fact]
    public void Expensive_parts_of_a_frame_can_be_switched_off_and_on_again()
    {
        using var player = new HomePlayer(isDebug: true);
        // Counted before anything is switched, as the number that must be reached again after the
        // second Flip.
        var seen = player.All<Canvas>().Count(static canvas => canvas is { IsInWorld: true, Enabled: true });

        player.Press<UiSettingsOpenView>(static hud => hud.DebugBtn, atMost: 20);
        player.Press<UiDebugConsoleView>(static console => Named(console.Pages, "Engine"), atMost: 5);
        // Entries that can be switched have captions like "What: on", which split into exactly two
        // parts. Others are left out. The list is a snapshot, because pressing the entries changes
        // their captions.
        var switches = player.Screen<UiDebugConsoleView>()!.Entries.GetItems()
            .Select(static item => item.Caption.Value.Split(": ")).Where(static parts => parts.Length == 2)
            .Select(static parts => (What: parts[0], State: parts[1])).ToList();
        Flip(player, switches);
        Assert.DoesNotContain(player.All<StateAnimator>(), static animator => animator.Enabled);
        Assert.DoesNotContain(player.All<Canvas>(), static canvas => canvas is { IsInWorld: true, Enabled: true });
        Assert.DoesNotContain(player.All<StockZone>(), static pile => pile.Object.Active);

        // Each switch now shows the opposite of its recorded state, so the states are inverted
        // before the second round. One recorded as "on" is now looked up as "off" and must end as
        // "on".
        Flip(player, switches.ConvertAll(static it => (it.What, Other(it.State))));
        Assert.Equal(seen, player.All<Canvas>().Count(static canvas => canvas is { IsInWorld: true, Enabled: true }));
    }

    [Fact]
    public void The_names_of_advertisements_can_be_shown_on_the_screen()
    {
        using var player = new HomePlayer(isDebug: true);
        var ads = player.GetService<IAdController>();
        var indication = player.GetService<UiDebugAdIndicationViewPresenter>();
        // This advertisement starts before the names are turned on, so its name must not appear
        // even though ShowAds follows while it runs.
        player.RunInFrame(() => ads.ShowRewarded(AdPlacement.AdRewardedMegaSpeed, static _ => { }, skipDelay: true));
        indication.ShowAds(true);
        player.Play(0.5);
        Assert.False(indication.View.TextAdEventName.Object.Active);

        // The first advertisement has to be over before the next one starts. That one begins with
        // names turned on, so its placement is shown and disappears again within three seconds.
        player.WaitUntilClosed<UiBreakView>();
        player.RunInFrame(() => ads.ShowRewarded(AdPlacement.AdRewardedDebugTest, static _ => { }, skipDelay: true));
        player.Play(0.5);
        Assert.True(indication.View.TextAdEventName.Object.Active);
        Assert.Equal(AdPlacement.AdRewardedDebugTest, indication.View.TextAdEventName.Value);

        player.WaitUntil(() => !indication.View.TextAdEventName.Object.Active, atMost: 3);
    }

    [Fact]
    public void An_island_can_be_won_at_once()
    {
        using var player = new HomePlayer(first: Island.All()[0].Scene, isDebug: true);
        player.RunInFrame(player.GetService<UiDebugConsoleViewPresenter>().Switch);
        Press(player, "Battle", "Win now");

        // The hero captures the castle as soon as no window is open.
        player.RunInFrame(player.GetService<UiDebugConsoleViewPresenter>().Switch);
        player.WaitForScreen<UiVictoryView>();
    }

    [Fact]
    public void The_player_is_only_asked_for_a_rating_at_home()
    {
        // Starts on an island instead of at home, which is the condition under which the request
        // must have no visible result.
        using var player = new HomePlayer(first: Island.All()[0].Scene, isDebug: true);
        player.RunInFrame(player.GetService<UiDebugConsoleViewPresenter>().Switch);
        Press(player, "Settings", "Ask for a rating");
        player.Play(3);
        Assert.Null(player.Screen<UiRateUsView>());
    }

    [Fact]
    public void A_mission_that_is_chosen_on_an_island_waits_at_home()
    {
        using var player = new HomePlayer(first: Island.All()[0].Scene, isDebug: true);
        player.RunInFrame(player.GetService<UiDebugConsoleViewPresenter>().Switch);
        Press(player, "Missions", "Mission 7");
        // Gives the game time to react to the choice. The index must still be 7 afterwards,
        // although the player has not left the island.
        player.Play(5);
        Assert.Equal(7, player.GetService<IMissionsController>().GetCurrentMissionIndex());
    }

    [Fact]
    public void A_button_beside_the_mission_completes_it()
    {
        using var player = new HomePlayer(isDebug: true);
        player.GetService<MissionCompleteService>().IsButtonVisible = true;

        // Tutorials have to be played by hand. The second and the fourth mission are tutorials.
        const int FirstLesson = 1, SecondLesson = 3;
        var missions = player.GetService<IMissionsController>();
        // Limits the loop to 300 seconds of the player's own clock. If a mission gets stuck, the
        // test fails at the assertion instead of running on.
        var end = player.Now + 300;
        while (missions.GetCurrentMissionIndex() < SecondLesson && player.Now < end)
        {
            CompleteMission();
            player.Play(1);
        }

        // Indexes count from zero, so 3 is the fourth mission. The equality also fails if the
        // button carried the player past that tutorial.
        Assert.Equal(SecondLesson, missions.GetCurrentMissionIndex());

        void CompleteMission()
        {
            // Does at most one thing per round. Closing a message uses up the round, and without a
            // mission card or its button there is nothing to do until the next one.
            if (player.CloseMessage() || player.Screen<UiMissionsView>()?.CompleteMissionDebugBtn is not { } button)
                return;

            // The button can be there without being pressable. In the first tutorial the wood is
            // then harvested by hand, and in other missions the loop simply waits a second and
            // tries again.
            if (player.CanPress(button))
                player.Press<UiMissionsView>(_ => button);
            else if (missions.GetCurrentMissionIndex() == FirstLesson)
                player.Harvest("Wood", 6);
        }
    }

    [Fact]
    public void The_button_sells_the_goods_that_a_mission_wants_sold()
    {
        using var player = new HomePlayer(isDebug: true);
        // The stall and the orchard are built first, so that the mission about apples has a place
        // that grows them and one that sells them.
        player.RunInFrame(() => player.Building("BuildingStall1").LevelUp());
        player.RunInFrame(() => player.Building("BuildingOrchard1").LevelUp());

        var missions = player.GetService<IMissionsController>();
        player.BeginMission(MissionTypes.SpendXResOfTypeYInZ, "Apple");
        var mission = missions.GetCurrentMissionIndex();
        player.WaitUntil(() => player.Task == "Sell or use: Apples", atMost: 20);
        player.CloseMessagesFor(5);
        player.GetService<MissionCompleteService>().IsButtonVisible = true;

        player.Press<UiMissionsView>(static panel => panel.CompleteMissionDebugBtn, atMost: 10);
        player.WaitUntil(() => missions.GetCurrentMissionIndex() > mission, atMost: 30);
    }

    [Fact]
    public void The_button_fills_the_pile_from_which_a_mission_wants_goods()
    {
        using var player = new HomePlayer(isDebug: true);
        player.RunInFrame(() => player.GetService<SaveLoader>().ApplySave(BundledSaves.Read("mission-080")));
        player.Play(15);
        var missions = player.GetService<IMissionsController>();
        // The search starts at row 80, in keeping with the loaded save, but the result still
        // counts from the start of the table. It can therefore be used directly as a mission
        // index.
        var wanted = player.GetService<GameData>().GetDataBase<MissionsData>().MissionsDatas
            .FindIndex(80, static row => row.MissionType == MissionTypes.GetXResOfTypeYFromZ);
        player.RunInFrame(() => missions.SetNewMissionIndexDebug(wanted));
        // Messages are closed first, one per check. The wait ends when none was left to close, the
        // mission has the wanted type and the screen shows its caption.
        player.WaitUntil(() => !player.CloseMessage() && missions.CurrentMission is MissionGetXResOfTypeYFromZ task
            && task.GetCaption() == player.Task, atMost: 20);
        player.GetService<MissionCompleteService>().IsButtonVisible = true;

        // The mission card is still moving into place.
        player.Play(1);
        player.Press<UiMissionsView>(static panel => panel.CompleteMissionDebugBtn, atMost: 10);
        // Messages that come up on the way are closed as long as the mission has not moved on.
        // Returning false keeps the wait going.
        player.WaitUntil(() =>
        {
            if (missions.GetCurrentMissionIndex() > wanted)
                return true;

            player.CloseMessage();
            return false;
        }, atMost: 30);
    }

    /// <summary>
    /// Expects the state each switch has at the moment. After a press the page is chosen again, so
    /// that the entries are listed with their new captions before the check.
    /// </summary>
    private static void Flip(HomePlayer player, List<(string What, string State)> switches)
    {
        foreach (var (what, state) in switches)
        {
            player.Press<UiDebugConsoleView>(console => Named(console.Entries, $"{what}: {state}"), atMost: 5);
            player.Press<UiDebugConsoleView>(console => Named(console.Pages, "Engine"), atMost: 5);
            Assert.NotNull(Named(player.Screen<UiDebugConsoleView>()!.Entries, $"{what}: {Other(state)}"));
        }
    }

    private static string Other(string state) => state == "on" ? "off" : "on";

    /// <summary>
    /// Both lookups are passed as functions, so the entry is searched on the page that was just
    /// chosen. The console must already be open.
    /// </summary>
    private static void Press(HomePlayer player, string page, string entry)
    {
        player.Press<UiDebugConsoleView>(console => Named(console.Pages, page), atMost: 5);
        player.Press<UiDebugConsoleView>(console => Named(console.Entries, entry), atMost: 5);
    }

    /// <summary>
    /// Compares the whole caption and takes the first match. The result is null if there is none,
    /// which lets Press look again and Flip assert on it.
    /// </summary>
    private static Button? Named(UiCollection<UiDebugEntryView> list, string name) =>
        list.GetItems().FirstOrDefault(item => item.Caption.Value == name)?.Button;
}
