using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.Workshops;

namespace Game.UiViews;

/// <param name="Caption">Localization key of the name.</param>
/// <param name="More">
/// The increase, for captions such as "More room" and for values to which other buildings contribute as well. It is shown
/// instead of <paramref name="After"/>.
/// </param>
public readonly record struct LevelGain(string Caption, string Before, string After, string? More = null);

/// <summary>Compares what a building does at two successive levels.</summary>
public sealed class LevelImprovements(IBuildingsProvider buildingsProvider, GameData gameData, ILocalizationProvider localization)
{
    /// <summary>Smallest difference between two values that is shown.</summary>
    private const float MinChange = 0.1f;

    /// <summary>
    /// Returns the improvements since the previous level, for the card of the building. It is empty if the level has its own
    /// description.
    /// </summary>
    public IEnumerable<LevelGain> Of(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        return building.Level <= 1 || building.HasOverrideDescription(out _)
            ? []
            : new[]
            {
                GetCapacity(entity, building.Level), GetProduction(entity, building.Level), GetStrength(building, building.Level),
                GetPrices(entity, building.Level),
            }.OfType<LevelGain>();
    }

    /// <summary>Returns all improvements of a level, the most important first.</summary>
    /// <param name="level">The level to compare with the one before. The building may not have reached it yet.</param>
    public IEnumerable<LevelGain> Of(GameEntity entity, int level)
    {
        if (level <= 1)
            yield break;

        foreach (var gain in GetUnlocks(entity, level).Where(static gain => gain.After.Length > 0))
            yield return gain;
        if (GetProduction(entity, level) is { } production)
            yield return production;
        if (GetStrength(entity.BuildingView.BuildingView, level) is { } strength)
            yield return strength;
        if (GetOrders(entity, level) is { } orders)
            yield return orders;
        if (GetCustomers(entity, level) is { } customers)
            yield return customers;
        foreach (var gain in GetGoods(entity, level).Where(static gain => gain.Before != gain.After))
            yield return gain;
        if (GetPrices(entity, level) is { } prices)
            yield return prices;
        if (GetCapacity(entity, level) is { } capacity)
            yield return capacity;
    }

    /// <summary>
    /// Returns a short text about the next level: its most important improvement, without percentages. If there is none, it
    /// names the currency that the upgrade gives.
    /// </summary>
    public string SumOfNext(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        return Of(entity, building.Level + 1).Concat(building.UpgradeData?.GetDataForLevel(building.Level)?.AddCurrencyOnUpgrade
                .Select(static gain => new LevelGain(gain.Currency!.GetCaptionForLocalize(), "", $"+{gain.Amount}")) ?? [])
            .Select(Format).FirstOrDefault("");
    }

    private string Format(LevelGain gain) =>
        localization.Get(gain.Caption) + (gain.After.EndsWith('%') ? "" : $": {gain.More ?? gain.After}");

    /// <summary>Returns the new product of the building, and the upgrades of the hero that it unlocks.</summary>
    private IEnumerable<LevelGain> GetUnlocks(GameEntity entity, int level)
    {
        // Dishes are listed separately.
        if (entity is { HasProductionCurrency: true, HasResourceRecipes: false })
        {
            var production = entity.ProductionCurrency.Data;
            var product = production.ProduceValue(level)?.Id;
            if (product != production.ProduceValue(level - 1)?.Id)
                yield return Name("ui_buildingaccent_goods", [gameData.GetCurrencyData(product)]);
        }

        var id = entity.BuildingView.BuildingView.BuildingData.Id;
        yield return Name("ui_buildingaccent_training", gameData.GetUpgradeSequences()
            .Where(line => line.RequiredBuilding == id && line.RequiredBuildingLevel == level)
            .Select(static line => line.GetCaptionTemplateLocalize()));
    }

    private static LevelGain? GetCapacity(GameEntity entity, int level)
    {
        if (!entity.HasBuildingCollectionZone)
            return null;

        var pile = entity.BuildingCollectionZone.Data;
        long before = pile.MaxResourceAmount(level - 1), after = pile.MaxResourceAmount(level);
        return before < after
            ? new LevelGain("ui_buildingaccent_collection_zone_capacity_increased", before.ToFormatNumber(), after.ToFormatNumber(),
                More: $"+{(after - before).ToFormatNumber()}")
            : null;
    }

    private static LevelGain? GetPrices(GameEntity entity, int level)
    {
        if (!entity.HasSetBotPurchaseMultFromBuildingLevel)
            return null;

        var price = entity.SetBotPurchaseMultFromBuildingLevel.Data;
        return InPercent("ui_buildingaccent_bot_purchase_order_price", price.GetPurchaseMult(1), price.GetPurchaseMult(level - 1),
            price.GetPurchaseMult(level));
    }

    private static LevelGain? GetProduction(GameEntity entity, int level)
    {
        if (!entity.HasProductionCurrency)
            return null;

        var production = entity.ProductionCurrency.Data;
        if (production.GetDataByBuildingLevel(level) is not { } now || production.GetDataByBuildingLevel(level - 1) is not { } before
            || production.GetBase(now.ProduceValue) is not { } first)
        {
            return null;
        }

        return Compare(now.ProduceInterval < before.ProduceInterval
                ? "ui_buildingaccent_production_currency_speed_increased"
                : "ui_buildingaccent_production_currency_amount_increased",
            AmountPerMinute(first), AmountPerMinute(before), AmountPerMinute(now));

        static float AmountPerMinute(ProductionCurrencyLevelData data) => 60 * data.ProduceValue.Amount / data.ProduceInterval;
    }

    private LevelGain? GetStrength(BuildingView building, int level)
    {
        using var _ = buildingsProvider.GetSetBotDamageFromBuildingLevel(out var entities);
        if (entities.Select(static owner => owner.SetBotDamageFromBuildingLevel.Data)
                .FirstOrDefault(data => data.TargetBuildingView == building) is not { } workers)
        {
            return null;
        }

        return Compare("ui_buildingaccent_farmer_upgraded_attack", workers.GetDamageValue(1), workers.GetDamageValue(level - 1),
            workers.GetDamageValue(level));
    }

    private static LevelGain? GetOrders(GameEntity entity, int level)
    {
        if (!entity.HasTradeTent)
            return null;

        int before = LargestOrder(level - 1), after = LargestOrder(level);
        return before < after ? new LevelGain("ui_buildingaccent_orders", $"{before}", $"{after}") : null;

        int LargestOrder(int atLevel) => entity.TradeTent.Data.GetDataByNextBuildingLevel(atLevel)?.ResourceLevelData
            .Select(static good => good.MinMaxOrder.Max).DefaultIfEmpty().Max() ?? 0;
    }

    private static LevelGain? GetCustomers(GameEntity entity, int level)
    {
        int before = CustomerCount(level - 1), after = CustomerCount(level);
        return before < after
            ? new LevelGain("ui_buildingaccent_customers", $"{before}", $"{after}", More: $"+{after - before}")
            : null;

        int CustomerCount(int atLevel) => (entity.HasProductionTraderBot
                ? entity.ProductionTraderBot.Data.GetProductionTraderBotLevelData(atLevel)
                : entity.HasProductionCounterTraderBot
                    ? entity.ProductionCounterTraderBot.Data.GetCharacterSpawnLevelData(atLevel)
                    : null)?.CharacterSpawnData.Count ?? 0;
    }

    /// <summary>
    /// Returns the goods that porters can carry, the recipes, and the numbers of goods that can be traded from this level
    /// on.
    /// </summary>
    private IEnumerable<LevelGain> GetGoods(GameEntity entity, int level)
    {
        var id = entity.BuildingView.BuildingView.BuildingData.Id;
        if (entity.HasSetBotAllowedResourcesFromBuildingLevel)
        {
            var carried = gameData.GetDataBase<CharUpgradeData>().GetBotAllowedResources().GetValueOrDefault(id) ?? [];
            yield return Name("ui_buildingaccent_porters", carried.Skip(level - 1).Take(1).Select(gameData.GetCurrencyData));
        }

        if (entity.HasResourceRecipes)
        {
            var recipes = gameData.GetDataBase<RecipesData>();
            var dishes = recipes.BuildingsRecipeData.GetValueOrDefault(id)?.RecipesByLevel
                .GetValueOrDefault(level) ?? [];
            yield return Name("ui_buildingaccent_dish", dishes.Select(dish => recipes.Recipes[dish.RecipeBld].OutResources?.Currency));
        }

        if (entity.HasResourcesDispose)
        {
            var goods = gameData.GetDataBase<ResDisposeData>().ResDisposeTableData;
            yield return Count("ui_buildingaccent_sells", goods.Count(row => row.SellFromLevel < level),
                goods.Count(row => row.SellFromLevel <= level));
            yield return Count("ui_buildingaccent_buys", goods.Count(row => row.BuyFromLevel < level),
                goods.Count(row => row.BuyFromLevel <= level));
        }

        static LevelGain Count(string caption, int before, int after) => new(caption, $"{before}", $"{after}");
    }

    private LevelGain Name(string caption, IEnumerable<CurrencyData?> goods) =>
        Name(caption, goods.OfType<CurrencyData>().Select(static one => one.GetCaptionForLocalize()));

    private LevelGain Name(string caption, IEnumerable<string> names) =>
        new(caption, "", string.Join(", ", names.Select(name => localization.Get(name))));

    private static LevelGain? Compare(string caption, float first, float before, float now) =>
        MathF.Abs(before - now) > MinChange && MathF.Abs(first - now) > MinChange ? InPercent(caption, first, before, now) : null;

    private static LevelGain InPercent(string caption, float first, float before, float now)
    {
        return new LevelGain(caption, $"+{GetPercent(before)}%", $"+{GetPercent(now)}%");

        // Uses decimals, since 2.1f - 1 is slightly less than 1.1.
        int GetPercent(float value) => (int)(100 * (first == 0 ? (decimal)value : Math.Abs((decimal)value / (decimal)first - 1)));
    }
}
