using Game.Tables;

namespace Game.Equipment;

/// <summary>Dictionaries of the items in the tables. They don't change after a level has started.</summary>
public sealed class ItemsCatalog
{
    private static readonly Dictionary<string, StatValue> NoStats = [];
    private static readonly Dictionary<string, float> NoBonus = [];

    private readonly GameData _gameData;
    private readonly ItemsData _table;
    private readonly Dictionary<string, ItemsScheme> _byId;
    private readonly Dictionary<string, Dictionary<string, StatValue>> _stats;
    private readonly Dictionary<string, Dictionary<string, float>> _bonus;
    private readonly Dictionary<string, CurrencyData[]> _upgradeCurrencies;

    public ItemsCatalog(GameData gameData)
    {
        _gameData = gameData;
        _table = gameData.GetDataBase<ItemsData>();
        _byId = _table.TableData.Where(static row => row.ItemID.Length > 0).ToDictionary(static row => row.ItemID);
        Ids = [.. _byId.Keys];

        _stats = ReadColumn(static row => row.Stats, CreateStats);
        _bonus = ReadColumn(static row => row.BonusStat, CreateBonus);
        _upgradeCurrencies = ReadColumn(static row => row.UpgradeCurrency,
            rows => rows.Select(row => gameData.GetCurrencyData(row.UpgradeCurrency)).OfType<CurrencyData>().ToArray());
    }

    /// <summary>Ids of all items, in the order of the table.</summary>
    public IReadOnlyList<string> Ids { get; }

    public ItemsScheme? Find(string? id) => string.IsNullOrEmpty(id) ? null : _byId.GetValueOrDefault(id);

    public ItemsScheme? FindByType(string itemType) => _table.TableData.Find(row => row.ItemType == itemType);

    public IReadOnlyDictionary<string, StatValue> GetStats(string id) => _stats.GetValueOrDefault(id, NoStats);

    public IReadOnlyDictionary<string, float> GetBonus(string id) => _bonus.GetValueOrDefault(id, NoBonus);

    /// <summary>Returns the price of the next level. After the end of the table, the last price is used.</summary>
    public List<CurrencyAmount> GetPrice(string id, int level)
    {
        if (!_upgradeCurrencies.TryGetValue(id, out var currencies) || _table.TableDataItemUpgrade.Count == 0)
            return [];

        var row = _table.TableDataItemUpgrade.Find(row => row.Level == level) ?? _table.TableDataItemUpgrade[^1];
        return [.. currencies.Zip([row.Currency1_Value, row.Currency2_Value],
            static (currency, amount) => new CurrencyAmount(currency, amount))];
    }

    /// <summary>Returns the items of the same type: those with a higher rarity, or all others including this one.</summary>
    public IEnumerable<ItemsScheme> GetItemsOfSameType(ItemsScheme item, bool withHigherRarity)
    {
        var rank = _gameData.GetRarityIndex(item.Rarity);
        return _byId.Values.Where(other => other.ItemType == item.ItemType && IsHigher(other) == withHigherRarity);

        bool IsHigher(ItemsScheme other) => _gameData.GetRarityIndex(other.Rarity) > rank;
    }

    /// <summary>If a stat is repeated, only the first one counts.</summary>
    private static Dictionary<string, StatValue> CreateStats(List<ItemsScheme> rows) =>
        rows.DistinctBy(static row => row.Stats)
            .ToDictionary(static row => row.Stats, static row => new StatValue(row.StatsValue, row.UpgradeValue));

    /// <summary>If a bonus is repeated, only the first one counts.</summary>
    private static Dictionary<string, float> CreateBonus(List<ItemsScheme> rows) =>
        rows.DistinctBy(static row => row.BonusStat)
            .ToDictionary(static row => row.BonusStat, static row => row.BonusStatValue);

    /// <summary>
    /// Reads a column that can have several values for an item. Further values are in the following rows, which have no id.
    /// </summary>
    private Dictionary<string, T> ReadColumn<T>(Func<ItemsScheme, string> column,
        Func<List<ItemsScheme>, T> createValue) =>
        _table.TableData.RecordsById(static row => row.ItemID, column)
            .ToDictionary(static record => record.Key, record => createValue(record.Value));
}
