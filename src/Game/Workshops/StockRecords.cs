using Game.Buildings;
using Game.Goods;
using Game.Saves;
using R3;

namespace Game.Workshops;

/// <summary>Writes the goods of buildings into the saved game: nobody else does.</summary>
public sealed class StockRecords(SignalBus signalBus, IGameDataController gameDataController)
{
    private LevelVo Level => gameDataController.CurrentGameData.LevelVo;

    /// <summary>Gives a shop its goods back, and notes from now on what it has.</summary>
    public void KeepShop(BuildingView building, Stock stock)
    {
        if (Level.CurrencyGroupCollectedZoneAccumulated.TryGetValue(building.Guid, out var saved))
            stock.Restore(saved);
        Keep(building, stock, () => Level.CurrencyGroupCollectedZoneAccumulated);
    }

    /// <summary>Notes from now on what a workshop has to work with.</summary>
    public void KeepWorkshop(BuildingView building, Stock stock) =>
        Keep(building, stock, () => Level.ProductionCurrencyResourceConverterZoneAccumulated);

    /// <summary>Notes from now on what lies before a building.</summary>
    public void KeepPile(BuildingView building, StockFormation pile) => pile.Changed.Subscribe(_ =>
    {
        Write(building, pile);
        signalBus.Fire<SignalSaveGame>();
    }).EndWith(building);

    /// <summary>What lies there now. The pieces change: the record has its own.</summary>
    public void Write(BuildingView building, StockFormation pile) => Level.CollectionStockZone[building.Guid] =
        [.. pile.GetCurrencyAmountsFromLootAnimations()];

    private void Keep(BuildingView building, Stock stock, Func<Dictionary<string, Dictionary<string, long>>> record) =>
        stock.Changed.Subscribe(good =>
        {
            if (!record().TryGetValue(building.Guid, out var saved))
                record().Add(building.Guid, saved = []);
            saved[good.CurrencyId] = good.AccumulatedProgressAmount;
            signalBus.Fire<SignalSaveGame>();
        }).EndWith(building);
}
