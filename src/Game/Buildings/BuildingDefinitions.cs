/*
 * Each kind of data has an export method, which builds rows from the definitions in GameData, and
 * an apply method, which writes rows back into them. Applying changes the existing definition
 * objects and creates no buildings. Both apply methods compare old and new prices and only log
 * differences; the new price is used anyway.
 */
using Game.Tables;

namespace Game.Buildings;

/// <summary>Converts the building definitions to and from the lists that a remote configuration contains.</summary>
internal static class BuildingDefinitions
{
    /// <summary>
    /// The rows refer to the definitions' own lists, not to copies, so a later change of a
    /// definition also shows in rows exported before.
    /// </summary>
    public static IReadOnlyList<BuildingDataJson> GetExportBuildingsData(GameData gameData) =>
        [.. gameData.GetBuildingData().Select(static building => new BuildingDataJson
        {
            Id = building.Id,
            PricesBuild = building.PricesBuild,
            AddCurrencyOnBuild = building.AddCurrencyOnBuild,
            RequiredBuildings = building.RequiredBuildings,
            MaxLevel = building.MaxLevel,
            BuildTime = building.BuildTime,
        })];

    /// <summary>Updates the definitions. Those that aren't in the list keep their values, and unknown ids are ignored.</summary>
    public static void ApplyBuildingsData(GameData gameData, IReadOnlyList<BuildingDataJson> rows)
    {
        foreach (var row in rows)
        {
            if (gameData.GetBuildingData(row.Id) is not { } building)
                continue;

            var price = gameData.DeserializeCurrencyAmounts(row.PricesBuild);
            // Has to come before SetPriceBuild: PricesBuild exposes the list that the setter
            // refills, so afterwards the new price would be compared with itself.
            WarnIfPriceDiffers(row.Id, building.PricesBuild, price);

            building.SetPriceBuild(price);
            building.SetAddCurrencyOnBuild(gameData.DeserializeCurrencyAmounts(row.AddCurrencyOnBuild));
            building.SetRequiredBuildings(row.RequiredBuildings, gameData);
            building.SetMaxLevel(row.MaxLevel);
            building.SetBuildTime(row.BuildTime);
        }
    }

    public static IReadOnlyList<BuildingUpgradeDataJsonImport> GetExportBuildingsUpgradeData(GameData gameData) =>
        [.. gameData.GetUpgradeBuildingData().Select(static building => new BuildingUpgradeDataJsonImport
        {
            Id = building.Id,
            ResourceLevels = building.ResourceLevels
                .ToDictionary(static entry => entry.Key, static entry => ToJson(entry.Value)),
        })];

    private static UpgradeBuildingJson ToJson(UpgradeBuilding upgrade) => new()
    {
        BuildTime = upgrade.BuildTime,
        UpgradePrices = upgrade.UpgradePrices,
        AddCurrencyOnUpgrade = upgrade.AddCurrencyOnUpgrade,
        RequiredBuildings = upgrade.RequiredBuildings,
    };

    /// <summary>
    /// Goes through the definitions rather than the rows, so unknown ids are ignored and, of
    /// several rows with the same id, the first counts. Definitions without a row keep their
    /// levels.
    /// </summary>
    public static void ApplyBuildingsUpgradeData(GameData gameData, IReadOnlyList<BuildingUpgradeDataJsonImport> rows)
    {
        foreach (var building in gameData.GetUpgradeBuildingData())
        {
            if (rows.FirstOrDefault(row => row.Id == building.Id) is not { } row)
                continue;

            // Keeps the old entries, since they are compared after SetResourceLevels has put the
            // new ones in place.
            var tableLevels = building.ResourceLevels.ToArray();
            building.SetResourceLevels(row.ResourceLevels, gameData);
            foreach (var (level, tableLevel) in tableLevels)
            {
                // Levels that the new data lacks are passed over, and levels that only it has
                // aren't compared either.
                if (building.ResourceLevels.TryGetValue(level, out var newLevel))
                    WarnIfPriceDiffers($"{building.Id} level {level}", tableLevel.UpgradePrices, newLevel.UpgradePrices);
            }
        }
    }

    /// <summary>
    /// Logs a warning if a price differs from the one in the full building table, which this configuration overrides.
    /// </summary>
    /// <param name="subject">What the price is for. Only used in the message.</param>
    private static void WarnIfPriceDiffers(string subject, IReadOnlyList<CurrencyAmount> tablePrice,
        IReadOnlyList<CurrencyAmount> price)
    {
        // SequenceEqual compares by position, so the same amounts in a different order also cause
        // a warning. The comparer has no hash function, so it can't be used for sets or
        // dictionaries.
        var comparer = EqualityComparer<CurrencyAmount>.Create(static (a, b) => a!.IsAmountEquivalent(b!));
        if (tablePrice.SequenceEqual(price, comparer))
            return;

        Log.Warning($"{subject} costs {string.Join(", ", price)}, but in the full building table "
            + string.Join(", ", tablePrice));
    }
}
