using Game.Effects;
using Game.Units;

namespace Game.Tables;

/// <summary>
/// Settings of the whole game. The fields are set by name from the settings table. The properties can't be written as text,
/// so they are set where the game data is created.
/// </summary>
public abstract class GameSettings : DataContainerBase
{
    // Build and services
    [ShippedOnly] public EBuildType buildType;
    [ShippedOnly] public EStoreType storeType;

    /// <summary>Whether tables and settings are loaded from a server.</summary>
    [ShippedOnly] public bool useRemoteConfig;

    /// <summary>
    /// Whether analytics events are created. Without an address to send them to, they are only written to the log.
    /// </summary>
    [ShippedOnly] public bool useQuorvoKit;

    /// <summary>Whether the remote logger sends all errors, instead of only exceptions and failed assertions.</summary>
    public bool logSendErrors = true;

    // Features
    public bool missionsEnable;
    public bool missionsShowResRequired;
    public bool tutorialEnable;
    public bool dailyRewardEnable;
    public bool dailyMissionsEnable;
    public int dailyRewardMaxChestsCount;
    public bool showBuildingsInfo;

    /// <summary>Whether a building is finished as soon as its timer ends, without a tap of the player.</summary>
    public bool buildTimeAutocomplete;

    public bool showMissingResourceHint;
    public bool uiHintArrowEnable = true;
    public bool outlineFeatureEnabled = true;
    public bool showDamageNumbers = true;

    // Map and islands
    public bool gameMapEnable = true;

    /// <summary>Whether the map closes automatically after a victory, and the player returns home.</summary>
    public bool mapAutoClose;

    /// <summary>
    /// For this number of islands, from the first one, the map closes automatically even without <see cref="mapAutoClose"/>.
    /// </summary>
    public int autoCloseMapFirstNIslands;

    /// <summary>Whether a battle starts when the hero stands in the zone, without a button.</summary>
    public bool combatStartByTriggerZone;

    /// <summary>Seconds after the hero's death before the camera moves away.</summary>
    public float respawnMainPlayerDelay = 2.1f;

    /// <summary>Speed of the camera at the start of a level and in battles, in world units per second.</summary>
    public float speedMoveToRespawn = 20;

    /// <summary>Seconds for which the hero can try to win alone when his last soldier has fallen.</summary>
    public float defeatTravelDelayTime;

    public float invulnerabilityDamageTime = 2;

    /// <summary>Seconds between two messages about an object that the hero has no suitable tool for.</summary>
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
    /// Maximum number of items in one column on the hero's back. The stack should be visible from all sides, but not rise
    /// above his head.
    /// </summary>
    public int playerStackMaxHeight = 3;

    public float stackElementWidth = 0.3f;

    /// <summary>Number of columns side by side.</summary>
    public int playerStackRowWidth = 3;

    /// <summary>Number of rows behind each other. If the hero carries more, the items get smaller.</summary>
    public int playerStackMaxRows = 2;

    /// <summary>Maximum time in which the hero drops everything that he carries, in seconds.</summary>
    public float maxDropDuration = 1;

    /// <summary>Seconds between two kinds of goods that start to fly from the hero to a building.</summary>
    public float spawnMultipleLootDelay = 0.15f;

    /// <summary>Seconds in which the pose that belongs to a weapon is blended in or out.</summary>
    public float weaponDurationOverrideLayerWeight = 0.5f;

    // Camera
    public int defaultCameraPreset = 2;

    /// <summary>Speed of the camera when it shows buildings and plots, in world units per second.</summary>
    public float speedMoveToUnlock = 42;

    /// <summary>
    /// Seconds until the camera leaves for new plots. They are often unlocked by a new building, which takes more than a second
    /// to appear.
    /// </summary>
    public float delayBeforeMoveToUnlock = 3.5f;

    /// <summary>
    /// Seconds that the camera stays at a target. Long enough to read the text about a new building, and to remember where it
    /// is.
    /// </summary>
    public float delayMoveToUnlock = 2.2f;

    /// <summary>Seconds until the camera leaves a new building. The text about the building is visible as long.</summary>
    public float delayMoveToBuild = 4;

    public Vector3 cameraMoveToTargetDamping = new(0.35f);
    public Vector3 cameraStartDamping = new(0.2f);

    /// <summary>
    /// Degrees by which the field of view is wider while the hero comes home. It is already wide to show the whole castle.
    /// With more, buildings at the edges of the screen would be distorted.
    /// </summary>
    public float cameraIncrementFov = 12;

    public float cameraOutDuration = 1;
    public float cameraInDuration = 1;

    // Screens
    /// <summary>Seconds for which a button waits if its action isn't available yet.</summary>
    public int buttonSmartShowSeconds = 5;
    public float delayShowNewFeature = 2;

    /// <summary>Whether the numbers of collected goods appear above the hero, instead of where the goods were.</summary>
    public bool usePlayerMainForIndicatorCollectResources;

    /// <summary>How closely these numbers follow the hero at the end of their movement, from 0 to 1.</summary>
    public float followFactorIndicatorPlayerMain;

    /// <summary>Minimum number of seconds between two of these numbers.</summary>
    public float resourceIndicatorTimeSpawnLimit = 0.3f;

    public EShowHealthBars showHealthBars;
    public float healthBarSliderLazyChangeDuration = 0.5f;
    public float hideHealthBarTime = 2;

    /// <summary>
    /// Whether the hero is the only one of the player's units with a health bar. Many bars next to each other would hide the
    /// fight.
    /// </summary>
    public bool showOnlyIsMainPlayer = true;

    /// <summary>Height above the neck, in world units, for a person of normal size.</summary>
    public float healsBarCharacterOffsetY = 1.1f;

    public float healsBarBuildingOffsetY = 4;

    // Rating
    public bool rate_enabled;

    /// <summary>Whether the game asks with a window of its own, instead of that of the store.</summary>
    public bool rate_smart_enabled;

    /// <summary>Id of the building after which the player is asked to rate the game.</summary>
    public string buildingBuildIdRateUs = "";

    public string rate_reward_currency = "";
    public int rate_reward_value;
    public string rate_reward_image = "";
    public int rate_min_rating;
    public float rate_showRewardButtonDelay;

    // Graphics
    public float vfxDefaultLifeTime = 3;
    public bool qualityShadowsEnabled = true;

    /// <summary>Whether to draw soft discs below objects, for computers on which real shadows are too slow.</summary>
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

    /// <summary>Highlights the recruits that are offered to the hero.</summary>
    public Material? HireRecruitsMaterial { get; init; }

    public IReadOnlyList<Template> LeaderSquadFormations { get; init; } = [];

    public IReadOnlyList<BuildingData> AnalyticsBuildingsForLevelComplete { get; init; } = [];

    /// <summary>The currency with which customers pay.</summary>
    public CurrencyData? BaseCurrency { get; init; }

    /// <summary>Objects that are created in the object pool in advance.</summary>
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
