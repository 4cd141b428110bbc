using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.Workshops;

namespace Game.UiViews;

/// <param name="Caption">Localization key of the name.</param>
/// <param name="Increase">
/// The increase, for captions such as "More room" and for values to which other buildings contribute as well. Short texts
/// contain it instead of <paramref name="After"/>.
/// </param>
public readonly record struct LevelGain(string Caption, string Before, string After, string? Increase = null);

/// <summary>Compares what a building does at two successive levels.</summary>
public sealed class LevelImprovements(IBuildingsProvider buildingsProvider, GameData gameData,
    ILocalizationProvider localizationProvider)
{
    /// <summary>Smallest difference between two values that is shown.</summary>
    private const float MinChange = 0.1f;

    /// <summary>
    /// Returns the improvements since the previous level, for the card of the building. It is empty if the level has its own
    /// description.
    /// </summary>
    public IEnumerable<LevelGain> GetCardImprovements(GameEntity entity)
    {
        var building = entity.Building;
        if (building.Level <= 1 || building.HasOverrideDescription(out _))
            return [];

        return new[]
        {
            GetCapacity(entity, building.Level),
            GetProduction(entity, building.Level),
            GetStrength(building, building.Level),
            GetPrices(entity, building.Level),
        }.OfType<LevelGain>();
    }

    /// <summary>Returns all improvements of a level, the most important first.</summary>
    /// <param name="level">The level to compare with the one before. The building may not have reached it yet.</param>
    public IEnumerable<LevelGain> GetImprovements(GameEntity entity, int level)
    {
        if (level <= 1)
            yield break;

        foreach (var gain in GetUnlocks(entity, level).Where(static gain => gain.After.Length > 0))
            yield return gain;

        if (GetProduction(entity, level) is { } production)
            yield return production;
        if (GetStrength(entity.Building, level) is { } strength)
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
    public string DescribeNextLevel(GameEntity entity)
    {
        var building = entity.Building;
        var addedCurrencies = building.UpgradeData?.GetDataForLevel(building.Level)?.AddCurrencyOnUpgrade ?? [];
        var currencyGains = addedCurrencies
            .Select(static added => new LevelGain(added.Currency!.GetCaptionForLocalize(), "", $"+{added.Amount}"));
        return GetImprovements(entity, building.Level + 1).Concat(currencyGains).Select(Format).FirstOrDefault("");
    }

    private string Format(LevelGain gain)
    {
        var caption = localizationProvider.Get(gain.Caption);
        return gain.After.EndsWith('%') ? caption : $"{caption}: {gain.Increase ?? gain.After}";
    }

    /// <summary>Returns the new product of the building, and the upgrades of the hero that it unlocks.</summary>
    private IEnumerable<LevelGain> GetUnlocks(GameEntity entity, int level)
    {
        // Dishes are listed separately.
        if (entity is { HasProductionCurrency: true, HasResourceRecipes: false })
        {
            var production = entity.ProductionCurrency.Data;
            var product = production.ProduceValue(level)?.Id;
            if (product != production.ProduceValue(level - 1)?.Id)
                yield return ListGoods("ui_buildingaccent_goods", [gameData.GetCurrencyData(product)]);
        }

        var id = entity.Building.BuildingData.Id;
        var unlockedUpgrades = gameData.GetUpgradeSequences()
            .Where(upgrade => upgrade.RequiredBuilding == id && upgrade.RequiredBuildingLevel == level);
        yield return ListNames("ui_buildingaccent_training",
            unlockedUpgrades.Select(static upgrade => upgrade.GetCaptionTemplateLocalize()));
    }

    private static LevelGain? GetCapacity(GameEntity entity, int level)
    {
        if (!entity.HasBuildingCollectionZone)
            return null;

        var pile = entity.BuildingCollectionZone.Data;
        long previousCapacity = pile.MaxResourceAmount(level - 1);
        long capacity = pile.MaxResourceAmount(level);
        if (previousCapacity >= capacity)
            return null;

        return new LevelGain("ui_buildingaccent_collection_zone_capacity_increased", previousCapacity.ToFormatNumber(),
            capacity.ToFormatNumber(), Increase: $"+{(capacity - previousCapacity).ToFormatNumber()}");
    }

    private static LevelGain? GetPrices(GameEntity entity, int level)
    {
        if (!entity.HasSetBotPurchaseMultFromBuildingLevel)
            return null;

        // Not checked for a change, since every level of a house raises the prices.
        var price = entity.SetBotPurchaseMultFromBuildingLevel.Data;
        return CreatePercentGain("ui_buildingaccent_bot_purchase_order_price", price.GetPurchaseMult(1),
            price.GetPurchaseMult(level - 1), price.GetPurchaseMult(level));
    }

    private static LevelGain? GetProduction(GameEntity entity, int level)
    {
        if (!entity.HasProductionCurrency)
            return null;

        var production = entity.ProductionCurrency.Data;
        if (production.GetDataByBuildingLevel(level) is not { } newData
            || production.GetDataByBuildingLevel(level - 1) is not { } previousData
            || production.GetBase(newData.ProduceValue) is not { } firstData)
        {
            return null;
        }

        var caption = newData.ProduceInterval < previousData.ProduceInterval
            ? "ui_buildingaccent_production_currency_speed_increased"
            : "ui_buildingaccent_production_currency_amount_increased";
        return Compare(caption, GetAmountPerMinute(firstData), GetAmountPerMinute(previousData), GetAmountPerMinute(newData));

        static float GetAmountPerMinute(ProductionCurrencyLevelData data) => 60 * data.ProduceValue.Amount / data.ProduceInterval;
    }

    private LevelGain? GetStrength(BuildingView building, int level)
    {
        using var _ = buildingsProvider.GetSetBotDamageFromBuildingLevel(out var entities);
        var workers = entities.Select(static entity => entity.SetBotDamageFromBuildingLevel.Data)
            .FirstOrDefault(data => data.TargetBuildingView == building);
        if (workers is null)
            return null;

        return Compare("ui_buildingaccent_farmer_upgraded_attack", workers.GetDamageValue(1), workers.GetDamageValue(level - 1),
            workers.GetDamageValue(level));
    }

    private static LevelGain? GetOrders(GameEntity entity, int level)
    {
        if (!entity.HasTradeTent)
            return null;

        var previousOrder = GetLargestOrder(level - 1);
        var order = GetLargestOrder(level);
        return previousOrder < order ? new LevelGain("ui_buildingaccent_orders", $"{previousOrder}", $"{order}") : null;

        int GetLargestOrder(int atLevel)
        {
            var goods = entity.TradeTent.Data.GetDataByNextBuildingLevel(atLevel)?.ResourceLevelData ?? [];
            return goods.Select(static good => good.MinMaxOrder.Max).DefaultIfEmpty().Max();
        }
    }

    private static LevelGain? GetCustomers(GameEntity entity, int level)
    {
        var previousCount = GetCustomerCount(level - 1);
        var count = GetCustomerCount(level);
        return previousCount < count
            ? new LevelGain("ui_buildingaccent_customers", $"{previousCount}", $"{count}", Increase: $"+{count - previousCount}")
            : null;

        int GetCustomerCount(int atLevel)
        {
            if (entity.HasProductionTraderBot)
                return entity.ProductionTraderBot.Data.GetProductionTraderBotLevelData(atLevel)?.CharacterSpawnData.Count ?? 0;
            if (entity.HasProductionCounterTraderBot)
                return entity.ProductionCounterTraderBot.Data.GetCharacterSpawnLevelData(atLevel)?.CharacterSpawnData.Count ?? 0;

            return 0;
        }
    }

    /// <summary>
    /// Returns the goods that porters can carry from this level on, its new recipes, and the numbers of goods that can be sold
    /// and bought.
    /// </summary>
    private IEnumerable<LevelGain> GetGoods(GameEntity entity, int level)
    {
        var id = entity.Building.BuildingData.Id;
        if (entity.HasSetBotAllowedResourcesFromBuildingLevel)
        {
            var carriedGoods = gameData.GetDataBase<CharUpgradeData>().GetBotAllowedResources().GetValueOrDefault(id) ?? [];
            var newGoods = carriedGoods.Skip(level - 1).Take(1);
            yield return ListGoods("ui_buildingaccent_porters", newGoods.Select(gameData.GetCurrencyData));
        }

        if (entity.HasResourceRecipes)
        {
            var recipes = gameData.GetDataBase<RecipesData>();
            var dishes = recipes.BuildingsRecipeData.GetValueOrDefault(id)?.RecipesByLevel
                .GetValueOrDefault(level) ?? [];
            yield return ListGoods("ui_buildingaccent_dish",
                dishes.Select(dish => recipes.Recipes[dish.RecipeBld].OutResources?.Currency));
        }

        if (entity.HasResourcesDispose)
        {
            var goods = gameData.GetDataBase<ResDisposeData>().ResDisposeTableData;
            yield return CompareCounts("ui_buildingaccent_sells", goods.Count(row => row.SellFromLevel < level),
                goods.Count(row => row.SellFromLevel <= level));
            yield return CompareCounts("ui_buildingaccent_buys", goods.Count(row => row.BuyFromLevel < level),
                goods.Count(row => row.BuyFromLevel <= level));
        }

        static LevelGain CompareCounts(string caption, int previousCount, int count) =>
            new(caption, $"{previousCount}", $"{count}");
    }

    private LevelGain ListGoods(string caption, IEnumerable<CurrencyData?> goods) =>
        ListNames(caption, goods.OfType<CurrencyData>().Select(static currency => currency.GetCaptionForLocalize()));

    /// <param name="nameKeys">Localization keys of the names.</param>
    private LevelGain ListNames(string caption, IEnumerable<string> nameKeys) =>
        new(caption, "", string.Join(", ", nameKeys.Select(key => localizationProvider.Get(key))));

    /// <summary>Returns the increase in percent, or null if the value hasn't changed noticeably.</summary>
    /// <param name="firstValue">Value at the first level, to which the percentages refer.</param>
    private static LevelGain? Compare(string caption, float firstValue, float previousValue, float newValue)
    {
        var hasChanged = MathF.Abs(previousValue - newValue) > MinChange && MathF.Abs(firstValue - newValue) > MinChange;
        return hasChanged ? CreatePercentGain(caption, firstValue, previousValue, newValue) : null;
    }

    private static LevelGain CreatePercentGain(string caption, float firstValue, float previousValue, float newValue)
    {
        return new LevelGain(caption, $"+{GetPercent(previousValue)}%", $"+{GetPercent(newValue)}%");

        // Uses decimals, since 2.1f - 1 is slightly less than 1.1.
        int GetPercent(float value)
        {
            var increase = firstValue == 0 ? (decimal)value : Math.Abs((decimal)value / (decimal)firstValue - 1);
            return (int)(100 * increase);
        }
    }
}
