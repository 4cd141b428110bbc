/*
 * Turns an event name and its parameters into the tracked events that are sent for it, using a
 * dictionary of functions that the constructor fills. Convert looks up the name and runs its
 * function. Parameters are read at that moment, so a missing or mistyped one throws during
 * conversion and not during registration. Whether the game has missions is also checked then, and
 * decides whether level events or mission events come out.
 */
using Game.App;
using Game.Tables;
using Newtonsoft.Json;

using Values = System.Collections.Generic.IReadOnlyDictionary<string, object>;

namespace Game.Online;

/// <summary>
/// Converts the game's analytics events to the format of the publisher's services. Events that aren't listed here aren't
/// sent.
/// </summary>
internal sealed class AnalyticsRoutes
{
    private const string Tutorial = "DefaultTutorial";
    private const string IslandFailed = "IslandFailed";
    private const string StepStarted = "step started";

    /// <summary>
    /// Names have to match exactly, including case and leading spaces, as in "mission_Failed" and "
    /// daily_reward_claim".
    /// </summary>
    private readonly Dictionary<string, Func<Values, TrackedEvent[]>> _routes = [];
    private readonly GameData _gameData;
    private readonly ISceneController _sceneController;

    public AnalyticsRoutes(GameData gameData, ISceneController sceneController)
    {
        _gameData = gameData;
        _sceneController = sceneController;
        // The order of these calls doesn't matter while the names differ. A name that is added
        // twice would silently keep the later route.
        AddEventsWithoutParameters();
        AddEventsWithTexts();
        AddEventsWithNumbers();
        AddPurchases();
        AddLevels();
        AddMissions();
    }

    /// <summary>
    /// Read during conversion. For an event that AnalyticsController has held back, this is the
    /// index when it is finally sent, not when it was raised.
    /// </summary>
    private long Score => _sceneController.CurrentLevelIndexForAnalytics;

    /// <summary>Returns what is sent for an event: nothing, the event in another format, or several.</summary>
    /// <exception cref="KeyNotFoundException">A parameter is missing.</exception>
    /// <exception cref="InvalidCastException">A parameter that has to be an integer isn't one.</exception>
    public TrackedEvent[] Convert(string name, Values values) => _routes.GetValueOrDefault(name)?.Invoke(values) ?? [];

    /// <summary>
    /// Unboxing needs an exact int: a boxed long or float throws InvalidCastException even if its
    /// value would fit, and null throws NullReferenceException.
    /// </summary>
    private static int Number(Values values, string key) => (int)values[key];

    /// <summary>
    /// Interpolation accepts values of other types and turns null into an empty string, so a null
    /// value passes here while a missing key still throws.
    /// </summary>
    private static string Text(Values values, string key) => $"{values[key]}";

    private static string Json(params ReadOnlySpan<(string Key, object Value)> members)
    {
        // Member names have to differ, since Add throws on a repeated one, and AnalyticsController
        // doesn't catch that exception type.
        var valuesByKey = new Dictionary<string, object>();
        foreach (var (key, value) in members)
            valuesByKey.Add(key, value);
        return JsonConvert.SerializeObject(valuesByKey, Formatting.Indented);
    }

    /// <summary>
    /// Omitted values stay null, which isn't the same as "": EventLog leaves null members out of
    /// its JSON but writes empty strings.
    /// </summary>
    private static TrackedEvent CreateEvent(string name, long? param1 = null, long? param2 = null, string? extra1 = null,
        string? extra2 = null) => new(ETrackKind.Event, name, param1, param2, extra1, extra2);

    private void AddEventsWithoutParameters() => Add(static (name, _) => CreateEvent(name),
        "app_loaded", "shop_ui_open", "equip_ui_open", "daily_reward_ui_open", "daily_missions_ui_open", "coins_free_claim",
        "chest_free_claim", "bb_detected");

    /// <remarks>
    /// The keys of the parameters come first, and then the names of the events. Some names start with a space, here and where
    /// the events are sent.
    /// </remarks>
    private void AddEventsWithTexts()
    {
        AddText("placement", "ad_interstitial_shown", "ad_rewarded_shown", "ad_rewarded_start");
        AddText("item_id", "equip_merge", "equip_item_disassemble", "equip_received", "equip_wear");
        AddText("squad_name", "squad_defeated");
        AddText("skin_id", "skin_unlocked");
        AddText("building_name", "castle_improved");
        AddText("mission_type", " daily_missions_claim");
        AddTwoTexts("item_id", "rank", "equip_item_upgrade");
        AddTwoTexts("sequence_id", "level", "upgrade_purchased", "technology_purchased");
        // The whole dictionary becomes one JSON text, so no particular key is required.
        Add(static (name, values) => CreateEvent(name, extra1: JsonConvert.SerializeObject(values)), "resource_movement");
        // Sends the keys without their values: parameters "a" and "b" give "a,b".
        Add(static (name, values) => CreateEvent(name, extra1: string.Join(',', values.Keys), extra2: ""), "offers");
    }

    private void AddEventsWithNumbers()
    {
        Add(static (name, values) => CreateEvent(name, Number(values, "day")),
            " daily_reward_claim", " daily_reward_chest_claim");
        Add(static (name, values) => CreateEvent(name, Number(values, "points")), " daily_missions_chest_claim");
        AddNumberAndTexts("count", "place", "action_type", "custom_ctr");
        // Without a second text key, the second text is sent as "" and not as null.
        AddNumberAndTexts("level_num", "level_name", textKey2: null, "LevelStarted", "LevelComplete");
        AddNumberAndTexts("level_num", "level_name", "cause", "LevelFailed");
        // For example, MapClickHome(2, "North") gives the number 2 and the texts "North" and
        // "home".
        AddNumberAndTexts("island_index", "island_name", "button_name", "map_buttons_pressed");
    }

    private void AddPurchases()
    {
        Add(static (name, values) => CreateEvent(name, 0, extra1: OfferJson(values), extra2: ""), "offer_available");
        Add(static (name, values) => UnavailableOffer(name, values), "offer_unavailable");
        Add(static (name, values) => CreateEvent(name, 0, extra1: OfferJsonWithSource(values), extra2: ""),
            "offer_shown", "offer_closed");
        Add(static (name, values) =>
            CreateEvent(name, 0, Number(values, "time_remainder_m"), OfferJsonWithSource(values), ""),
            "offer_purchase_attempt", "offer_purchase_success", "offer_purchase_fail");
        // An attempt has no outcome yet, so 0 is passed and no "result" parameter is needed,
        // unlike for "iap_result".
        Add(static (name, values) => StorePurchase(name, values, result: 0), "iap_attempt");
        Add(static (name, values) => StorePurchase(name, values, Number(values, "result")), "iap_result");
        // The place takes the position of the event name, so "rewarded_offer" itself isn't sent
        // and only the kind identifies the event.
        Add(static (_, values) => new TrackedEvent(ETrackKind.RewardedOffer, Text(values, "place"), Extra1: ""),
            "rewarded_offer");

        static string OfferJson(Values values, params ReadOnlySpan<(string, object)> more) =>
            Json([("offer_name", values["offer_name"]), ("product_id", values["product_id"]), .. more]);

        static string OfferJsonWithSource(Values values) => OfferJson(values, ("source", values["source"]));

        static TrackedEvent UnavailableOffer(string name, Values values)
        {
            var number = Number(values, "reason");
            // The reason is sent twice: as a number and, in the JSON, as the name of its
            // enumeration member. A number without a member would appear there as digits.
            var reason = (AnalyticEvents.Offers.EUnavailableReason)number;
            return CreateEvent(name, number, extra1: OfferJson(values, ("reason", $"{reason}")), extra2: "");
        }

        static TrackedEvent StorePurchase(string name, Values values, int result) => new(ETrackKind.TagEvent, name,
            Number(values, "open_type"), result, Extra1: Text(values, "source"), Extra2: "", Tag: Text(values, "product_id"));
    }

    private void AddLevels()
    {
        // Assigned directly because Add wraps a single event, while a step produces two.
        _routes["tutorial_step"] = static values => Step(Text(values, "step_name"));
        // A level_num of 7 gives the step "Level7_Finished".
        _routes["level_complete"] = static values => Step($"Level{Number(values, "level_num")}_Finished");
        // With a level_player_virtual of 8, level 7 is reported as completed and then level 8 as
        // started.
        AddLevel("level_complete_advance", values =>
        [
            Level(ETrackKind.LevelCompleted, Text(values, "tag"), VirtualLevel(values) - 1, Text(values, "extra")),
            Level(ETrackKind.LevelStarted, "", VirtualLevel(values), StepStarted),
        ]);
        AddLevel("level_start_advance", values =>
            [Level(ETrackKind.LevelStarted, "", VirtualLevel(values), StepStarted)]);

        // The same step goes out as a tutorial step and as a plain event, both under the same
        // name.
        static TrackedEvent[] Step(string step) =>
            [new(ETrackKind.TutorialStep, Tutorial, Extra1: step), CreateEvent(Tutorial, extra1: step)];
    }

    private void AddMissions()
    {
        // Bypasses AddLevel and AddMission because it is sent in both modes: as one event with
        // missions, as three without. In the second case, a level_player_virtual of 8 reports
        // level 7 as failed and completed, and level 8 as started.
        _routes["fail_advanced"] = values =>
        {
            if (_gameData.missionsEnable)
                return [Mission(ETrackKind.LevelFailed, values, extra: null)];

            // A lost island is also reported as completed, and the next level as started.
            return
            [
                Level(ETrackKind.LevelFailed, IslandFailed, VirtualLevel(values) - 1, Text(values, "extra")),
                Level(ETrackKind.LevelCompleted, IslandFailed, VirtualLevel(values) - 1, Text(values, "extra")),
                Level(ETrackKind.LevelStarted, "", VirtualLevel(values), StepStarted),
            ];
        };
        AddMission("mission_started", static values => Mission(ETrackKind.LevelStarted, values, ""));

        // In spite of its name, this event is raised when a mission is completed.
        AddMission("mission_Failed",
            static values => Mission(ETrackKind.LevelCompleted, values, Text(values, "mission_params")));
        // The route of AddMission doesn't receive the name, so it is repeated here and has to stay
        // equal to the key.
        AddMission("mission_skipped", static values => CreateEvent("mission_skipped", extra1: Text(values, "mission_type")));
        AddMission("mission_replaced", static values =>
            CreateEvent("mission_replaced", 0, param2: null, Text(values, "mission_type"), Text(values, "mission_type_second")));

        // The mission type takes the position of the event name, followed by the mission number
        // and the level number, which both have to be integers.
        static TrackedEvent Mission(ETrackKind kind, Values values, string? extra) => new(kind,
            Text(values, "mission_type"), Number(values, "mission_number"), Number(values, "level_num"), extra);
    }

    /// <summary>
    /// Callers subtract 1 where they report the level that has just ended.
    /// </summary>
    private static int VirtualLevel(Values values) => Number(values, "level_player_virtual");

    /// <summary>
    /// The level from the parameters comes first and the scene controller's index second, so the
    /// two numbers can differ.
    /// </summary>
    private TrackedEvent Level(ETrackKind kind, string tag, int level, string extra) =>
        new(kind, tag, level, Score, extra);

    /// <summary>Adds an event that is only sent if the game has no missions.</summary>
    private void AddLevel(string name, Func<Values, TrackedEvent[]> route) =>
        _routes[name] = values => _gameData.missionsEnable ? [] : route(values);

    /// <summary>Adds an event that is only sent if the game has missions.</summary>
    private void AddMission(string name, Func<Values, TrackedEvent> route) =>
        _routes[name] = values => _gameData.missionsEnable ? [route(values)] : [];

    /// <summary>
    /// The key is captured now, but the parameter is looked up whenever such an event is converted.
    /// </summary>
    private void AddText(string key, params ReadOnlySpan<string> names) =>
        Add((name, values) => CreateEvent(name, extra1: Text(values, key)), names);

    private void AddTwoTexts(string key1, string key2, params ReadOnlySpan<string> names) =>
        Add((name, values) => CreateEvent(name, extra1: Text(values, key1), extra2: Text(values, key2)), names);

    /// <summary>Adds events with a number and one or two texts.</summary>
    private void AddNumberAndTexts(string numberKey, string textKey1, string? textKey2, params ReadOnlySpan<string> names) =>
        Add((name, values) => CreateEvent(name, Number(values, numberKey), param2: null, Text(values, textKey1),
            textKey2 is null ? "" : Text(values, textKey2)), names);

    private void Add(Func<string, Values, TrackedEvent> route, params ReadOnlySpan<string> names)
    {
        // The loop variable is new in each pass, so every stored function keeps the name it was
        // registered under. The span itself is only read here, since a lambda can't capture it.
        foreach (var name in names)
            _routes[name] = values => [route(name, values)];
    }
}
