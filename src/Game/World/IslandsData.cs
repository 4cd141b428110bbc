using Game.Tables;

namespace Game.World;

/// <summary>
/// The islands of the enemy, in the order in which they are captured. They are identified by their row index, starting with
/// 0. After the last one, the first one follows again.
/// </summary>
public sealed class IslandsData : DataContainerBase
{
    private readonly List<string> _sceneOrder = [];

    /// <summary>Index of the first row with a scene that has appeared before, or -1.</summary>
    private int _firstRepetition;

    public List<IslandsScheme> TableData { get; } = [];

    public IReadOnlyList<string> SceneOrder => _sceneOrder;

    public override void ApplyData()
    {
        _sceneOrder.Clear();
        _sceneOrder.AddRange(TableData.Select(static row => row.IslandScene).Where(static scene => scene.Length > 0));
        var knownScenes = new HashSet<string>();
        _firstRepetition = _sceneOrder.FindIndex(scene => !knownScenes.Add(scene));
    }

    /// <summary>Whether this is the first island that the raiders have recaptured. The player is told about it.</summary>
    public bool IsFirstRecapturedIsland(int index) => index == _firstRepetition;

    public IslandsScheme? GetSchemeByIndex(int index) => TableData.ElementAtOrDefault(index);

    public string GetCastleIcon(int index) => GetSchemeByIndex(index)?.CastleIcon ?? "";

    public bool GetCastleIsHard(int index) => GetSchemeByIndex(index)?.IsHard ?? false;

    public float GetEnemyHpMultiplier(int levelIndex) => GetValidMultiplier(GetSchemeByIndex(levelIndex)?.EnemyHPMultiplier);

    public float GetEnemyAttackMultiplier(int levelIndex) =>
        GetValidMultiplier(GetSchemeByIndex(levelIndex)?.EnemyAttackMultiplier);

    public int GetForceRemoveUnits(int levelIndex) => GetSchemeByIndex(levelIndex)?.ForceRemoveUnits ?? 0;

    public static string? GetCurrencyTypeByIndex(int currencyIndex, IslandsScheme row) =>
        row.Rewards.ElementAtOrDefault(currencyIndex)?.Currency;

    public static int GetCurrencyAmountValueByStarsCount(int starsCount, int currencyIndex, IslandsScheme row) =>
        row.Rewards.ElementAtOrDefault(currencyIndex)?.GetAmount(starsCount) ?? 0;

    /// <summary>
    /// Returns the rewards for this number of stars. Islands beyond the table have the rewards of the last row.
    /// </summary>
    public List<CurrencyAmount> GetRewardByStarsCount(int index, int starsCount)
    {
        var reward = new List<CurrencyAmount>();
        if (TableData.Count == 0)
            return reward;

        foreach (var slot in TableData[Math.Min(index, TableData.Count - 1)].Rewards)
        {
            var amount = slot.GetAmount(starsCount);
            if (slot.Currency.Length == 0 || amount <= 0)
                continue;

            if (GameData.DeserializeCurrencyAmount(slot.Currency, amount) is { } currencyAmount)
                reward.Add(currencyAmount);
            else
                Log.Error($"GetRewardByStarsCount potential error data for index = {index}, starsCount = {starsCount}");
        }

        return reward;
    }

    /// <summary>Returns 1 for islands without a multiplier.</summary>
    private static float GetValidMultiplier(float? multiplier) => multiplier is > 0 ? multiplier.Value : 1;
}

public sealed record IslandsScheme
{
    public int IslandId { get; init; }

    /// <summary>Must not be empty, or the indices of all following islands would be wrong.</summary>
    public string IslandScene { get; init; } = "";

    public string CastleIcon { get; init; } = "";

    public bool IsHard { get; init; }

    [Column("Rewards")]
    public IslandReward[] Rewards { get; } = [new(), new(), new()];

    /// <summary>0 has no effect, like 1.</summary>
    public float EnemyHPMultiplier { get; init; }

    /// <inheritdoc cref="EnemyHPMultiplier"/>
    public float EnemyAttackMultiplier { get; init; }

    /// <summary>
    /// Power that the hero and his soldiers need to have a chance of winning. Players with far less are warned before they
    /// leave.
    /// </summary>
    public float ArmyPower { get; init; }

    /// <summary>
    /// Number of enemies that are removed to make the island easier, starting with those nearest to the castle.
    /// </summary>
    public int ForceRemoveUnits { get; init; }

    [Refers(ReferenceKind.LootCollection)]
    public string RewardLootCollection { get; init; } = "";
}

/// <summary>Amounts of a currency for 0 to 3 stars.</summary>
public sealed record IslandReward
{
    [Column("RewardCurrency#")]
    [Refers(ReferenceKind.Currency)]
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

    /// <summary>Returns the amount in the chest beside the castle.</summary>
    public int GetCastleChestAmount() => Stars3 / 2;

    /// <summary>Returns the amount in each of the other chests on the island.</summary>
    public int GetOtherChestAmount() => Math.Max(8, Stars3 / 10);
}
