using Game.Tables;

namespace Game.Workshops;

/// <summary>The material in the stock of workshops.</summary>
public static class WorkshopInput
{
    /// <summary>Returns how many products the material is sufficient for.</summary>
    public static long CountProducts(GameEntity entity)
    {
        var materials = GetMaterials(entity);
        var productCount = long.MaxValue;
        foreach (var material in materials)
        {
            var requiredAmount = material.RequiredCurrency.Amount;
            var storedAmount = GetStock(entity)[material.RequiredCurrency.Id].AccumulatedProgressAmount;
            productCount = Math.Min(productCount, requiredAmount > 0 ? storedAmount / requiredAmount : 0);
        }

        return materials.Count > 0 ? productCount : 0;
    }

    /// <summary>Returns the material that is missing until there is this amount of the product on the pile.</summary>
    public static CurrencyAmount[] GetMissingMaterial(GameEntity entity, long amount)
    {
        var level = entity.Building.Level;
        var amountAtOnce = entity.ProductionCurrency.Data.ProduceValue(level)?.Amount ?? 1;
        var productCount = (long)Math.Ceiling((double)(amount - CountFinished(entity)) / amountAtOnce);
        return [.. GetMaterials(entity).Select(static material => material.RequiredCurrency)
            .Select(GetMissingAmount).Where(static missing => missing.Amount > 0)];

        CurrencyAmount GetMissingAmount(CurrencyAmount required)
        {
            var storedAmount = GetStock(entity)[required.Id].AccumulatedProgressAmount;
            return new CurrencyAmount(required.Currency, required.Amount * productCount - storedAmount);
        }
    }

    /// <summary>Whether there are neither products on the pile nor enough material for one.</summary>
    public static bool IsIdle(GameEntity entity) => CountFinished(entity) == 0 && CountProducts(entity) == 0;

    /// <summary>Removes the material for one product.</summary>
    public static void Consume(GameEntity entity)
    {
        foreach (var material in GetMaterials(entity))
            GetStock(entity).Add(material.RequiredCurrency.Id, -material.RequiredCurrency.Amount);
    }

    /// <summary>Sets the capacities for the material that is needed at the building's level.</summary>
    public static void SetCapacities(GameEntity entity) => GetStock(entity).SetCapacities(
        GetMaterials(entity).Select(static material => (material.RequiredCurrency.Currency!, material.Capacity)));

    private static long CountFinished(GameEntity entity) => entity.ProductionCurrency.Data.CollectionZone.StockZone
        ?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0;

    private static Stock GetStock(GameEntity entity) => entity.ResourceConverter.Data.Stock;

    /// <summary>Returns the material for one product at the building's level.</summary>
    private static IReadOnlyList<ProductionCurrencyConvertData> GetMaterials(GameEntity entity)
    {
        if (!entity.HasResourceConverter)
            return [];

        var level = entity.Building.Level;
        var levelData = level > 0 ? entity.ResourceConverter.Data.GetDataByBuildingLevel(level) : null;
        return levelData?.RequiredCurrency ?? [];
    }
}
