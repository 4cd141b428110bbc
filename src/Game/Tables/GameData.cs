using Game.Buildings;
using Game.Effects;
using Game.Equipment;
using Game.Goods;
using Game.Missions;
using Game.Online;
using Game.Units;
using Game.Upgrades;

namespace Game.Tables;

/// <summary>Gives access to the content of the game: settings, balance tables, definitions and icons.</summary>
public sealed class GameData : GameSettings
{
    public const string AssetPath = PATH_CONFIGS_DATA + nameof(GameData);
    public const string PATH_CONFIGS_DATA = "Game/ConfigsData/";

    public const string AUTO_SAVE_MISSION_CHANGE_PREFIX = "AutoSaveMissionChange";
    public const string AUTO_SAVE_MISSION_CHANGE_IMPORT_PREFIX = "AutoSaveMissionChangeImport";

    public const string REGULAR_COINS = "RegularCoins";
    public const string CROWN = "Crown";
    public const string TOKEN = "Token";

    private readonly Assets _assets;
    private readonly Dictionary<string, FeatureUnlockData> _featureUnlockData = [];
    private readonly Dictionary<Type, DataContainerBase> _tables = [];
    private readonly DefinitionFolder<CurrencyData> _currencies;
    private readonly DefinitionFolder<BuildingData> _buildings;
    private readonly DefinitionFolder<UpgradeBuildingData> _upgradeBuildings;
    private readonly DefinitionFolder<WeaponData> _weapons;
    private readonly DefinitionFolder<UpgradeSequence> _upgradeSequences;
    private readonly DefinitionFolder<ItemInventorySkillDataBase> _itemSkills;
    private readonly DefinitionFolder<CharacterData> _characters;

    public GameData(Assets assets)
    {
        GameData = this;
        _assets = assets;
        _currencies = new(assets, "Game/Currency", static currency => currency.Id);
        _buildings = new(assets, "Game/Buildings", static building => building.Id);
        _upgradeBuildings = new(assets, "Game/Buildings", static building => building.Id);
        _weapons = new(assets, "Game/Weapons", static weapon => weapon.Id);
        _upgradeSequences = new(assets, "Game/UpgradeSequence", static line => line.Id);
        _itemSkills = new(assets, "Game/ItemsInventory", static skill => skill.Id);
        _characters = new(assets, "Game/Characters", static character => character.Id);
    }

    public List<GameConfigScheme> ConfigTableData { get; } = [];

    /// <summary>The keys are the names of the features.</summary>
    public IReadOnlyDictionary<string, FeatureUnlockData> FeatureUnlockData => _featureUnlockData;

    public IReadOnlyDictionary<string, CurrencyData> CurrencyData => _currencies.ById;

    public IReadOnlyDictionary<string, BuildingData> BuildingData => _buildings.ById;

    public IReadOnlyDictionary<string, WeaponData> WeaponsData => _weapons.ById;

    /// <summary>Sounds that don't belong to a certain building, unit or object.</summary>
    public SoundData Sounds => GetDataBase<SoundData>();

    /// <summary>Returns the current remote configuration.</summary>
    public Func<QuorvoKitGameConfig> RemoteConfig { get; set; } = static () => new();

    public bool UiHintArrowEnable => useRemoteConfig ? RemoteConfig().ui_hint_arrow_enable == 1 : uiHintArrowEnable;

    /// <summary>Whether the map is shown before a journey. Otherwise the ship departs at once.</summary>
    public bool IsMapEnabled => useRemoteConfig ? RemoteConfig().gameMapEnable == 1 : gameMapEnable;

    public bool IsBallistaPromoted =>
        useRemoteConfig ? RemoteConfig().ballista_promo_button_enable == 1 : ballistaPromoButtonEnable;

    /// <summary>Whether the player is asked to rate the game after a certain building.</summary>
    public bool IsRatingEnabled => rate_enabled && (!useRemoteConfig || RemoteConfig().rateus_enabled == 1);

    /// <summary>Developer setting: whether a copy of the saved game is uploaded at the start of each mission.</summary>
    public static bool IsAutoSaveMissionChangeEnable
    {
        get => IsSet(AUTO_SAVE_MISSION_CHANGE_PREFIX);
        set => Set(AUTO_SAVE_MISSION_CHANGE_PREFIX, value);
    }

    /// <summary>
    /// Developer setting: whether the list of uploaded copies shows those that were made automatically, instead of those
    /// with a name.
    /// </summary>
    public static bool IsAutoSaveMissionChangeImportEnable
    {
        get => IsSet(AUTO_SAVE_MISSION_CHANGE_IMPORT_PREFIX);
        set => Set(AUTO_SAVE_MISSION_CHANGE_IMPORT_PREFIX, value);
    }

    /// <summary>Whether tables were replaced by a remote configuration, which can't change all settings.</summary>
    internal bool HasRemoteTables { get; set; }

    /// <summary>
    /// Settings with an empty value aren't changed. If there are several rows for a feature, the first one is used.
    /// </summary>
    public override void ApplyData()
    {
        var settings = new List<ConfigScheme>();
        foreach (var row in ConfigTableData.Where(static row => row.Key.Length > 0 && row.Value.Length > 0))
        {
            if (HasRemoteTables && SettingNames.IsShippedOnly(GetType(), row.Key))
                Log.Info($"{row.Key} is ignored: a remote configuration can't change it");
            else
                settings.Add(new ConfigScheme { Key = row.Key, Value = row.Value });
        }

        SettingNames.Apply(this, settings);
        _featureUnlockData.Clear();
        foreach (var row in ConfigTableData.Where(static row => row.FeatureUnlock.Length > 0))
            _featureUnlockData.TryAdd(row.FeatureUnlock,
                new(row.ReqBuilding, row.ReqBuildingLv, row.ShowTutorialUI, row.UnlockIcon));
    }

    public List<string> GetAvailableLanguages() =>
        [.. ConfigTableData.Select(static row => row.Languages).Where(static language => language.Length > 0)];

    /// <summary>Returns the text key for the name of the language.</summary>
    public string GetLanguageTitle(string language) =>
        ConfigTableData.Find(row => row.Languages == language)?.LanguageTitleLoc ?? "";

    public bool HasOverrideFontAsset(string language, out string fontAssetName)
    {
        var row = ConfigTableData.Find(row => row.FontOverrideID == language);
        fontAssetName = row?.FontOverrideFont ?? "";
        return row is not null;
    }

    /// <summary>
    /// Replaces tables by those of the remote configuration. Tables that it doesn't contain stay as they are. If one can't
    /// be read, all of them do.
    /// </summary>
    public void ApplyRemoteConfigs(QuorvoKitGameConfig config) => TableLoader.LoadRemote(this, config);

    /// <summary>
    /// Returns the table of this type. There is only one instance of each. If the game has no such table, it is empty.
    /// </summary>
    public T GetDataBase<T>() where T : DataContainerBase
    {
        if (_tables.TryGetValue(typeof(T), out var known))
            return (T)known;
        var table = typeof(T) == typeof(GameData) ? (T)(object)this : _assets.Find<T>(PATH_CONFIGS_DATA + typeof(T).Name);
        if (table is null)
        {
            Log.Error($"there is no table {typeof(T).Name}; an empty one is used");
            table = Activator.CreateInstance<T>();
        }

        table.GameData = this;
        _tables.Add(typeof(T), table);
        return table;
    }

    public CurrencyData? GetCurrencyData(string? id) => _currencies.Find(id);

    public BuildingData? GetBuildingData(string? id) => _buildings.Find(id);

    public IReadOnlyList<BuildingData> GetBuildingData() => _buildings.All;

    public IReadOnlyList<UpgradeBuildingData> GetUpgradeBuildingData() => _upgradeBuildings.All;

    public WeaponData? GetWeaponData(string? id) => _weapons.Find(id);

    public WeaponData? GetDefaultWeaponData() => GetWeaponData("Default");

    public IReadOnlyList<UpgradeSequence> GetUpgradeSequences() => _upgradeSequences.All;

    public CharacterData? GetCharacterDataById(string? id) => _characters.Find(id);

    /// <summary>
    /// Returns the template with this name, which is usually the id of the unit's definition. All heroes share one
    /// definition, whose id returns the default hero.
    /// </summary>
    public Template<CharacterView>? GetCharactersTemplateById(string id) =>
        id == PlayerMainCharacterViewDefault?.Sample.CharacterData?.Id ? PlayerMainCharacterViewDefault : FindUnit(id);

    public Template<CharacterView>? GetCharacterMainTemplateByName(string name) =>
        FindUnit(name) is { Sample.IsMainPlayer: true } hero ? hero : null;

    public SceneObject? GetLeaderSquadFormation() =>
        LeaderSquadFormations is [var first, ..] ? first.Build() : null;

    public IReadOnlyDictionary<string, ItemInventorySkillDataBase> GetItemInventorySkillData() => _itemSkills.ById;

    public ItemInventorySkillDataBase? GetItemInventorySkillData(string? id)
    {
        var skill = _itemSkills.Find(id);
        if (skill is null)
            Log.Error($"[GameConfig] GetItemInventorySkillData error : not found for id =  {id}");
        return skill;
    }

    public Picture? GetIcon(string? id) => FindIcon("Icons", id, "GetIcon");

    public Picture? GetIconItems(string? id) => FindIcon("Items", id, "GetIconItems");

    /// <summary>Returns the text key for the description of missions of this type.</summary>
    public string GetMissionCaptionTemplate(string missionType)
    {
        if (GetDataBase<MissionsData>().FindCaptionTemplate(missionType) is { } template)
            return template;
        Log.Error($"GetMissionCaptionTemplate error not found for missionType = {missionType}");
        return "";
    }

    public RarityItemData? GetRarityData(string rarity) => RarityData.FirstOrDefault(data => data.Rarity == rarity);

    /// <summary>Returns the rank of a rarity, starting at 0, or -1 if it doesn't exist.</summary>
    public int GetRarityIndex(string rarity) => RarityData.Select(static data => data.Rarity).ToList().IndexOf(rarity);

    public SlotItemData? GetSlotItemData(string slot) => SlotItemData.FirstOrDefault(data => data.Type == slot);

    public static bool HasXp(IEnumerable<CurrencyAmount?>? amounts) =>
        amounts?.Any(static amount => amount?.Currency is { HasXp: true }) ?? false;

    /// <summary>
    /// Returns an amount of this currency. If the currency doesn't exist, returns null and, in debug builds, logs an error.
    /// </summary>
    public CurrencyAmount? DeserializeCurrencyAmount(string? id, int amount)
    {
        if (string.IsNullOrEmpty(id))
            return null;
        if (GetCurrencyData(id) is { } currency)
            return new CurrencyAmount(currency, amount);
        if (buildType != EBuildType.Release)
            Log.Error($"DeserializeCurrencyAmount error not found CurrencyData for id = {id}");
        return null;
    }

    /// <summary>Returns the same amount with a reference to its currency, or null if there is no such currency.</summary>
    public CurrencyAmount? DeserializeCurrencyAmount(CurrencyAmount amount) =>
        GetCurrencyData(amount.Id) is { } currency ? new CurrencyAmount(currency, amount.Amount) : null;

    public List<CurrencyAmount> DeserializeCurrencyAmounts(IEnumerable<CurrencyAmount> amounts) =>
        [.. amounts.Select(DeserializeCurrencyAmount).OfType<CurrencyAmount>()];

    public void DeserializeAndAddCurrencyAmount(string? id, int amount, ICollection<CurrencyAmount> list)
    {
        if (DeserializeCurrencyAmount(id, amount) is { } bound)
            list.Add(bound);
    }

    private static bool IsSet(string preference) => GameLoop.Current.Module<Preferences>().GetInt(preference) == 1;

    private static void Set(string preference, bool value) =>
        GameLoop.Current.Module<Preferences>().Set(preference, value ? 1 : 0);

    private Template<CharacterView>? FindUnit(string name) =>
        _assets.Find<Template<CharacterView>>("Prefabs/Characters/" + name);

    private Picture? FindIcon(string folder, string? id, string asked)
    {
        if (string.IsNullOrEmpty(id))
            return null;
        var icon = _assets.Find<Picture>($"{folder}/{id}");
        if (icon is null)
            Log.Error($"[GameConfig] {asked} error : not found icon {id}");
        return icon;
    }
}
