using Game.Tables;

namespace Game.Shop;

/// <summary>
/// Products of the shop: packs that are sold in the store, chests, and packs of coins. Each kind has its own columns.
/// </summary>
public sealed class IapData : DataContainerBase
{
    private Dictionary<string, ConfigIAPScheme>? _chests;

    [Setting("shop_enabled")]
    public bool ShopEnabled { get; private set; }

    /// <summary>Amount of the free gift, as a multiple of the usual reward for the player's level.</summary>
    [Setting("shop_coins_free_multiplier")]
    public float ShopCoinsFreeMultiplier { get; private set; }

    public List<ConfigIAPScheme> ConfigIAPTableData { get; } = [];

    public override void ApplyData()
    {
        var settings = ConfigIAPTableData.Where(static row => row.Key.Length > 0 && row.Value.Length > 0)
            .Select(static row => new ConfigScheme { Key = row.Key, Value = row.Value });
        SettingNames.Apply(this, settings);
        _chests = null;
    }

    public ConfigIAPScheme? GetShopItemByProductId(string productId) =>
        ConfigIAPTableData.Find(row => row.ShopItemProductId == productId);

    /// <summary>
    /// Returns the chests by their ids. They have to be in the first rows: the list ends at the first row without one.
    /// </summary>
    public IReadOnlyDictionary<string, ConfigIAPScheme> GetChestsData() => _chests ??= ConfigIAPTableData
        .TakeWhile(static row => row.ChestItemId.Length > 0).ToDictionary(static row => row.ChestItemId);
}

public sealed record ConfigIAPScheme
{
    public string Key { get; init; } = "";

    public string Value { get; init; } = "";

    public string ShopItem { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string ShopItemTitle { get; init; } = "";

    [Refers(ReferenceKind.Icon)]
    public string ShopItemIcon { get; init; } = "";

    [Refers(ReferenceKind.Currency)]
    public string ShopItemCurrency { get; init; } = "";

    public int ShopItemAmount { get; init; }

    public string ShopItemProductId { get; init; } = "";

    [Unique(IsOptional = true)]
    public string ChestItemId { get; init; } = "";

    /// <summary>"chest", or "gift" for free coins.</summary>
    public string ChestItemType { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string ChestItemTitle { get; init; } = "";

    [Refers(ReferenceKind.Icon)]
    public string ChestItemIcon { get; init; } = "";

    /// <summary>Id of the loot collection, or of the currency in a gift.</summary>
    public string ChestLootCollection { get; init; } = "";

    public bool IsFree { get; init; }

    [Refers(ReferenceKind.Currency)]
    public string ChestItemPriceCurrency { get; init; } = "";

    public int ChestItemPriceAmount { get; init; }

    [Refers(ReferenceKind.Currency)]
    public string KeyType { get; init; } = "";

    public int ChestCooldownSeconds { get; init; }

    /// <summary>Maximum number of times that the chest can be opened per day. 0 or less if only the cooldown limits it.</summary>
    [Limits(-1)]
    public int ChestDailyLimit { get; init; }

    /// <summary>Place of the advertisement that opens the chest.</summary>
    public string RwPlacement { get; init; } = "";

    public string GoldItemId { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string GoldItemTitle { get; init; } = "";

    [Refers(ReferenceKind.Icon)]
    public string GoldItemIcon { get; init; } = "";

    /// <summary>Amount of coins, as a multiple of the usual reward for the player's level.</summary>
    public float GoldItemBaseValue { get; init; }

    [Refers(ReferenceKind.Currency)]
    public string GoldItemPriceCurrency { get; init; } = "";

    public int GoldItemPriceAmount { get; init; }

    [Refers(ReferenceKind.Currency)]
    public string GoldItemCurrency { get; init; } = "";
}
