using Game.Buildings;
using Game.Effects;
using Game.Equipment;
using Game.Goods;
using Game.Units;

namespace Game.Tables;

/// <summary>
/// The settings of the whole game. The settings page sets the fields by their names; what no text can say is set where
/// the game data is made.
/// </summary>
public abstract class GameSettings : DataContainerBase
{
    // Build and services
    [ShippedOnly] public EBuildType buildType;
    [ShippedOnly] public EStoreType storeType;
    /// <summary>Tables and switches come from outside.</summary>
    [ShippedOnly] public bool useRemoteConfig;
    /// <summary>Analytics go to the publisher.</summary>
    [ShippedOnly] public bool useQuorvoKit;
    /// <summary>Whoever collects the log gets all errors, not only those that stop something.</summary>
    public bool logSendErrors = true;

    // What is switched on
    public bool missionsEnable;
    public bool missionsShowResRequired;
    public bool tutorialEnable;
    public bool dailyRewardEnable;
    public bool dailyMissionsEnable;
    public int dailyRewardMaxChestsCount;
    public bool showBuildingsInfo;
    /// <summary>A finished timer builds without waiting for the player's tap.</summary>
    public bool buildTimeAutocomplete;
    public bool showMissingResourceHint;
    public bool uiHintArrowEnable = true;
    public bool outlineFeatureEnabled = true;
    public bool showDamageNumbers = true;

    // Map and islands
    public bool gameMapEnable = true;
    public bool mapAutoClose;
    /// <summary>Even without <see cref="mapAutoClose"/> the map closes itself after so many islands.</summary>
    public int autoCloseMapFirstNIslands;
    /// <summary>Standing in the zone is enough; no button asks again.</summary>
    public bool combatStartByTriggerZone;
    /// <summary>The player sees the hero fall before the camera leaves him.</summary>
    public float respawnMainPlayerDelay = 2.1f;
    public float speedMoveToRespawn = 20;
    /// <summary>Seconds from the last soldier's fall to the journey home.</summary>
    public float defeatTravelDelayTime;
    public float invulnerabilityDamageTime = 2;
    /// <summary>Seconds between two blows at something the tool is too weak for.</summary>
    public float blockedResAttackCD;
    public int battleEnergyMax;
    public float battleEnergyRepairSeconds;
    public int battleEnergyBattleCost;
    public int battleEnergyRewardAddEnergy;

    // Ballista
    public int ballistaMaxLevel;
    public int ballistaCooldown;
    public float ballistaAfterAttackDuration = 1.5f;
    public bool ballistaPromoButtonEnable = true;
    public float ballistaPromoButtonDelay = 10;
    public float ballistaPromoButtonDuration = 5;

    // Player
    public int playerMaxLevel;
    /// <summary>
    /// Loot items in one column on the hero's back: a heap that shows beside his head from all sides, and not over it.
    /// </summary>
    public int playerStackMaxHeight = 3;
    public float stackElementWidth = 0.3f;
    /// <summary>Columns side by side.</summary>
    public int playerStackRowWidth = 3;
    /// <summary>Rows one behind the other, before the items get smaller.</summary>
    public int playerStackMaxRows = 2;
    /// <summary>However much is carried, all of it is down after so many seconds.</summary>
    public float maxDropDuration = 1;
    public float spawnMultipleLootDelay = 0.15f;
    public float weaponDurationOverrideLayerWeight = 0.5f;

    // Camera
    public int defaultCameraPreset = 2;
    public float speedMoveToUnlock = 42;
    /// <summary>The moment of a new building lasts that long.</summary>
    public float delayBeforeMoveToUnlock = 2.2f;
    public float delayMoveToUnlock = 1;
    public float delayMoveToBuild = 2;
    public Vector3 cameraMoveToTargetDamping = new(0.35f);
    public Vector3 cameraStartDamping = new(0.2f);
    /// <summary>
    /// Degrees by which the view is wider when the hero comes home. It is wide already to show all of the castle: with more,
    /// houses would lean at the picture's edges.
    /// </summary>
    public float cameraIncrementFov = 12;
    public float cameraOutDuration = 1;
    public float cameraInDuration = 1;

    // Screens
    public int buttonSmartShowSeconds = 5;
    public float delayShowNewFeature = 2;
    public bool usePlayerMainForIndicatorCollectResources;
    public float followFactorIndicatorPlayerMain;
    public float resourceIndicatorTimeSpawnLimit = 0.3f;
    /// <summary>Only over those who have been hurt: a peaceful holm needs none.</summary>
    public EShowHealthBars showHealthBars;
    public float healthBarSliderLazyChangeDuration = 0.5f;
    public float hideHealthBarTime = 2;
    /// <summary>Of the player's units only the hero has a health bar: a cluster of them would hide the fight.</summary>
    public bool showOnlyIsMainPlayer = true;
    public float healsBarCharacterOffsetY = 2.05f;
    public float healsBarBuildingOffsetY = 4;

    // Rating
    public bool rate_enabled;
    public bool rate_smart_enabled;
    /// <summary>The building after which the player is asked.</summary>
    public string buildingBuildIdRateUs = "";
    public string rate_reward_currency = "";
    public int rate_reward_value;
    public string rate_reward_image = "";
    public int rate_min_rating;
    public float rate_showRewardButtonDelay;

    // Looks
    public float vfxDefaultLifeTime = 3;
    public bool qualityShadowsEnabled = true;
    /// <summary>Soft discs below everything, for machines on which real shadows are too slow.</summary>
    public bool qualityFakeShadowsEnabled;
    public int qualityFPSMax;

    // Saving in the cloud
    public float cloudSaveParamMinDurationSeconds;
    public int cloudSaveConditionMinPlayerLevel;
    public bool cloudSaveConditionHasPurchase;
    public bool cloudSaveConditionHasLocalSaveError;

    /// <summary>The hero of a new game.</summary>
    public Template<CharacterView>? PlayerMainCharacterViewDefault { get; init; }

    public Template? VfxTemplateCharacterUpgrade { get; init; }

    public Material? BacklightCollectedResourcesMaterial { get; init; }

    public IReadOnlyList<Template> LeaderSquadFormations { get; init; } = [];

    public IReadOnlyList<BuildingData> AnalyticsBuildingsForLevelComplete { get; init; } = [];

    /// <summary>What customers pay with.</summary>
    public CurrencyData? BaseCurrency { get; init; }

    /// <summary>Objects that are made ready before they are needed.</summary>
    public IReadOnlyList<(Template Template, int Count)> PoolItems { get; init; } = [];

    public VfxBase VfxBase { get; init; } = new();

    public IReadOnlyList<RarityItemData> RarityData { get; init; } = [];

    public IReadOnlyList<SlotItemData> SlotItemData { get; init; } = [];

    public Color ColorCurrencyEnough { get; init; } = Color.White;

    public Color ColorCurrencyNotEnough { get; init; } = Color.Hex("#E4572E");

    public MusicTrackData? MainTheme { get; init; }

    public MusicTrackData? BattleTheme { get; init; }
}

public enum EBuildType
{
    Debug = 0,
    Release = 1,
}

public enum EStoreType
{
    AppleAppStore = 0,
    GooglePlay = 1,
    Amazon = 2,
}

public enum EShowHealthBars
{
    Always = 0,
    Never = 1,
    HealthNotFull = 2,
}
