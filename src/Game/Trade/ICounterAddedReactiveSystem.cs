using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <summary>The counters of the market hall.</summary>
public interface ICounterAddedReactiveSystem : ICurrencyGroupSystem
{
    /// <summary>Moves what the carrier has on his back to the shelves, as far as it fits.</summary>
    void DropFromCharacterStack(OcCounter counter, CharacterView character, UiStorageErrorView? uiStorageErrorView);
}
