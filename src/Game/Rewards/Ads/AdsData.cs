using Game.Tables;

namespace Game.Rewards;

/// <summary>When advertisements come, and what the player gets for watching one.</summary>
public sealed class AdsData : DataContainerBase
{
    // Advertisements that come by themselves
    /// <summary>Seconds after an advertisement in which events bring no other.</summary>
    [Setting("ad_event_delay_time")]
    public float AdEventDelayTime { get; private set; } = 120;

    /// <summary>The same for collecting, which happens all the time.</summary>
    [Setting("ad_event_collect_delay_time")]
    public float AdEventCollectDelayTime { get; private set; } = 60;

    /// <summary>Seconds without input that count as a pause.</summary>
    [Setting("ad_event_inactivity_time")]
    public float AdEventInactivityTime { get; private set; } = 90;

    [Setting("ad_delay_interstitial_show")]
    public float ADDelayInterstitialShow { get; private set; } = 1;

    [Setting("ad_delay_reward_show")]
    public float ADDelayRewardShow { get; private set; } = 1;

    [Setting("ad_delay_first_inter_show")]
    public float AdDelayFirstInterShow { get; private set; }

    /// <summary>A watched advertisement holds back the ones that come by themselves.</summary>
    [Setting("ad_inters_after_rw_enabled")]
    public bool AdIntersAfterRWEnabled { get; private set; }

    /// <summary>Seconds of peace after a feature has opened.</summary>
    [Setting("feature_unlock_ad_delay")]
    public float FeatureUnlockAdDelay { get; private set; }

    /// <summary>A countdown warns before an advertisement, and pays for it.</summary>
    [Setting("inters_warning_enabled")]
    public bool IntersWarningEnabled { get; private set; }

    [Setting("inters_warning_delay_time")]
    public float IntersWarningDelayTime { get; private set; }

    [Setting("inters_warning_reward_currency")]
    public string IntersWarningRewardCurrency { get; private set; } = "";

    [Setting("inters_warning_reward_value")]
    public float IntersWarningRewardValue { get; private set; }

    // The offer to be rid of them
    /// <summary>The first advertisement brings the offer to be rid of them.</summary>
    [Setting("noad_offer_show_on_first_inter")]
    public bool NoadOfferShowOnFirstInter { get; private set; }

    [Setting("noad_offer_id")]
    public string NoadOfferID { get; private set; } = "NoAds";

    [Setting("noad_offer_block_inters")]
    public bool NoadOfferBlockInters { get; private set; }

    [Setting("noad_offer_category_name")]
    public string NoadOfferCategoryName { get; private set; } = "NoAds";

    // Chests, carts, helpers and speed on the map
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

    /// <summary>TRIGGER, POPUP_SMALL or POPUP_FULLSCREEN.</summary>
    [Setting("rw_cart_ui")]
    public string RwCartUi { get; private set; } = "";

    /// <summary>Seconds that the hero stands in the zone.</summary>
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

    // The button that offers goods
    [Setting("rw_ui_offer_enabled")]
    public bool RwUiOfferEnabled { get; private set; }

    [Setting("rw_ui_offer_cooldown_time")]
    public int RwUiOfferCooldownTime { get; private set; }

    [Setting("rw_ui_offer_disappear_time")]
    public int RwUiOfferDisappearTime { get; private set; }

    /// <summary>No offers before this building stands.</summary>
    [Setting("rw_ui_offer_required_building")]
    public string RwUiOfferRequiredBuilding { get; private set; } = "";

    /// <summary>Given when nothing is more useful.</summary>
    [Setting("rw_ui_offer_smart_mode_default_currency")]
    public string RwUiOfferSmartModeDefaultCurrency { get; private set; } = "";

    [Setting("rw_ui_offer_multiplier")]
    public float RwUiOfferMultiplier { get; private set; }

    /// <summary>The offer comes at once when the current mission needs it.</summary>
    [Setting("rw_ui_offer_force_on_mission")]
    public bool RwUiOfferForceOnMission { get; private set; }

    [Setting("rw_ui_offer_mission_delay")]
    public float RwUiOfferMissionDelay { get; private set; }

    [Setting("rw_ui_offer_cooldown_time_mission")]
    public float RwUiOfferCooldownTimeMission { get; private set; }

    [Setting("rw_ui_harvest_boost_enabled")]
    public bool RwUiHarvestBoostEnabled { get; private set; }

    // Rewards that an advertisement multiplies
    [Setting("rw_rewardscreen_multiplier")]
    public float RwRewardScreenMultiplier { get; private set; }

    [Setting("rw_levelupscreen_multiplier")]
    public float RwLevelUpScreenMultiplier { get; private set; }

    [Setting("rw_warehouse_button_enabled")]
    public bool RwWarehouseButtonEnabled { get; private set; }

    [Setting("rw_dailyRewards_reward_multiplier")]
    public float RwDailyRewardsRewardMultiplier { get; private set; }

    /// <summary>Barracks above this level get no upgrade for an advertisement.</summary>
    [Setting("unitupgrade_rw_level_max")]
    public int UnitUpgradeRwLevelMax { get; private set; }

    /// <summary>The button in the barracks pays coins instead of a level.</summary>
    [Setting("rw_unitupgrade_show_currency")]
    public bool RwUnitUpgradeShowCurrency { get; private set; }

    [Setting("rw_building_coins_multiplier")]
    public float RwBuildingCoinsMultiplier { get; private set; }

    [Setting("rw_getcoins_multiplier")]
    public float RwGetCoinsMultiplier { get; private set; }

    // The offer for missing goods
    /// <summary>What a gem is worth in the offer for missing goods.</summary>
    [Setting("rw_context_get_offer_gem_ratio")]
    public int RwContextGetOfferGemRatio { get; private set; }

    [Setting("rw_context_get_offer_multiplier")]
    public float RwContextGetOfferMultiplier { get; private set; }

    /// <summary>Never offered.</summary>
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

    /// <summary>An empty value resets its setting.</summary>
    public override void ApplyData() => SettingNames.Apply(this, AdConfigTableData);
}
