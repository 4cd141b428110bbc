using Game.Tables;

namespace Game.Buildings;

/// <summary>How strong the workers of a building are and what they may carry. Its n-th row is its level n.</summary>
public sealed class CharUpgradeData : DataContainerBase
{
    private Dictionary<string, List<float>>? _botDamage;
    private Dictionary<string, List<string>>? _botAllowedResources;

    public List<CharUpgradeScheme> CharUpgradeTableData { get; } = [];

    public override void ApplyData()
    {
        CharUpgradeTableData.RemoveAll(static row => row.BuildingID.Length == 0);
        _botDamage = null;
        _botAllowedResources = null;
    }

    public IReadOnlyDictionary<string, List<float>> GetBotDamageData() =>
        _botDamage ??= ByBuilding(static row => row.ObjDamage);

    public IReadOnlyDictionary<string, List<string>> GetBotAllowedResources() =>
        _botAllowedResources ??= ByBuilding(static row => row.AllowedResAdd);

    private Dictionary<string, List<T>> ByBuilding<T>(Func<CharUpgradeScheme, T> cell) => CharUpgradeTableData
        .GroupBy(static row => row.BuildingID, cell).ToDictionary(static rows => rows.Key, static rows => rows.ToList());
}

public sealed record CharUpgradeScheme
{
    [Refers(To.Building)]
    public string BuildingID { get; init; } = "";

    /// <summary>Damage to trees, rocks and the like.</summary>
    public float ObjDamage { get; init; }

    [Refers(To.Currency)]
    public string AllowedResAdd { get; init; } = "";
}
