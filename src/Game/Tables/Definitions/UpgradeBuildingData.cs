namespace Game.Tables;

/// <summary>The upgrades of a building. The key is the level below: 3 is the upgrade from level 3 to level 4.</summary>
public sealed class UpgradeBuildingData : Definition
{
    public const string NameEnd = "UpgradeData";

    private readonly Dictionary<int, UpgradeBuilding> _resourceLevels = [];

    public string Id => Name;

    public IReadOnlyDictionary<int, UpgradeBuilding> ResourceLevels => _resourceLevels;

    public bool HasDataForLevel(int level, out UpgradeBuilding? data) => _resourceLevels.TryGetValue(level, out data);

    public UpgradeBuilding GetDataForLevel(int level) => _resourceLevels[level];

    public void SetResourceLevels(IReadOnlyDictionary<int, UpgradeBuildingJson> resourceLevels, GameData gameData)
    {
        _resourceLevels.Clear();
        foreach (var (level, upgrade) in resourceLevels)
            _resourceLevels.Add(level, new UpgradeBuilding(upgrade, gameData));
    }
}

public sealed class UpgradeBuilding
{
    public UpgradeBuilding(UpgradeBuildingJson upgrade, GameData gameData)
    {
        BuildTime = upgrade.BuildTime;
        UpgradePrices = gameData.DeserializeCurrencyAmounts(upgrade.UpgradePrices);
        AddCurrencyOnUpgrade = gameData.DeserializeCurrencyAmounts(upgrade.AddCurrencyOnUpgrade);
        RequiredBuildings = [.. upgrade.RequiredBuildings.Select(required => required.WithDefinition(gameData))];
    }

    /// <summary>Construction time in seconds. With 0 the upgrade is finished at once.</summary>
    public int BuildTime { get; }

    public IReadOnlyList<CurrencyAmount> UpgradePrices { get; }

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnUpgrade { get; }

    public IReadOnlyList<RequiredBuildingData> RequiredBuildings { get; }
}

/// <summary>An upgrade as it is stored in tables, with ids instead of definitions.</summary>
public sealed record UpgradeBuildingJson
{
    public int BuildTime { get; init; }

    public IReadOnlyList<CurrencyAmount> UpgradePrices { get; init; } = [];

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnUpgrade { get; init; } = [];

    public IReadOnlyList<RequiredBuildingData> RequiredBuildings { get; init; } = [];
}
