using Game.Tables;

namespace Game.Online;

/// <summary>Settings of advertisements: when they are shown, and the rewards for watching them.</summary>
public sealed class AdsData : DataContainerBase
{
    // Interstitials, which are shown without a request of the player

    /// <summary>Seconds after an advertisement until the next one is shown automatically.</summary>
    [Setting("ad_event_delay_time")]
    public float AdEventDelayTime { get; private set; } = 120;

    /// <summary>Seconds after an advertisement until collecting goods can show another one.</summary>
    [Setting("ad_event_collect_delay_time")]
    public float AdEventCollectDelayTime { get; private set; } = 60;

    /// <summary>Seconds without input after which an advertisement is shown.</summary>
    [Setting("ad_event_inactivity_time")]
    public float AdEventInactivityTime { get; private set; } = 90;

    /// <summary>Seconds from the request for an interstitial until it is shown.</summary>
    [Setting("ad_delay_interstitial_show")]
    public float ADDelayInterstitialShow { get; private set; } = 1;

    /// <summary>Seconds from the request for a rewarded advertisement until it is shown.</summary>
    [Setting("ad_delay_reward_show")]
    public float ADDelayRewardShow { get; private set; } = 1;

    [Setting("ad_delay_first_inter_show")]
    public float AdDelayFirstInterShow { get; private set; }

    /// <summary>
    /// Whether interstitials are blocked until the player has watched a rewarded advertisement or played for <see
    /// cref="AdDelayFirstInterShow"/> seconds.
    /// </summary>
    [Setting("ad_inters_after_rw_enabled")]
    public bool AdIntersAfterRWEnabled { get; private set; }

    /// <summary>Seconds without interstitials after a feature was unlocked.</summary>
    [Setting("feature_unlock_ad_delay")]
    public float FeatureUnlockAdDelay { get; private set; }

    /// <summary>Whether interstitials that interrupt the game are preceded by a countdown and followed by a reward.</summary>
    [Setting("inters_warning_enabled")]
    public bool IntersWarningEnabled { get; private set; }

    /// <summary>Length of the countdown, in seconds.</summary>
    [Setting("inters_warning_delay_time")]
    public float IntersWarningDelayTime { get; private set; }

    [Setting("inters_warning_reward_currency")]
    public string IntersWarningRewardCurrency { get; private set; } = "";

    /// <summary>Amount of the reward, as a multiple of the usual one for the player's level.</summary>
    [Setting("inters_warning_reward_value")]
    public float IntersWarningRewardValue { get; private set; }

    // The offer that removes interstitials

    /// <summary>Whether the first interstitial is followed by the offer that removes them.</summary>
    [Setting("noad_offer_show_on_first_inter")]
    public bool NoadOfferShowOnFirstInter { get; private set; }

    [Setting("noad_offer_id")]
    public string NoadOfferID { get; private set; } = "NoAds";

    /// <summary>Whether beginners see no interstitials until this offer is unlocked.</summary>
    [Setting("noad_offer_block_inters")]
    public bool NoadOfferBlockInters { get; private set; }

    [Setting("noad_offer_category_name")]
    public string NoadOfferCategoryName { get; private set; } = "NoAds";

    // Chests, carts, porters and faster production on the map. All times are in seconds.

    [Setting("rw_chest_cooldown_time")]
    public int RwChestCooldownTime { get; private set; }

    [Setting("rw_chest_disappear_time")]
    public int RwChestDisappearTime { get; private set; }

    [Setting("rw_chest_harvest_boost_cooldown_time")]
    public int RWChestHarvestBoostCooldownTime { get; private set; }

    [Setting("rw_chest_harvest_boost_disappear_time")]
    public int RWChestHarvestBoostDisappearTime { get; private set; }

    [Setting("rw_chest_multiplier")]
    public float RwChestMultiplier { get; private set; }

    [Setting("rw_cart_cooldown")]
    public int RwCartCooldown { get; private set; }

    [Setting("rw_cart_reward_multiplier")]
    public float RwCartRewardMultiplier { get; private set; }

    /// <summary>The name of a value of <see cref="ERwUiType"/>.</summary>
    [Setting("rw_cart_ui")]
    public string RwCartUi { get; private set; } = "";

    /// <summary>Seconds that the hero has to stand in a zone to trigger it.</summary>
    [Setting("rw_trigger_activate_time")]
    public float RwTriggerActivateTime { get; private set; }

    [Setting("rw_transporters_enabled")]
    public bool RwTransportersEnabled { get; private set; }

    [Setting("rw_transporters_duration")]
    public float RwTransportersDuration { get; private set; }

    [Setting("rw_megaspeed_duration")]
    public int RwMegaSpeedDuration { get; private set; }

    [Setting("rw_megaspeed_multiplier")]
    public float RwMegaSpeedMultiplier { get; private set; }

    [Setting("rw_chest_enabled")]
    public bool RwChestEnabled { get; private set; }

    [Setting("rw_chest_harvest_boost_enabled")]
    public bool RwChestHarvestBoostEnabled { get; private set; }

    // The button that offers goods for an advertisement. All times are in seconds.

    [Setting("rw_ui_offer_enabled")]
    public bool RwUiOfferEnabled { get; private set; }

    [Setting("rw_ui_offer_cooldown_time")]
    public int RwUiOfferCooldownTime { get; private set; }

    [Setting("rw_ui_offer_disappear_time")]
    public int RwUiOfferDisappearTime { get; private set; }

    /// <summary>Id of the building without which there are no offers.</summary>
    [Setting("rw_ui_offer_required_building")]
    public string RwUiOfferRequiredBuilding { get; private set; } = "";

    /// <summary>The currency that is offered if the current mission doesn't need another one.</summary>
    [Setting("rw_ui_offer_smart_mode_default_currency")]
    public string RwUiOfferSmartModeDefaultCurrency { get; private set; } = "";

    [Setting("rw_ui_offer_multiplier")]
    public float RwUiOfferMultiplier { get; private set; }

    /// <summary>Whether there can be an offer sooner when the card of a new mission has appeared.</summary>
    [Setting("rw_ui_offer_force_on_mission")]
    public bool RwUiOfferForceOnMission { get; private set; }

    /// <summary>Seconds from the appearance of the card until this offer.</summary>
    [Setting("rw_ui_offer_mission_delay")]
    public float RwUiOfferMissionDelay { get; private set; }

    /// <summary>Minimum seconds between the previous offer and this one.</summary>
    [Setting("rw_ui_offer_cooldown_time_mission")]
    public float RwUiOfferCooldownTimeMission { get; private set; }

    [Setting("rw_ui_harvest_boost_enabled")]
    public bool RwUiHarvestBoostEnabled { get; private set; }

    // Rewards that are multiplied by watching an advertisement

    [Setting("rw_rewardscreen_multiplier")]
    public float RwRewardScreenMultiplier { get; private set; }

    [Setting("rw_levelupscreen_multiplier")]
    public float RwLevelUpScreenMultiplier { get; private set; }

    [Setting("rw_warehouse_button_enabled")]
    public bool RwWarehouseButtonEnabled { get; private set; }

    [Setting("rw_dailyRewards_reward_multiplier")]
    public float RwDailyRewardsRewardMultiplier { get; private set; }

    /// <summary>The highest level of barracks that can be upgraded for an advertisement.</summary>
    [Setting("unitupgrade_rw_level_max")]
    public int UnitUpgradeRwLevelMax { get; private set; }

    /// <summary>Whether the advertisement in the barracks gives coins instead of an upgrade.</summary>
    [Setting("rw_unitupgrade_show_currency")]
    public bool RwUnitUpgradeShowCurrency { get; private set; }

    [Setting("rw_building_coins_multiplier")]
    public float RwBuildingCoinsMultiplier { get; private set; }

    [Setting("rw_getcoins_multiplier")]
    public float RwGetCoinsMultiplier { get; private set; }

    // The offer of goods that the player lacks to pay a price

    /// <summary>Price in gems for as much as one advertisement gives.</summary>
    [Setting("rw_context_get_offer_gem_ratio")]
    public int RwContextGetOfferGemRatio { get; private set; }

    [Setting("rw_context_get_offer_multiplier")]
    public float RwContextGetOfferMultiplier { get; private set; }

    /// <summary>Id of a currency that is never offered.</summary>
    [Setting("rw_context_get_offer_currency_skip")]
    public string RwContextGetOfferCurrencySkip { get; private set; } = "";

    [Setting("rw_context_get_offer_enabled")]
    public bool RwContextGetOfferEnabled { get; private set; }

    // Skipping time

    /// <summary>Seconds that one advertisement skips.</summary>
    [Setting("skip_time_to_rw_ratio")]
    public int SkipTimeToRwRatio { get; private set; }

    /// <summary>Seconds that one unit of the currency skips.</summary>
    [Setting("skip_time_to_currency_ratio")]
    public int SkipTimeToCurrencyRatio { get; private set; }

    [Setting("skip_time_currency")]
    public string SkipTimeCurrency { get; private set; } = "";

    [Setting("skip_upgrade_sequence_enabled")]
    public bool SkipUpgradeSequenceEnabled { get; private set; }

    public List<ConfigScheme> AdConfigTableData { get; } = [];

    /// <summary>
    /// Sets the properties to the values of the table. An empty value means 0, false or an empty text.
    /// </summary>
    public override void ApplyData() => SettingNames.Apply(this, AdConfigTableData);
}
