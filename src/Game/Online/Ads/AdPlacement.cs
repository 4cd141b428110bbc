/*
 * Names the advertisement placements as string constants, in two families told apart by their
 * prefix: ad_interstitial_ and ad_rewarded_. IsWarningPlacements looks a name up in a private set
 * of nine interstitials. The names are compile-time constants, so the set can stand above them
 * without seeing nulls. A new placement counts as one without a warning until it is added to that
 * set too.
 */
namespace Game.Online;

/// <summary>
/// All places in the game that can request an advertisement. The names are also the keys of their counters in the
/// preferences.
/// </summary>
public static class AdPlacement
{
    /// <summary>Places where an advertisement interrupts the game, so that a countdown is shown first.</summary>
    private static readonly HashSet<string> WarningPlacements =
    [
        AdInterstitialDebugTest, AdInterstitialEventBuildingCreated, AdInterstitialEventBuildingUpgraded,
        AdInterstitialEventDelay, AdInterstitialEventInactivity, AdInterstitialEventMarketGoldCollectDelay,
        AdInterstitialEventResourceCollectDelay, AdInterstitialMissionRewardCollected, AdInterstitialResourceConverted,
    ];

    /// <summary>
    /// The text is a stored key: changing it would cut the placement off from the counter saved
    /// under the old text. Renaming only the constant leaves the key as it is.
    /// </summary>
    public const string AdInterstitialUiPopUpClose = "ad_interstitial_ui_popup_close";
    public const string AdInterstitialDebugTest = "ad_interstitial_debug_test";
    public const string AdInterstitialEventBuildingCreated = "ad_interstitial_event_building_created";
    /// <summary>
    /// Not in the warning set, although the placements for created and upgraded buildings are.
    /// </summary>
    public const string AdInterstitialEventBuildingDestroyed = "ad_interstitial_event_building_destroyed";
    public const string AdInterstitialEventBuildingUpgraded = "ad_interstitial_event_building_upgraded";
    public const string AdInterstitialEventDeath = "ad_interstitial_event_death";
    public const string AdInterstitialEventDelay = "ad_interstitial_event_delay";
    public const string AdInterstitialEventInactivity = "ad_interstitial_event_inactivity";
    public const string AdInterstitialEventObjectDestroyed = "ad_interstitial_event_object_destroyed";
    /// <summary>
    /// Not to be confused with AdInterstitialEventResourceCollectDelay: that one is in the warning
    /// set, this one isn't.
    /// </summary>
    public const string AdInterstitialEventResourceCollected = "ad_interstitial_event_resource_collected";
    public const string AdInterstitialLevelStart = "ad_interstitial_level_start";
    /// <summary>
    /// None of the placements for closing a screen is in the warning set.
    /// </summary>
    public const string AdInterstitialUiMarketClose = "ad_interstitial_ui_market_close";
    public const string AdInterstitialUiSettingsClose = "ad_interstitial_ui_settings_close";
    public const string AdInterstitialUiUpgradeClose = "ad_interstitial_ui_upgrade_close";
    public const string AdInterstitialAttack = "ad_interstitial_attack";
    public const string AdInterstitialResourceConverted = "ad_interstitial_resource_converted";
    public const string AdInterstitialUiBarrackClose = "ad_interstitial_ui_barrack_close";
    public const string AdInterstitialUiBallistaClose = "ad_interstitial_ui_ballista_close";
    public const string AdInterstitialHealAfterCombat = "ad_interstitial_heal_after_combat";
    public const string AdInterstitialUiCurrencyOfferClose = "ad_interstitial_ui_currency_offer_close";
    public const string AdInterstitialAttackMap = "ad_interstitial_attack_map";
    public const string AdInterstitialMapClose = "ad_interstitial_map_close";
    /// <summary>
    /// The key has "rewardscreen" in one word, while AdRewardedRewardScreen has "reward_screen", so
    /// a key can't be derived from the constant's name.
    /// </summary>
    public const string AdInterstitialRewardScreenClose = "ad_interstitial_rewardscreen_close";
    public const string AdInterstitialRewardLevelUpClose = "ad_interstitial_reward_levelup_close";
    /// <summary>
    /// In the warning set, unlike the closing of the reward screen.
    /// </summary>
    public const string AdInterstitialMissionRewardCollected = "ad_interstitial_mission_reward_collected";
    public const string AdInterstitialEventMarketGoldCollectDelay = "ad_interstitial_event_market_gold_collect_delay";
    public const string AdInterstitialEventResourceCollectDelay = "ad_interstitial_event_resource_collect_delay";
    public const string AdInterstitialNoadClosed = "ad_interstitial_noad_closed";
    /// <summary>
    /// From here on the placements are rewarded ones. None of them is in the warning set, so
    /// IsWarningPlacements returns false for each.
    /// </summary>
    public const string AdRewardedDebugTest = "ad_rewarded_debug_test";
    public const string AdRewardedLowhpRestore = "ad_rewarded_lowhp_restore";
    public const string AdRewardedUpgradesAddGold = "ad_rewarded_upgrades_addgold";
    public const string AdRewardedUpgradeTechnologiesSkip = "ad_rewarded_upgrade_technologies_skip";
    public const string AdRewardedUpgradeBuildingLevel = "ad_rewarded_upgrade_building_level";
    public const string AdRewardedBuildingGetCoins = "ad_rewarded_building_getcoins";
    public const string AdRewardedBallistaRefresh = "ad_rewarded_ballista_refresh";
    public const string AdRewardedBallistaPromoButton = "ad_rewarded_ballista_promo_button";
    public const string AdRewardedUiOfferGetCurrency = "ad_rewarded_ui_offer_get_currency";
    public const string AdRewardedRewardScreen = "ad_rewarded_reward_screen";
    /// <summary>
    /// The key has "levelup_screen" without the second "reward" of the constant's name; the
    /// interstitial for closing keeps it, as "reward_levelup_close".
    /// </summary>
    public const string AdRewardedRewardLevelUpScreen = "ad_rewarded_levelup_screen";
    public const string AdRewardedCart = "ad_rewarded_cart";
    public const string AdRewardedChest = "ad_rewarded_chest";
    public const string AdRewardedContextGetOffer = "ad_rewarded_context_get_offer";
    public const string AdRewardedUiHarvestBoost = "ad_rewarded_ui_harvest_boost";
    public const string AdRewardedHireTransporter = "ad_rewarded_hire_transporter";
    public const string AdRewardedGetResFromKeeps = "ad_rewarded_get_res_from_keeps";
    /// <summary>
    /// Start and defeat have keys of their own, so their counters stay apart; the same holds for
    /// the combat buff at start and at death.
    /// </summary>
    public const string AdRewardedRecruitHireStart = "ad_rewarded_recruit_hire_start";
    public const string AdRewardedRecruitHireDefeat = "ad_rewarded_recruit_hire_defeat";
    public const string AdRewardedCombatBuffStart = "ad_rewarded_combat_buff_start";
    public const string AdRewardedHarvestBuffStart = "ad_rewarded_harvest_buff_start";
    public const string AdRewardedCombatBuffDeath = "ad_rewarded_combat_buff_death";
    public const string AdRewardedGetSkin = "ad_rewarded_get_skin";
    public const string AdRewardedOrderSkip = "ad_rewarded_order_skip";
    /// <summary>
    /// Skipping time has three keys, for upgrades, recipes and building, and thus three separate
    /// counters.
    /// </summary>
    public const string AdRewardedTimeSkipUpgrade = "ad_rewarded_time_skip_upgrade";
    public const string AdRewardedTimeSkipRecipes = "ad_rewarded_time_skip_recipes";
    public const string AdRewardedMegaSpeed = "ad_rewarded_megaspeed";
    public const string AdRewardedTimeSkipBuild = "ad_rewarded_time_skip_build";
    public const string AdRewardedGetEnergy = "ad_rewarded_get_energy";

    /// <summary>
    /// Compares the whole text and its case. "ad_interstitial_event_delay" gives true,
    /// "ad_interstitial_event_death" gives false, and an unknown name also gives false instead of
    /// an exception.
    /// </summary>
    public static bool IsWarningPlacements(string place) => WarningPlacements.Contains(place);
}
