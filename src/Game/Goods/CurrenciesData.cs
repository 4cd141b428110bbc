using Game.Tables;

namespace Game.Goods;

/// <summary>What goods are worth, and how rewards grow with the player's level.</summary>
public sealed class CurrenciesData : DataContainerBase
{
    private Dictionary<string, CurrenciesScheme>? _dataById;
    private Dictionary<int, CurrenciesScheme>? _dataByLevel;

    public List<CurrenciesScheme> TableData { get; } = [];

    public override void ApplyData()
    {
        _dataById = null;
        _dataByLevel = null;
    }

    public CurrenciesScheme? GetDataById(string id)
    {
        _dataById ??= TableData.Where(static row => row.CurrencyID.Length > 0).ToDictionary(static row => row.CurrencyID);
        return _dataById.GetValueOrDefault(id);
    }

    public CurrenciesScheme? GetDataByLevel(int level)
    {
        _dataByLevel ??= TableData.DistinctBy(static row => row.LevelNum).ToDictionary(static row => row.LevelNum);
        return _dataByLevel.GetValueOrDefault(level);
    }

    public float GetDefaultCurrencyAmountForSmartMode(string currencyId) => GetDataById(currencyId)?.SRValue ?? 1;

    /// <summary>
    /// The coins that a player of this level earns in a minute by trade. All prices and gains are measured by it: rewards that
    /// fit the level follow it by themselves, and of the others a test asks how many minutes they are worth.
    /// </summary>
    public float GetCoinsAMinute(int level) =>
        2 * GetDefaultCurrencyAmountForSmartMode(GameData.REGULAR_COINS) * (GetDataByLevel(level)?.LevelRewardMultCoins ?? 0);

    public void ShowInfo(string id)
    {
        if (GetDataById(id) is { } row)
            Log.Info($"{row}; ");
    }
}

/// <summary>A row is about a currency, about a level of the player, or about both.</summary>
public sealed record CurrenciesScheme
{
    [Unique]
    [Refers(To.Currency)]
    public string CurrencyID { get; init; } = "";

    public int BasePrice { get; init; }

    /// <summary>Customers ask for it from this level of the player on, and below <see cref="UnusedLevel"/>.</summary>
    public int UnlockLevel { get; init; }

    public int UnusedLevel { get; init; }

    public int Tier { get; init; }

    /// <summary>How much of it a reward of size 1 is.</summary>
    public float SRValue { get; init; }

    /// <summary>The column below that makes such rewards grow.</summary>
    [Refers(To.RewardColumn)]
    public string SRMult { get; init; } = "";

    public int LevelNum { get; init; }

    /// <summary>Grows as fast as what the player earns; <see cref="CurrenciesData.GetCoinsAMinute"/> reads it.</summary>
    public float LevelRewardMultCoins { get; init; }

    public float LevelRewardMultRes { get; init; }

    public float LevelRewardMultTier2 { get; init; }

    public float LevelRewardMultStatic { get; init; }

    public float LevelRewardMultApples { get; init; }

    public float LevelRewardMultPear { get; init; }

    public float LevelRewardMultPlum { get; init; }

    public float LevelRewardMultCherry { get; init; }

    public float LevelRewardMultOrange { get; init; }

    public float LevelRewardMultBanana { get; init; }

    public float LevelRewardMultMango { get; init; }

    /// <summary>The building that, at the level beside it, leaves no use for the currency. Level 0 never does.</summary>
    [Refers(To.Building)]
    public string UnusedBuildingID { get; init; } = "";

    public int UnusedBuildingLvL { get; init; }

    public override string ToString() => $"CurrencyID: {CurrencyID}, UnlockLevel: {UnlockLevel}, UnusedLevel: {UnusedLevel}; "
        + $"UnusedBuildingID: {UnusedBuildingID}; UnusedBuildingLvL: {UnusedBuildingLvL}; "
        + $"LevelRewardMultTier2: {LevelRewardMultTier2}";
}
