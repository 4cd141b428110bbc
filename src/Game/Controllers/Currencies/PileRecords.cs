/*
 * Mirrors pile changes in the level record, keyed by building Guid, and fires SignalSaveGame after
 * them. Load has to come first, or changes land in a blank record.
 */
using Engine.Composition;
using Game.Dto;
using Game.Models.Currency;
using Game.Signals;

namespace Game.Controllers.Currencies;

/// <summary>The contents of the piles at buildings, in the saved game.</summary>
internal sealed class PileRecords(SignalBus signalBus)
{
    private LevelVo _level = new();

    public void Load(GameDataVo record) => _level = record.LevelVo;

    public void Add(string buildingGuid, CurrencyAmount amount)
    {
        // A building without a Guid has no key of its own, so its pile isn't recorded.
        if (buildingGuid.Length == 0)
            return;
        if (!_level.CollectionStockZone.TryGetValue(buildingGuid, out var pile))
            _level.CollectionStockZone.Add(buildingGuid, pile = []);
        pile.Add(amount);
        signalBus.Fire<SignalSaveGame>();
    }

    public void Remove(string buildingGuid, CurrencyAmount amount)
    {
        if (!_level.CollectionStockZone.TryGetValue(buildingGuid, out var pile))
            return;
        // Pieces are matched by their own Guid, not by currency or amount.
        var index = pile.FindIndex(piece => piece.Guid == amount.Guid);
        if (index < 0)
            return;
        pile.RemoveAt(index);
        signalBus.Fire<SignalSaveGame>();
    }

    /// <summary>
    /// Empties the list but keeps its entry, and asks for a save even if there was none.
    /// </summary>
    public void Clear(string buildingGuid)
    {
        if (_level.CollectionStockZone.TryGetValue(buildingGuid, out var pile))
            pile.Clear();
        signalBus.Fire<SignalSaveGame>();
    }
}
