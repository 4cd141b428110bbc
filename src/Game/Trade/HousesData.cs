using Game.Tables;

namespace Game.Trade;

/// <summary>Table of the price multipliers for customers, by house and level.</summary>
public sealed class HousesData : DataContainerBase
{
    private Dictionary<string, List<float>>? _botPurchaseMult;

    public List<HousesScheme> HousesTableData { get; } = [];

    public override void ApplyData()
    {
        HousesTableData.RemoveAll(static row => row.BuildingID.Length == 0);
        _botPurchaseMult = null;
    }

    public IReadOnlyDictionary<string, List<float>> GetBotPurchaseMult() => _botPurchaseMult ??= HousesTableData
        .GroupBy(static row => row.BuildingID, static row => row.PurchaseMult)
        .ToDictionary(static rows => rows.Key, static rows => rows.ToList());

    public int GetMaxLevel(string buildingId) =>
        HousesTableData.Where(row => row.BuildingID == buildingId).Select(static row => row.Lv).DefaultIfEmpty().Max();

    /// <summary>Returns the multiplier of a house. Missing levels use its last row, and houses without rows use 1.</summary>
    public float GetBuildingsPurchaseMult(string buildingId, int level)
    {
        var rows = HousesTableData.Where(row => row.BuildingID == buildingId).DistinctBy(static row => row.Lv).ToArray();
        var levelRow = Array.Find(rows, row => row.Lv == level) ?? rows.LastOrDefault();
        return levelRow?.PurchaseMult ?? 1;
    }
}

public sealed record HousesScheme
{
    [Refers(ReferenceKind.Building)]
    public string BuildingID { get; init; } = "";

    public int Lv { get; init; }

    public float PurchaseMult { get; init; }
}
