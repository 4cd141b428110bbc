using Game.Models.Character;
using Game.ObjectComponents.Buildings;
using Game.UiViews;

namespace Game.Systems.Buildings;

/// <summary>The counters of the market hall.</summary>
public interface ICounterAddedReactiveSystem
{
    bool HasAnyCurrencyAmount(GameEntity entity);

    /// <summary>Moves what the carrier has on his back to the shelves, as far as it fits.</summary>
    void DropFromCharacterStack(OcCounter counter, CharacterView character, UiStorageErrorView? uiStorageErrorView);
}
