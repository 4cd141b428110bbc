using Game.Models.Character;
using Game.ObjectComponents.Buildings;
using Game.UiViews;

namespace Game.Systems.Buildings;

/// <summary>The counters of the market hall.</summary>
public interface ICounterAddedReactiveSystem : ICurrencyGroupSystem
{
    /// <summary>Moves what the carrier has on his back to the shelves, as far as it fits.</summary>
    void DropFromCharacterStack(OcCounter counter, CharacterView character, UiStorageErrorView? uiStorageErrorView);
}
