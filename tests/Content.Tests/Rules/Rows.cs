/*
 * Looks for currencies and characters that lack a table row or an icon, and for goods that are
 * missing from one of three lists: what is produced, what customers buy, and what the market
 * takes. Check gathers the definitions and lists, and its local functions compare them and report
 * the gaps. The characters are loaded from the assets, which is why Check needs these besides the
 * tables.
 */
using Game.Goods;
using Game.Harvest;
using Game.Tables;
using Game.Trade;
using Game.Units;
using Game.Workshops;

namespace Content.Tests.Rules;

/// <summary>
/// Every currency and every unit has a table row and an icon. All goods can be made or harvested, and sold to customers and at
/// the market.
/// </summary>
internal static class Rows
{
    public static void Check(GameData gameData, Assets assets, TableErrors errors)
    {
        var goods = gameData.GetDataBase<CurrenciesData>().TableData;

        // Currencies that turn into coins when they are collected have no value of their own.
        CheckDefinitions(nameof(CurrenciesData), gameData.CurrencyData.Values.Where(static currency => !currency.ConvertOnPickup),
            goods.Select(static row => row.CurrencyID));
        CheckDefinitions(nameof(CharactersData), assets.GetAll<CharacterData>("Game/Characters"),
            gameData.GetDataBase<CharactersData>().TableData.Select(static row => row.CharacterID));
        CheckGoods(GetProducedGoods(gameData), nameof(CurrenciesData), "can't be produced or harvested anywhere");
        CheckGoods(GetBoughtGoods(gameData), nameof(MarketsData), "isn't bought by any customer");
        CheckGoods(gameData.GetDataBase<ResDisposeData>().ResDisposeTableData.Select(static row => row.ResourceDisposeCur),
            nameof(ResDisposeData), "can't be sold at the market");

        // Only rows with a tier above 0 are treated as goods. The known names may contain
        // duplicates, empty texts or other currencies, as they are only used to rule goods out.
        void CheckGoods(IEnumerable<string> known, string table, string problem)
        {
            foreach (var good in goods.Where(static row => row.Tier > 0).Select(static row => row.CurrencyID).Except(known))
                errors.Add(table, 0, good, problem);
        }

        void CheckDefinitions(string table, IEnumerable<DefinitionWithIcon> definitions, IEnumerable<string> rows)
        {
            foreach (var definition in definitions)
            {
                // The rows are searched anew for each definition, so the sequence passed in must
                // allow repeated enumeration.
                if (!rows.Contains(definition.Name))
                    errors.Add(table, 0, definition.Name, "needs a row");
                if (definition.Icon is null)
                    errors.Add("Icons", 0, definition.Name, "is missing");
            }
        }
    }

    /// <summary>
    /// Lists the currency of each slot, and the AllowedCurrencies cell of each row as one more
    /// name.
    /// </summary>
    private static IEnumerable<string> GetBoughtGoods(GameData gameData) => gameData.GetDataBase<MarketsData>().MarketsTableData
        .SelectMany(static row => row.Slots.Select(static slot => slot.Currency).Append(row.AllowedCurrencies));

    /// <summary>
    /// Joins the output of converters, the first reward of harvestable objects and the results of
    /// recipes. A recipe counts only if some row offers it, by naming its RecipeId as RecipeBld:
    /// the OutRes of a recipe 'Bread' is left out as long as no row has the RecipeBld 'Bread'.
    /// </summary>
    private static IEnumerable<string> GetProducedGoods(GameData gameData)
    {
        var recipes = gameData.GetDataBase<RecipesData>().TableData;
        return
        [
            .. gameData.GetDataBase<ConvertersData>().Data.Select(static row => row.OutCurrency),
            .. gameData.GetDataBase<InteractiveObjectsData>().TableData.Select(static row => row.RewardID1),
            .. recipes.Where(recipe => recipes.Exists(offer => offer.RecipeBld == recipe.RecipeId))
                .Select(static recipe => recipe.OutRes),
        ];
    }
}
