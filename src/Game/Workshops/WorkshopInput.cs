using Game.Goods;

namespace Game.Workshops;

/// <summary>The material that waits in workshops: each product takes its share.</summary>
public static class WorkshopInput
{
    /// <summary>How many products it is enough for.</summary>
    public static long CountProducts(GameEntity entity)
    {
        var (needs, least) = (Needs(entity), long.MaxValue);
        foreach (var need in needs)
        {
            var held = StockOf(entity)[need.RequiredCurrency.Id].AccumulatedProgressAmount;
            least = Math.Min(least, need.RequiredCurrency.Amount > 0 ? held / need.RequiredCurrency.Amount : 0);
        }

        return needs.Count > 0 ? least : 0;
    }

    /// <summary>What is still to be brought until so much of its product lies there.</summary>
    public static CurrencyAmount[] FindLack(GameEntity entity, long amount)
    {
        var made = entity.ProductionCurrency.Data.ProduceValue(entity.BuildingView.BuildingView.Level)?.Amount ?? 1;
        var products = (long)Math.Ceiling((double)(amount - CountFinished(entity)) / made);
        return [.. Needs(entity).Select(static need => need.RequiredCurrency)
            .Select(need => new CurrencyAmount(need.Currency,
                need.Amount * products - StockOf(entity)[need.Id].AccumulatedProgressAmount))
            .Where(static lack => lack.Amount > 0)];
    }

    /// <summary>Nothing lies there to be fetched, and nothing will before somebody brings material.</summary>
    public static bool IsIdle(GameEntity entity) => CountFinished(entity) == 0 && CountProducts(entity) == 0;

    public static void Consume(GameEntity entity)
    {
        foreach (var need in Needs(entity))
            StockOf(entity).Add(need.RequiredCurrency.Id, -need.RequiredCurrency.Amount);
    }

    /// <summary>Makes room for what is needed at the level of the building.</summary>
    public static void SetCapacities(GameEntity entity) => StockOf(entity).SetCapacities(
        Needs(entity).Select(static need => (need.RequiredCurrency.Currency!, need.Capacity)));

    private static long CountFinished(GameEntity entity) => entity.ProductionCurrency.Data.CollectionZone.StockZone
        ?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0;

    private static Stock StockOf(GameEntity entity) => entity.ResourceConverter.Data.Stock;

    private static IReadOnlyList<ProductionCurrencyConvertData> Needs(GameEntity entity) =>
        entity is { HasResourceConverter: true, BuildingView.BuildingView.Level: > 0 and var level }
            ? entity.ResourceConverter.Data.GetDataByBuildingLevel(level)?.RequiredCurrency ?? []
            : [];
}
