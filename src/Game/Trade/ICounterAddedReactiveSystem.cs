using Game.Goods;
using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <summary>Manages the counters of the market hall.</summary>
public interface ICounterAddedReactiveSystem : ICurrencyGroupSystem
{
    /// <summary>Moves goods from the carrier's back to the shelves, as many as fit.</summary>
    void DropFromCharacterStack(OcCounter counter, CharacterView character, UiStorageErrorView? uiStorageErrorView);
}
