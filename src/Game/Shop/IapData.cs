using Game.Tables;

namespace Game.Shop;

/// <summary>The shop: packs from the store, chests, and packs of coins. Each kind has columns of its own.</summary>
public sealed class IapData : DataContainerBase
{
    private Dictionary<string, ConfigIAPScheme>? _chests;

    [Setting("shop_enabled")]
    public bool ShopEnabled { get; private set; }

    /// <summary>How much the free gift gives, beside what the player's level makes of it.</summary>
    [Setting("shop_coins_free_multiplier")]
    public float ShopCoinsFreeMultiplier { get; private set; }

    public List<ConfigIAPScheme> ConfigIAPTableData { get; } = [];

    public override void ApplyData()
    {
        SettingNames.Apply(this, ConfigIAPTableData.Where(static row => row.Key.Length > 0 && row.Value.Length > 0)
            .Select(static row => new ConfigScheme { Key = row.Key, Value = row.Value }));
        _chests = null;
    }

    public ConfigIAPScheme? GetShopItemByProductId(string productId) =>
        ConfigIAPTableData.Find(row => row.ShopItemProductId == productId);

    /// <summary>The chests lead the table: the first row without one ends them.</summary>
    public IReadOnlyDictionary<string, ConfigIAPScheme> GetChestsData() => _chests ??= ConfigIAPTableData
        .TakeWhile(static row => row.ChestItemId.Length > 0).ToDictionary(static row => row.ChestItemId);
}

public sealed record ConfigIAPScheme
{
    public string Key { get; init; } = "";

    public string Value { get; init; } = "";

    public string ShopItem { get; init; } = "";

    [Refers(To.Text)]
    public string ShopItemTitle { get; init; } = "";

    [Refers(To.Icon)]
    public string ShopItemIcon { get; init; } = "";

    [Refers(To.Currency)]
    public string ShopItemCurrency { get; init; } = "";

    public int ShopItemAmount { get; init; }

    public string ShopItemProductId { get; init; } = "";

    [Unique(IsOptional = true)]
    public string ChestItemId { get; init; } = "";

    /// <summary>"chest", or "gift" for coins that cost nothing.</summary>
    public string ChestItemType { get; init; } = "";

    [Refers(To.Text)]
    public string ChestItemTitle { get; init; } = "";

    [Refers(To.Icon)]
    public string ChestItemIcon { get; init; } = "";

    /// <summary>The loot collection; the currency of a gift.</summary>
    public string ChestLootCollection { get; init; } = "";

    public bool IsFree { get; init; }

    [Refers(To.Currency)]
    public string ChestItemPriceCurrency { get; init; } = "";

    public int ChestItemPriceAmount { get; init; }

    [Refers(To.Currency)]
    public string KeyType { get; init; } = "";

    public int ChestCooldownSeconds { get; init; }

    /// <summary>0 is no limit but the cooldown.</summary>
    [Limits(-1)]
    public int ChestDailyLimit { get; init; }

    /// <summary>The advertisement that opens it.</summary>
    public string RwPlacement { get; init; } = "";

    public string GoldItemId { get; init; } = "";

    [Refers(To.Text)]
    public string GoldItemTitle { get; init; } = "";

    [Refers(To.Icon)]
    public string GoldItemIcon { get; init; } = "";

    public float GoldItemBaseValue { get; init; }

    [Refers(To.Currency)]
    public string GoldItemPriceCurrency { get; init; } = "";

    public int GoldItemPriceAmount { get; init; }

    [Refers(To.Currency)]
    public string GoldItemCurrency { get; init; } = "";
}
