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
    private readonly Dictionary<Type, DefinitionFolder> _definitions = [];
    private readonly DefinitionFolder<CurrencyData> _currencies;
    private readonly DefinitionFolder<BuildingData> _buildings;
    private readonly DefinitionFolder<UpgradeBuildingData> _upgradeBuildings;

    public GameData(Assets assets)
    {
        GameData = this;
        _assets = assets;
        _currencies = GetDefinitions<CurrencyData>("Game/Currency");
        _buildings = GetDefinitions<BuildingData>("Game/Buildings");
        _upgradeBuildings = GetDefinitions<UpgradeBuildingData>("Game/Buildings");
    }

    public List<GameConfigScheme> ConfigTableData { get; } = [];

    /// <summary>The keys are the names of the features.</summary>
    public IReadOnlyDictionary<string, FeatureUnlockData> FeatureUnlockData => _featureUnlockData;

    public IReadOnlyDictionary<string, CurrencyData> CurrencyData => _currencies.ById;

    public IReadOnlyDictionary<string, BuildingData> BuildingData => _buildings.ById;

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
    /// Applies the settings and features of the rows. Settings with an empty value aren't changed. If there are several rows
    /// for a feature, the first one is used.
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
        {
            _featureUnlockData.TryAdd(row.FeatureUnlock,
                new(row.ReqBuilding, row.ReqBuildingLv, row.ShowTutorialUI, row.UnlockIcon));
        }
    }

    public List<string> GetAvailableLanguages() =>
        [.. ConfigTableData.Select(static row => row.Languages).Where(static language => language.Length > 0)];

    /// <summary>Returns the text key for the name of the language.</summary>
    public string GetLanguageTitle(string language) =>
        ConfigTableData.Find(row => row.Languages == language)?.LanguageTitleLoc ?? "";

    public bool HasOverrideFontAsset(string language, out string fontAssetName)
    {
        var fontRow = ConfigTableData.Find(row => row.FontOverrideID == language);
        fontAssetName = fontRow?.FontOverrideFont ?? "";
        return fontRow is not null;
    }

    /// <summary>
    /// Returns the table of this type. There is only one instance of each. If the game has no such table, it is empty.
    /// </summary>
    public T GetDataBase<T>() where T : DataContainerBase
    {
        if (_tables.TryGetValue(typeof(T), out var existingTable))
            return (T)existingTable;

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

    /// <summary>Returns all definitions of this type. They must be in the same asset folder.</summary>
    public DefinitionFolder<T> GetDefinitions<T>(string folder) where T : Definition
    {
        if (_definitions.TryGetValue(typeof(T), out var existingDefinitions))
            return (DefinitionFolder<T>)existingDefinitions;

        var definitions = new DefinitionFolder<T>(_assets, folder);
        _definitions.Add(typeof(T), definitions);
        return definitions;
    }

    /// <summary>Returns the template of an object, or null if there is none at this path.</summary>
    public Template<T>? FindTemplate<T>(string path) where T : SceneComponent => _assets.Find<Template<T>>(path);

    public CurrencyData? GetCurrencyData(string? id) => _currencies.Find(id);

    public BuildingData? GetBuildingData(string? id) => _buildings.Find(id);

    public IReadOnlyList<BuildingData> GetBuildingData() => _buildings.All;

    public IReadOnlyList<UpgradeBuildingData> GetUpgradeBuildingData() => _upgradeBuildings.All;

    public SceneObject? GetLeaderSquadFormation() =>
        LeaderSquadFormations is [var formation, ..] ? formation.Build() : null;

    public Picture? GetIcon(string? id) => FindIcon("Icons", id, "GetIcon");

    public Picture? GetIconItems(string? id) => FindIcon("Items", id, "GetIconItems");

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
        if (DeserializeCurrencyAmount(id, amount) is { } currencyAmount)
            list.Add(currencyAmount);
    }

    private static bool IsSet(string preference) => GameLoop.Current.Module<Preferences>().GetInt(preference) == 1;

    private static void Set(string preference, bool value) =>
        GameLoop.Current.Module<Preferences>().Set(preference, value ? 1 : 0);

    private Picture? FindIcon(string folder, string? id, string methodName)
    {
        if (string.IsNullOrEmpty(id))
            return null;

        var icon = _assets.Find<Picture>($"{folder}/{id}");
        if (icon is null)
            Log.Error($"[GameConfig] {methodName} error : not found icon {id}");
        return icon;
    }
}
