using Game.Goods;
using Game.Units;

namespace Game.Trade;

/// <summary>Manages the market stalls.</summary>
public interface ITradeTentAddedReactiveSystem
{
    /// <summary>Moves goods from the carrier's back to the shelves, as many as fit.</summary>
    void DropFromCharacterStack(OcTradeTent tradeTent, CharacterView character, UiStorageErrorView? uiStorageErrorView);
}
