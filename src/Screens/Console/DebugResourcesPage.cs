/*
 * Lists actions for all currencies, for buildings and for the level, then one entry per currency
 * that takes its change from the input field. Relative changes go through AddCurrency and
 * SpendCurrency, whereas doubling, halving and clearing overwrite the amount through Set.
 */
using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Saves;
using Game.Tables;

namespace Game.UiViews.Console;

/// <summary>Changes the amounts of all currencies.</summary>
public sealed class DebugResourcesPage(ICurrencyController currencyController, ISceneController sceneController,
    IBuildingsController buildingsController, IGameDataController gameDataController) : IConsolePage
{
    private const long AddedAmount = 500;

    public string Name => "Resources";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        yield return new($"+{AddedAmount} of all", AddToAll);
        yield return new("Remove all", OnClearAllResources);
        yield return new("Build all buildings", buildingsController.BuildAllBuildings);
        yield return new("Restart the level", sceneController.Restart);
        yield return new("New game", gameDataController.Reset);
        // Highest debug order first. Currencies without data have a null order and therefore come
        // last.
        foreach (var (id, amount) in currencyController.Currencies.OrderByDescending(currency =>
            currencyController.GetCurrencyDataById(currency.Key)?.SortOrderForDebug))
        {
            // The amount is captured with the entry. Doubling and halving start from the amount in
            // the caption, even if the balance has changed since.
            yield return new($"{id}: {amount}{(currencyController.IsUnused(id) ? " (unused)" : "")}",
                text => Change(id, amount, text));
        }
    }

    /// <summary>
    /// Adds the number in the input field, or spends it if it is negative. Without a number, the amount is doubled, or halved
    /// if the field contains a single minus.
    /// </summary>
    private void Change(string id, long amount, string text)
    {
        var currency = currencyController.GetCurrencyDataById(id);
        // For an amount of 41, "30" adds 30, "-30" spends 30, "-" sets 20 and an empty field sets
        // 82. An amount of 0 becomes 100, since doubling it would change nothing.
        var isNumber = long.TryParse(text, out var change);
        if (isNumber && change < 0)
            currencyController.SpendCurrency(new CurrencyAmount(currency, -change));
        else if (isNumber)
            currencyController.AddCurrency(new CurrencyAmount(currency, change));
        else if (text == "-")
            Set(id, amount / 2);
        else
            Set(id, amount > 0 ? amount * 2 : 100);
    }

    private void AddToAll()
    {
        foreach (var currency in currencyController.CurrencyData.Values)
        {
            // Leaves out experience, tickets, battle energy and whatever is converted on pickup,
            // so "all" means the ordinary currencies.
            if (currency is { HasXp: false, IsTicket: false, IsBattleEnergy: false, ConvertOnPickup: false })
                currencyController.AddCurrency(new CurrencyAmount(currency, AddedAmount));
        }
    }

    private void OnClearAllResources()
    {
        // Unlike AddToAll, this only spares currencies with experience; tickets and battle energy
        // are set to 0 too.
        foreach (var currency in currencyController.CurrencyData.Values.Where(static currency => !currency.HasXp))
            Set(currency.Id, 0);
    }

    private void Set(string id, long amount) =>
        currencyController.SetCurrency(new CurrencyAmount(currencyController.GetCurrencyDataById(id), amount));
}
