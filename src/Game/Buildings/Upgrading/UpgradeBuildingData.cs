/*
 * Holds the steps by which a building rises: build time, prices, currencies added and required
 * buildings. SetResourceLevels turns the table form into UpgradeBuilding objects, whose
 * constructor fills its own lists through BuildingLists and looks up required buildings by id.
 * Readers then ask with the level that the building has now, and a missing key means that there is
 * no step from that level.
 */
using Game.Goods;
using Game.Tables;

namespace Game.Buildings;

/// <summary>The steps of a building above its first level. The step with key 3 leads from level 3 to level 4.</summary>
public sealed class UpgradeBuildingData : Definition
{
    public const string NameEnd = "UpgradeData";

    private readonly Dictionary<int, UpgradeBuilding> _resourceLevels = [];

    public string Id => Name;

    public IReadOnlyDictionary<int, UpgradeBuilding> ResourceLevels => _resourceLevels;

    /// <summary>
    /// If there is no step for the level, the result is false and data is null.
    /// </summary>
    public bool HasDataForLevel(int level, out UpgradeBuilding? data) => _resourceLevels.TryGetValue(level, out data);

    /// <summary>
    /// Throws KeyNotFoundException if the level has no step, so use HasDataForLevel where that can
    /// happen.
    /// </summary>
    public UpgradeBuilding GetDataForLevel(int level) => _resourceLevels[level];

    /// <summary>
    /// Replaces all steps instead of merging them: a level that is absent from the new table is
    /// gone afterwards. UpgradeBuilding objects that were fetched earlier are not updated. Required
    /// buildings are looked up during this call, so gameData must already be able to find them.
    /// </summary>
    public void SetResourceLevels(IReadOnlyDictionary<int, UpgradeBuildingJson> resourceLevels, GameData gameData)
    {
        _resourceLevels.Clear();
        foreach (var (level, step) in resourceLevels)
            _resourceLevels.Add(level, new UpgradeBuilding(step, gameData));
    }
}

public sealed class UpgradeBuilding
{
    private readonly List<CurrencyAmount> _upgradePrices = [];
    private readonly List<CurrencyAmount> _addCurrencyOnUpgrade = [];
    private readonly List<RequiredBuildingData> _requiredBuildings = [];

    public UpgradeBuilding(UpgradeBuildingJson step, GameData gameData)
    {
        BuildTime = step.BuildTime;
        _upgradePrices.ReplaceBy(gameData.DeserializeCurrencyAmounts(step.UpgradePrices));
        _addCurrencyOnUpgrade.ReplaceBy(gameData.DeserializeCurrencyAmounts(step.AddCurrencyOnUpgrade));
        _requiredBuildings.ReplaceBy(step.RequiredBuildings, gameData);
    }

    /// <summary>Seconds; 0 upgrades at once.</summary>
    public int BuildTime { get; }

    public IReadOnlyList<CurrencyAmount> UpgradePrices => _upgradePrices;

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnUpgrade => _addCurrencyOnUpgrade;

    public IReadOnlyList<RequiredBuildingData> RequiredBuildings => _requiredBuildings;
}

/// <summary>A step as it is written in tables, before its ids are looked up.</summary>
public sealed record UpgradeBuildingJson
{
    public int BuildTime { get; init; }

    /// <summary>
    /// A list that isn't set stays empty instead of null, so the UpgradeBuilding constructor can go
    /// through it without a check.
    /// </summary>
    public IReadOnlyList<CurrencyAmount> UpgradePrices { get; init; } = [];

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnUpgrade { get; init; } = [];

    public IReadOnlyList<RequiredBuildingData> RequiredBuildings { get; init; } = [];
}

internal static class BuildingLists
{
    /// <summary>Copies: what is paid off a building's price must not make it cheaper for good.</summary>
    public static void ReplaceBy(this List<CurrencyAmount> own, IEnumerable<CurrencyAmount> amounts)
    {
        // ToArray runs the query before Clear. If amounts is read from this same list, clearing
        // first would leave nothing to copy: two prices would become none.
        var copies = amounts.Select(static amount => new CurrencyAmount(amount.Currency, amount.Amount)).ToArray();
        own.Clear();
        own.AddRange(copies);
    }

    public static void ReplaceBy(this List<RequiredBuildingData> own, IEnumerable<RequiredBuildingData> buildings,
        GameData gameData)
    {
        // Makes new entries with Building filled in, so those from the table stay as they are. As
        // above, the query has to finish before the list is cleared.
        var bound = buildings.Select(required => new RequiredBuildingData
        {
            BuildingId = required.BuildingId,
            Building = gameData.GetBuildingData(required.BuildingId),
            Level = required.Level,
        }).ToArray();
        own.Clear();
        own.AddRange(bound);
    }
}
