using Game.Buildings;
using Game.Goods;
using Game.Saves;
using R3;

namespace Game.Workshops;

/// <summary>Saves the goods of buildings. No other class writes these parts of the saved game.</summary>
public sealed class StockSaving(SignalBus signalBus, IGameDataController gameDataController)
{
    private LevelVo Level => gameDataController.CurrentGameData.LevelVo;

    /// <summary>Restores the goods of a shop, and saves them whenever they change.</summary>
    public void ConnectShop(BuildingView building, Stock stock)
    {
        if (Level.CurrencyGroupCollectedZoneAccumulated.TryGetValue(building.Guid, out var savedAmounts))
            stock.Restore(savedAmounts);

        SaveChanges(building, stock, () => Level.CurrencyGroupCollectedZoneAccumulated);
    }

    /// <summary>Saves the material of a workshop whenever it changes.</summary>
    public void ConnectWorkshop(BuildingView building, Stock stock) =>
        SaveChanges(building, stock, () => Level.ProductionCurrencyResourceConverterZoneAccumulated);

    /// <summary>Saves the pile of a building whenever it changes.</summary>
    public void ConnectPile(BuildingView building, StockFormation pile)
    {
        pile.Changed.Subscribe(_ =>
        {
            Write(building, pile);
            signalBus.Fire<SignalSaveGame>();
        }).EndWith(building);
    }

    /// <summary>Saves the pile as it is now. Amounts are copied, since those on the pile change later.</summary>
    public void Write(BuildingView building, StockFormation pile) => Level.CollectionStockZone[building.Guid] =
        [.. pile.GetCurrencyAmountsFromLootAnimations()];

    /// <param name="getRecord">
    /// Returns the part of the saved game with the amounts, by building guid and currency id.
    /// </param>
    private void SaveChanges(BuildingView building, Stock stock,
        Func<Dictionary<string, Dictionary<string, long>>> getRecord)
    {
        stock.Changed.Subscribe(good =>
        {
            var record = getRecord();
            if (!record.TryGetValue(building.Guid, out var savedAmounts))
            {
                savedAmounts = [];
                record.Add(building.Guid, savedAmounts);
            }

            savedAmounts[good.CurrencyId] = good.AccumulatedProgressAmount;
            signalBus.Fire<SignalSaveGame>();
        }).EndWith(building);
    }
}
