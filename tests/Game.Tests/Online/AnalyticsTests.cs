/*
 * Checks which calls reach the analytics kit when game code fires an analytics signal. The
 * constructor wires the real controllers to a fake kit, whose Track turns what it gets into one
 * line of text in a shared list. A test sets its switches, starts the project, fires signals
 * through Send and compares the list with the expected text. Starting is left to the tests because
 * the settings and the readiness of the kit have to be in place before it.
 */
using Game.App;
using Game.Online;
using Game.Tables;

namespace Game.Tests.Online;

public sealed class AnalyticsTests : IDisposable
{
    /// <summary>Every value that an event can have. Numbers need a numeric type.</summary>
    private static readonly Dictionary<string, object> EventValues = new()
    {
        ["placement"] = "place",
        ["item_id"] = "axe",
        ["rank"] = "rare",
        ["squad_name"] = "band",
        ["skin_id"] = "knight",
        ["building_name"] = "castle",
        ["mission_type"] = "Sell",
        ["sequence_id"] = "line",
        ["level"] = 4,
        ["day"] = 3,
        ["points"] = 40,
        ["count"] = 2,
        ["place"] = "p",
        ["action_type"] = "show",
        ["level_num"] = 7,
        ["level_name"] = "isle",
        ["cause"] = "time",
        ["island_index"] = 1,
        ["island_name"] = "Gull",
        ["button_name"] = "attack",
        ["offer_name"] = "pack",
        ["product_id"] = "gems",
        ["source"] = "shop",
        ["reason"] = 2,
        ["time_remainder_m"] = 5,
        ["open_type"] = 1,
        ["result"] = 3,
        ["step_name"] = "walk",
        ["mission_number"] = 9,
        ["mission_params"] = "x",
        ["tag"] = "Won",
        ["mission_type_second"] = "Build",
        ["level_player_virtual"] = 5,
        ["extra"] = "more",
    };

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    /// <summary>
    /// One line for each Track call, in the order of the calls. Tests with several names either
    /// clear it between them or compare the joined whole.
    /// </summary>
    private readonly List<string> _trackedEvents = [];
    private readonly GameData _settings;
    private readonly Container _project;
    /// <summary>
    /// Read through a lambda at every query of IsInitialized, so a test can make the kit ready
    /// while the game is running.
    /// </summary>
    private bool _isReady = true;

    public AnalyticsTests()
    {
        // Missions are on by default here; the test that counts progress in levels turns them off
        // again before the start.
        _settings = new GameData(_loop.Module<Assets>()) { useQuorvoKit = true, missionsEnable = true };
        _project = new Container(_loop.Stage.Persistent);
        _project.Bind(_settings);
        _project.Bind(Fake.For<ISceneController>((nameof(ISceneController.CurrentLevelIndexForAnalytics), 3)));
        // IsInitialized is given as a function and not as a value: a plain value would be fixed in
        // the constructor, and later changes of _isReady would go unnoticed.
        _project.Bind(Fake.For<IQuorvoKit>((nameof(IQuorvoKit.IsInitialized), () => _isReady),
            (nameof(IQuorvoKit.Track), (TrackedEvent trackedEvent) => _trackedEvents.Add(Describe(trackedEvent)))));
        _project.Bind<RemoteConfigController>().Eager();
        _project.Bind<AnalyticsController>().Eager();
    }

    public void Dispose() => _loop.Dispose();

    /// <param name="names">Names of events, separated by commas. Some begin with a space, as in the game.</param>
    /// <param name="expected">What is sent for each of them. The star stands for the name.</param>
    [Theory]
    [InlineData("app_loaded,shop_ui_open,equip_ui_open,daily_reward_ui_open,daily_missions_ui_open", "Event *")]
    [InlineData("coins_free_claim,chest_free_claim,bb_detected", "Event *")]
    [InlineData("ad_interstitial_shown,ad_rewarded_shown,ad_rewarded_start", "Event * 'place'")]
    [InlineData("equip_merge,equip_item_disassemble,equip_received,equip_wear", "Event * 'axe'")]
    [InlineData("equip_item_upgrade", "Event * 'axe' 'rare'")]
    [InlineData("upgrade_purchased,technology_purchased", "Event * 'line' '4'")]
    [InlineData("squad_defeated", "Event * 'band'")]
    [InlineData("skin_unlocked", "Event * 'knight'")]
    [InlineData("castle_improved", "Event * 'castle'")]
    [InlineData(" daily_missions_claim", "Event * 'Sell'")]
    [InlineData(" daily_reward_claim, daily_reward_chest_claim", "Event * 3")]
    [InlineData(" daily_missions_chest_claim", "Event * 40")]
    [InlineData("custom_ctr", "Event * 2 'p' 'show'")]
    [InlineData("LevelStarted,LevelComplete", "Event * 7 'isle' ''")]
    [InlineData("LevelFailed", "Event * 7 'isle' 'time'")]
    [InlineData("map_buttons_pressed", "Event * 1 'Gull' 'attack'")]
    [InlineData("offer_available", "Event * 0 '{offer_name:pack,product_id:gems}' ''")]
    [InlineData("offer_unavailable", "Event * 2 '{offer_name:pack,product_id:gems,reason:purchased}' ''")]
    [InlineData("offer_shown,offer_closed", "Event * 0 '{offer_name:pack,product_id:gems,source:shop}' ''")]
    [InlineData("offer_purchase_attempt,offer_purchase_success,offer_purchase_fail",
        "Event * 0 5 '{offer_name:pack,product_id:gems,source:shop}' ''")]
    [InlineData("iap_attempt", "TagEvent * 1 0 'shop' '' #gems")]
    [InlineData("iap_result", "TagEvent * 1 3 'shop' '' #gems")]
    [InlineData("rewarded_offer", "RewardedOffer p ''")]
    [InlineData("tutorial_step", "TutorialStep DefaultTutorial 'walk'; Event DefaultTutorial 'walk'")]
    [InlineData("level_complete", "TutorialStep DefaultTutorial 'Level7_Finished'; Event DefaultTutorial 'Level7_Finished'")]
    [InlineData("mission_started", "LevelStarted Sell 9 7 ''")]
    [InlineData("mission_Failed", "LevelCompleted Sell 9 7 'x'")]
    [InlineData("mission_skipped", "Event * 'Sell'")]
    [InlineData("mission_replaced", "Event * 0 'Sell' 'Build'")]
    [InlineData("fail_advanced", "LevelFailed Sell 9 7")]
    [InlineData("level_complete_advance,level_start_advance,game_start,daily_reward_claim", "")]
    public void Each_event_is_sent_with_its_own_values(string names, string expected)
    {
        _project.Start();
        foreach (var name in names.Split(','))
        {
            // Without this, the lines of the earlier names in the same row would be compared again
            // with the next name.
            _trackedEvents.Clear();
            // The loop isn't run before the comparison, so with a ready kit an event has to be
            // tracked before Fire returns.
            Send(name, EventValues);
            // Split doesn't trim, so a leading space belongs to the name: " daily_reward_claim"
            // gives "Event  daily_reward_claim 3" with two spaces. The same name without the space
            // is in the last row, which expects nothing to be sent. An empty list joins to an
            // empty text, which is how that row passes.
            Assert.Equal(expected.Replace("*", name), string.Join("; ", _trackedEvents));
        }
    }

    /// <summary>
    /// One signal can lead to several calls here, and their order counts: the end of a level comes
    /// before the start of the next. "LevelStarted  5" has two spaces because the name of that
    /// event is null or empty. The last row shows that mission events send nothing in this mode.
    /// </summary>
    [Theory]
    [InlineData("level_complete_advance", "LevelCompleted Won 4 3 'more'; LevelStarted  5 3 'step started'")]
    [InlineData("level_start_advance", "LevelStarted  5 3 'step started'")]
    [InlineData("fail_advanced",
        "LevelFailed IslandFailed 4 3 'more'; LevelCompleted IslandFailed 4 3 'more'; LevelStarted  5 3 'step started'")]
    [InlineData("mission_started,mission_Failed,mission_skipped,mission_replaced", "")]
    public void Without_missions_the_progress_is_counted_in_levels(string names, string expected)
    {
        // Has to come before Start, so that the controllers already start without missions.
        _settings.missionsEnable = false;
        _project.Start();
        foreach (var name in names.Split(','))
            Send(name, EventValues);

        Assert.Equal(expected, string.Join("; ", _trackedEvents));
    }

    [Fact]
    public void What_comes_before_the_services_are_ready_waits_and_is_sent_once_in_order()
    {
        Log.ToConsole = false;
        // From here on events have to be kept by the controller, because the kit reports that it
        // isn't ready.
        _isReady = false;
        _project.Start();
        Send("equip_wear", EventValues);
        // The names of the values become the first text, "a,b", although the values themselves are
        // empty.
        Send("offers", new() { ["a"] = "", ["b"] = "" });
        Send("resource_movement", new() { ["id"] = "Wood", ["amount"] = 5 });

        // One event without its value, and one with text instead of a number: neither may break the game.
        Send("equip_wear", []);
        // Copies the shared dictionary before changing it. Writing "two" into EventValues itself
        // would spoil the other tests, because it is static.
        Send("custom_ctr", new(EventValues) { ["count"] = "two" });
        // Gives the controller time to send too early, which the empty list then rules out.
        _loop.RunVirtual(0.5);
        Assert.Empty(_trackedEvents);

        _isReady = true;
        _loop.RunVirtual(0.5);
        // Fired after the waiting events have gone out, so it has to be last in the list. The two
        // faulty events are missing there, and they haven't held up what came after them.
        Send("app_loaded", []);
        Assert.Equal(
        [
            "Event equip_wear 'axe'",
            "Event offers 'a,b' ''",
            "Event resource_movement '{id:Wood,amount:5}'",
            "Event app_loaded",
        ], _trackedEvents);
    }

    /// <summary>
    /// Writes an event as one comparable line: kind and name, numbers without quotes, texts in
    /// quotes, and the tag after "#". For example, kind TagEvent with the parameters 1 and 0, the
    /// texts "shop" and "" and the tag "gems" ends in "1 0 'shop' '' #gems".
    /// </summary>
    private static string Describe(TrackedEvent trackedEvent)
    {
        string?[] parts =
        [
            $"{trackedEvent.Kind} {trackedEvent.Name}",
            trackedEvent.Param1?.ToString(),
            trackedEvent.Param2?.ToString(),
            Quote(trackedEvent.Extra1),
            Quote(trackedEvent.Extra2),
            trackedEvent.Tag is null ? null : "#" + trackedEvent.Tag,
        ];
        // Parts that are null vanish together with their space, while an empty text stays visible
        // as ''. A test can thus tell a missing text from an empty one.
        return string.Join(' ', parts.Where(static part => part is not null));

        static string? Quote(string? text)
        {
            if (text is null)
                return null;

            // Text that begins with a brace is taken for JSON and loses its quotes, spaces and
            // line breaks, so the expected lines don't depend on how it was indented. {"id":
            // "Wood", "amount": 5} becomes '{id:Wood,amount:5}'. Spaces inside values are lost as
            // well, so values with spaces can't be checked this way.
            var isJson = text.StartsWith('{');
            return isJson ? $"'{text.Replace("\"", "").Replace(" ", "").ReplaceLineEndings("")}'" : $"'{text}'";
        }
    }

    private void Send(string name, Dictionary<string, object> values) =>
        _project.Signals.Fire(new SignalAnalyticsCustomSend(name, values));
}
