using Game.Goods;
using Game.Tables;

namespace Game.Battle;

/// <summary>
/// The enemy's islands in the order in which they are taken. An island is known by the number of its row, from 0. After the
/// last one the first comes again.
/// </summary>
public sealed class IslandsData : DataContainerBase
{
    private readonly List<string> _sceneOrder = [];

    /// <summary>The first row that leads to a known island, or -1.</summary>
    private int _firstReturn;

    public List<IslandsScheme> TableData { get; } = [];

    public IReadOnlyList<string> SceneOrder => _sceneOrder;

    public override void ApplyData()
    {
        _sceneOrder.Clear();
        _sceneOrder.AddRange(TableData.Select(static row => row.IslandScene).Where(static scene => scene.Length > 0));
        var known = new HashSet<string>();
        _firstReturn = _sceneOrder.FindIndex(scene => !known.Add(scene));
    }

    /// <summary>Raiders are back where they had been driven away, and the player should hear of it.</summary>
    public bool IsNewsOfReturn(int index) => index == _firstReturn;

    public IslandsScheme? GetSchemeByIndex(int index) => TableData.ElementAtOrDefault(index);

    public string GetCastleIcon(int index) => GetSchemeByIndex(index)?.CastleIcon ?? "";

    public bool GetCastleIsHard(int index) => GetSchemeByIndex(index)?.IsHard ?? false;

    public float GetEnemyHpMultiplier(int levelIndex) =>
        GetSchemeByIndex(levelIndex)?.EnemyHPMultiplier is > 0 and var factor ? factor : 1;

    public float GetEnemyAttackMultiplier(int levelIndex) =>
        GetSchemeByIndex(levelIndex)?.EnemyAttackMultiplier is > 0 and var factor ? factor : 1;

    public int GetForceRemoveUnits(int levelIndex) => GetSchemeByIndex(levelIndex)?.ForceRemoveUnits ?? 0;

    public static int GetCurrencyAmountValueByStarsCount(int starsCount, int currencyIndex, IslandsScheme row) =>
        row.Rewards.ElementAtOrDefault(currencyIndex)?.GetAmount(starsCount) ?? 0;

    /// <summary>Beyond the table the last island pays.</summary>
    public List<CurrencyAmount> GetRewardByStarsCount(int index, int starsCount)
    {
        var reward = new List<CurrencyAmount>();
        if (TableData.Count == 0)
            return reward;
        foreach (var slot in TableData[Math.Min(index, TableData.Count - 1)].Rewards)
        {
            if (slot.Currency.Length == 0 || slot.GetAmount(starsCount) is not (> 0 and var amount))
                continue;
            if (GameData.DeserializeCurrencyAmount(slot.Currency, amount) is { } bound)
                reward.Add(bound);
            else
                Log.Error($"GetRewardByStarsCount potential error data for index = {index}, starsCount = {starsCount}");
        }

        return reward;
    }
}

public sealed record IslandsScheme
{
    public int IslandId { get; init; }

    /// <summary>A row without a scene would shift the numbers of all islands below it.</summary>
    public string IslandScene { get; init; } = "";

    public string CastleIcon { get; init; } = "";

    public bool IsHard { get; init; }

    [Column("Rewards")]
    public IslandReward[] Rewards { get; } = [new(), new(), new()];

    /// <summary>0 changes nothing, like 1.</summary>
    public float EnemyHPMultiplier { get; init; }

    /// <inheritdoc cref="EnemyHPMultiplier"/>
    public float EnemyAttackMultiplier { get; init; }

    /// <summary>With this strength, his soldiers' included, one begins to win. Who has far less is warned before he sails.</summary>
    public float ArmyPower { get; init; }

    /// <summary>So many raiders, those nearest to the castle, aren't there.</summary>
    public int ForceRemoveUnits { get; init; }

    [Refers(To.LootCollection)]
    public string RewardLootCollection { get; init; } = "";
}

/// <summary>So much of a currency for a win with 0, 1, 2 or 3 stars.</summary>
public sealed record IslandReward
{
    [Column("RewardCurrency#")]
    [Refers(To.Currency)]
    public string Currency { get; init; } = "";

    [Column("RC#_Stars_0")]
    public int Stars0 { get; init; }

    [Column("RC#_Stars_1")]
    public int Stars1 { get; init; }

    [Column("RC#_Stars_2")]
    public int Stars2 { get; init; }

    [Column("RC#_Stars_3")]
    public int Stars3 { get; init; }

    public int GetAmount(int starsCount) =>
        starsCount switch { 0 => Stars0, 1 => Stars1, 2 => Stars2, 3 => Stars3, _ => 0 };

    /// <summary>Lies beside the castle.</summary>
    public int GetPrize() => Stars3 / 2;

    /// <summary>For whoever looks around.</summary>
    public int GetFind() => Math.Max(8, Stars3 / 10);
}
