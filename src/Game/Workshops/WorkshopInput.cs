using Game.Tables;

namespace Game.Workshops;

/// <summary>The material in the stock of workshops.</summary>
public static class WorkshopInput
{
    /// <summary>Returns how many products the material is sufficient for.</summary>
    public static long CountProducts(GameEntity entity)
    {
        var needs = GetMaterial(entity);
        var min = long.MaxValue;
        foreach (var need in needs)
        {
            var stored = GetStock(entity)[need.RequiredCurrency.Id].AccumulatedProgressAmount;
            min = Math.Min(min, need.RequiredCurrency.Amount > 0 ? stored / need.RequiredCurrency.Amount : 0);
        }

        return needs.Count > 0 ? min : 0;
    }

    /// <summary>Returns the material that is missing until there is this amount of the product on the pile.</summary>
    public static CurrencyAmount[] FindLack(GameEntity entity, long amount)
    {
        var made = entity.ProductionCurrency.Data.ProduceValue(entity.BuildingView.BuildingView.Level)?.Amount ?? 1;
        var products = (long)Math.Ceiling((double)(amount - CountFinished(entity)) / made);
        return [.. GetMaterial(entity).Select(static need => need.RequiredCurrency)
            .Select(need => new CurrencyAmount(need.Currency,
                need.Amount * products - GetStock(entity)[need.Id].AccumulatedProgressAmount))
            .Where(static lack => lack.Amount > 0)];
    }

    /// <summary>Whether there are neither products on the pile nor enough material for one.</summary>
    public static bool IsIdle(GameEntity entity) => CountFinished(entity) == 0 && CountProducts(entity) == 0;

    public static void Consume(GameEntity entity)
    {
        foreach (var need in GetMaterial(entity))
            GetStock(entity).Add(need.RequiredCurrency.Id, -need.RequiredCurrency.Amount);
    }

    /// <summary>Sets the capacities for the material that is needed at the building's level.</summary>
    public static void SetCapacities(GameEntity entity) => GetStock(entity).SetCapacities(
        GetMaterial(entity).Select(static need => (need.RequiredCurrency.Currency!, need.Capacity)));

    private static long CountFinished(GameEntity entity) => entity.ProductionCurrency.Data.CollectionZone.StockZone
        ?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0;

    private static Stock GetStock(GameEntity entity) => entity.ResourceConverter.Data.Stock;

    private static IReadOnlyList<ProductionCurrencyConvertData> GetMaterial(GameEntity entity) =>
        entity is { HasResourceConverter: true, BuildingView.BuildingView.Level: > 0 and var level }
            ? entity.ResourceConverter.Data.GetDataByBuildingLevel(level)?.RequiredCurrency ?? []
            : [];
}
