using Game.Goods;
using Game.Tables;

namespace Game.Equipment;

/// <summary>The table of items by what is asked of it. It doesn't change any more once a level has begun.</summary>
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
        _stats = Read(static row => row.Stats, static rows => rows.ToDictionary(static row => row.Stats,
            static row => new StatValue(row.StatsValue, row.UpgradeValue)));
        _bonus = Read(static row => row.BonusStat,
            static rows => rows.ToDictionary(static row => row.BonusStat, static row => row.BonusStatValue));
        _upgradeCurrencies = Read(static row => row.UpgradeCurrency,
            rows => rows.Select(row => gameData.GetCurrencyData(row.UpgradeCurrency)).OfType<CurrencyData>().ToArray());
    }

    /// <summary>In the order of the table.</summary>
    public IReadOnlyList<string> Ids { get; }

    public ItemsScheme? Find(string? id) => string.IsNullOrEmpty(id) ? null : _byId.GetValueOrDefault(id);

    public ItemsScheme? FindByType(string itemType) => _table.TableData.Find(row => row.ItemType == itemType);

    public IReadOnlyDictionary<string, StatValue> GetStats(string id) => _stats.GetValueOrDefault(id, NoStats);

    public IReadOnlyDictionary<string, float> GetBonus(string id) => _bonus.GetValueOrDefault(id, NoBonus);

    /// <summary>The price of the step from this level to the next. Beyond the table its last price holds.</summary>
    public List<CurrencyAmount> GetPrice(string id, int level)
    {
        if (!_upgradeCurrencies.TryGetValue(id, out var currencies) || _table.TableDataItemUpgrade.Count == 0)
            return [];
        var row = _table.TableDataItemUpgrade.Find(row => row.Level == level) ?? _table.TableDataItemUpgrade[^1];
        return [.. currencies.Zip([row.Currency1_Value, row.Currency2_Value],
            static (currency, amount) => new CurrencyAmount(currency, amount))];
    }

    /// <summary>The items of a line up to this one's rarity, or those above it.</summary>
    public IEnumerable<ItemsScheme> GetLine(ItemsScheme item, bool above)
    {
        var rank = _gameData.GetRarityIndex(item.Rarity);
        return _byId.Values.Where(other => other.ItemType == item.ItemType
            && _gameData.GetRarityIndex(other.Rarity) > rank == above);
    }

    /// <summary>Items go on in the rows below, which have no id of their own.</summary>
    private Dictionary<string, T> Read<T>(Func<ItemsScheme, string> column, Func<List<ItemsScheme>, T> make) => _table.TableData
        .RecordsById(static row => row.ItemID, column).ToDictionary(static record => record.Key, record => make(record.Value));
}
