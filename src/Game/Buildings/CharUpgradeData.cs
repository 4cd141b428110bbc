using Game.Tables;

namespace Game.Buildings;

/// <summary>
/// Table of the workers' damage and the resources that they may carry. The nth row of a building is for its level n.
/// </summary>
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
        _botDamage ??= GroupByBuilding(static row => row.ObjDamage);

    public IReadOnlyDictionary<string, List<string>> GetBotAllowedResources() =>
        _botAllowedResources ??= GroupByBuilding(static row => row.AllowedResAdd);

    private Dictionary<string, List<T>> GroupByBuilding<T>(Func<CharUpgradeScheme, T> cell) => CharUpgradeTableData
        .GroupBy(static row => row.BuildingID, cell).ToDictionary(static rows => rows.Key, static rows => rows.ToList());
}

public sealed record CharUpgradeScheme
{
    [Refers(ReferenceKind.Building)]
    public string BuildingID { get; init; } = "";

    /// <summary>Damage to harvestable objects such as trees and rocks.</summary>
    public float ObjDamage { get; init; }

    [Refers(ReferenceKind.Currency)]
    public string AllowedResAdd { get; init; } = "";
}
