using Game.Tables;

namespace Game.Goods;

/// <summary>Table with the prices of goods, and with the factors by which rewards grow with the player's level.</summary>
public sealed class CurrenciesData : DataContainerBase
{
    /// <summary>Number of rewards of size 1 that are worth a minute of trade.</summary>
    private const int RewardsAMinute = 2;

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
    /// Coins that a player of this level earns per minute by trading. All prices and rewards are balanced against it:
    /// rewards that scale with the level use the same factor, and a test checks how many minutes of income the others are
    /// worth.
    /// </summary>
    public float GetCoinsAMinute(int level)
    {
        var levelFactor = GetDataByLevel(level)?.LevelRewardMultCoins ?? 0;
        return RewardsAMinute * GetDefaultCurrencyAmountForSmartMode(GameData.REGULAR_COINS) * levelFactor;
    }

    public void ShowInfo(string id)
    {
        if (GetDataById(id) is { } row)
            Log.Info($"{row}; ");
    }
}

/// <summary>Each row has data for a currency, for a player level, or for both, which are then unrelated.</summary>
public sealed record CurrenciesScheme
{
    [Unique]
    [Refers(ReferenceKind.Currency)]
    public string CurrencyID { get; init; } = "";

    public int BasePrice { get; init; }

    /// <summary>First player level at which customers ask for it. They stop at <see cref="UnusedLevel"/>.</summary>
    public int UnlockLevel { get; init; }

    public int UnusedLevel { get; init; }

    /// <summary>1 or more for goods. Only used by the tests, which check that goods can be made and sold.</summary>
    public int Tier { get; init; }

    /// <summary>Amount in a reward of size 1.</summary>
    public float SRValue { get; init; }

    /// <summary>Name of the column with the factor by which such rewards grow with the level.</summary>
    [Refers(ReferenceKind.RewardColumn)]
    public string SRMult { get; init; } = "";

    public int LevelNum { get; init; }

    /// <summary>Grows like the player's income, see <see cref="CurrenciesData.GetCoinsAMinute"/>.</summary>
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

    /// <summary>
    /// The building that makes this currency useless when it reaches <see cref="UnusedBuildingLvL"/>. With level 0 that
    /// never happens.
    /// </summary>
    [Refers(ReferenceKind.Building)]
    public string UnusedBuildingID { get; init; } = "";

    public int UnusedBuildingLvL { get; init; }

    public override string ToString() => $"CurrencyID: {CurrencyID}, UnlockLevel: {UnlockLevel}, UnusedLevel: {UnusedLevel}; "
        + $"UnusedBuildingID: {UnusedBuildingID}; UnusedBuildingLvL: {UnusedBuildingLvL}; "
        + $"LevelRewardMultTier2: {LevelRewardMultTier2}";
}
