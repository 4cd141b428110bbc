using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <summary>The stalls.</summary>
public interface ITradeTentAddedReactiveSystem
{
    /// <summary>Moves what the carrier has on his back to the shelves, as far as it fits.</summary>
    void DropFromCharacterStack(OcTradeTent tradeTent, CharacterView character, UiStorageErrorView? uiStorageErrorView);
}
